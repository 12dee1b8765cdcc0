namespace Talvo.Content.Levels;

/// <summary>A lane object of a scheme, measured along its lane: -1 for the left one, 0, 1.</summary>
internal readonly record struct SchemeThing(string LaneObject, int Lane, float Distance, float Height = 0, float Speed = 0);
