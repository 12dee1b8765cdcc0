namespace Talvo.Track;

/// <summary>The immutable set of roads and schemes available to a run, by id.</summary>
public interface WorldDataSet
{
    IReadOnlySet<RoadDescriptor> Roads { get; }
    LaneObjectScheme? GetScheme(uint id);
    RoadDescriptor? GetRoad(uint id);

    /// <summary>Returns an empty set for an unused difficulty.</summary>
    IReadOnlySet<uint> GetSchemesIdsByDifficulty(int difficulty);
    IReadOnlySet<int> GetDifficulties();

    /// <summary>The rewarding schemes for the roads of a group.</summary>
    SegmentGroup? GetRewardForGroup(uint groupId);
    int GetMaxDifficulty();
    int GetMinDifficulty();
}
