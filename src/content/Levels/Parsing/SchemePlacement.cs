namespace Talvo.Content.Levels;

/// <summary>A lane object's position in a scheme. Lanes are -1 (left), 0 and 1 (right).</summary>
internal readonly record struct SchemePlacement(string LaneObject, int Lane, float Distance, float Height = 0)
{
    public float Speed { get; init; }
    public float StartMovingDistance { get; init; }

    /// <summary>Index of the placement that this one spawns with, and without which it does not spawn.</summary>
    public int? Parent { get; init; }
}
