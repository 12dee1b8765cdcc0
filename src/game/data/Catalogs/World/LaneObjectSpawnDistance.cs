namespace Talvo.Data;

/// <summary>How far ahead of the runner a lane object appears.</summary>
public enum LaneObjectSpawnDistance
{
    Shortest = 1,
    Short = 2,
    Medium = 3,
    Long = 4,
    Longest = 5,
}
