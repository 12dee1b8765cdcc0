namespace Talvo.Track;

/// <summary>The roads and schemes of one road type; any road can be combined with any scheme. Compared by id.</summary>
public class SegmentGroup
{
    public SegmentGroup() { }

    /// <summary>Creates a shallow copy that shares the other group's sets.</summary>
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

    /// <summary>The world part that these roads lead into, or null.</summary>
    public WorldPartType? WorldPartTrigger { get; init; }

    public override bool Equals(object? other) => other?.GetType() == GetType() && ((SegmentGroup)other).Id == Id;

    public override int GetHashCode() => Id.GetHashCode();
}
