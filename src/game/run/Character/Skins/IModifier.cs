namespace Talvo.Character;

/// <summary>Turns an agent's model into one of its variants.</summary>
public interface IModifier
{
    /// <summary>The id of the variant that this modifier belongs to.</summary>
    uint GetCollectionID();

    void Apply();
}
