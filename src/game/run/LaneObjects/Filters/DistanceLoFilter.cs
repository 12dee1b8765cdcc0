/*
 * Gives spawners on one side of a distance limit another lane-object name and returns the others
 * unchanged.
 */
namespace Talvo.Track;

/// <summary>Replaces a lane object before or after a given run distance.</summary>
public class DistanceLoFilter(string laneObjectToChangeName, string filteredLaneObjectName, float distance, DistanceFilterType type)
    : ILaneObjectFilter
{
    public DistanceFilterType Type { get; set; } = type;
    public float Distance { get; set; } = distance;

    public string GetFilteredLaneObjectName() => filteredLaneObjectName;

    public LaneObjectSpawner Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        ConditionCheck(distance) ? spawner with { Name = laneObjectToChangeName } : spawner;

    /// <summary>
    /// Both comparisons are strict: with a limit of 500, a spawner at exactly 500 keeps its name
    /// under either type.
    /// </summary>
    private bool ConditionCheck(float distance) => Type == DistanceFilterType.BiggerThen ? Distance < distance : distance < Distance;
}
