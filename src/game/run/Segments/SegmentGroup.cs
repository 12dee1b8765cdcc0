namespace Talvo.Track;

/// <summary>The roads and schemes of one road type: any of the ones may go with any of the others. Equal by id.</summary>
public class SegmentGroup
{
    public SegmentGroup() { }

    /// <summary>Shares the other group's sets.</summary>
    public SegmentGroup(SegmentGroup other)
    {
        Id = other.Id;
        RoadDescriptorIds = other.RoadDescriptorIds;
        SchemeIds = other.SchemeIds;
        WorldPartTrigger = other.WorldPartTrigger;
    }

    public uint Id { get; init; }
    public HashSet<uint> RoadDescriptorIds { get; init; } = [];
    public HashSet<uint> SchemeIds { get; init; } = [];

    /// <summary>The track that such a road leads into, or null.</summary>
    public WorldPartType? WorldPartTrigger { get; init; }

    public override bool Equals(object? other) => other?.GetType() == GetType() && ((SegmentGroup)other).Id == Id;

    public override int GetHashCode() => Id.GetHashCode();
}
