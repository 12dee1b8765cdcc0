namespace Talvo.Track;

/// <summary>A stretch of track, as start, loop and end sequences of segment providers.</summary>
public class WorldPart
{
    public WorldPartType? Type;

    /// <summary>Where the main part resumes after this part; valid only if <see cref="HasEndPosition"/> is set.</summary>
    public SegmentPosition EndPosition;
    public bool HasEndPosition;
    public ProviderSequence? StartSequence;
    public ProviderSequence? LoopSequence;
    public ProviderSequence? EndSequence;

    public ProviderSequence? GetSequence(WorldPartSequence sequence) =>
        sequence switch
        {
            WorldPartSequence.Start => StartSequence,
            WorldPartSequence.Loop => LoopSequence,
            WorldPartSequence.End => EndSequence,
            _ => null,
        };

    /// <summary>Returns null if the position is out of range.</summary>
    public SegmentProvider? GetProviderAt(SegmentPosition position) =>
        GetSequence(position.Sequence)?.Providers.ElementAtOrDefault(position.Index);

    public bool IsValidPosition(SegmentPosition position) => GetProviderAt(position) != null;
}
