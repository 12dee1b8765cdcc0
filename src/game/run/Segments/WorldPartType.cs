namespace Talvo.Track;

/// <summary>A kind of track that a run can change into.</summary>
public interface WorldPartType
{
    uint Id { get; }
}
