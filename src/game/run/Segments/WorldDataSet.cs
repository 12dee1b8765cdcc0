namespace Talvo.Track;

/// <summary>The roads and schemes that one run may use, by id. It does not change.</summary>
public interface WorldDataSet
{
    IReadOnlySet<RoadDescriptor> Roads { get; }
    LaneObjectScheme? GetScheme(uint id);
    RoadDescriptor? GetRoad(uint id);

    /// <summary>Empty for a difficulty that does not occur.</summary>
    IReadOnlySet<uint> GetSchemesIdsByDifficulty(int difficulty);
    IReadOnlySet<int> GetDifficulties();

    /// <summary>The rewarding schemes for the roads of a group.</summary>
    SegmentGroup? GetRewardForGroup(uint groupId);
    int GetMaxDifficulty();
    int GetMinDifficulty();
}
