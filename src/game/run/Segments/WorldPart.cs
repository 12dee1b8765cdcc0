namespace Talvo.Track;

/// <summary>A stretch of track that can be played.</summary>
public class WorldPart
{
    public WorldPartType? Type;

    /// <summary>Where the main part goes on after this one, with <see cref="HasEndPosition"/> only.</summary>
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

    /// <summary>Null outside the part.</summary>
    public SegmentProvider? GetProviderAt(SegmentPosition position) =>
        GetSequence(position.Sequence)?.Providers.ElementAtOrDefault(position.Index);

    public bool IsValidPosition(SegmentPosition position) => GetProviderAt(position) != null;
}
