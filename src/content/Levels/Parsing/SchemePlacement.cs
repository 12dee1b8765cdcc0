namespace Talvo.Content.Levels;

/// <summary>A lane object's position in a scheme. Lanes are -1 (left), 0 and 1 (right).</summary>
internal readonly record struct SchemePlacement(string LaneObject, int Lane, float Distance, float Height = 0, float Speed = 0);
