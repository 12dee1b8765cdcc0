namespace Talvo.Character;

/// <summary>Changes an agent's model into that of a variant.</summary>
public interface IModifier
{
    /// <summary>The variant.</summary>
    uint GetCollectionID();

    void Apply();
}
