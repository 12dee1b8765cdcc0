namespace Talvo.Track;

/// <summary>Identifies a kind of world part that a run can switch to.</summary>
public interface WorldPartType
{
    uint Id { get; }
}
