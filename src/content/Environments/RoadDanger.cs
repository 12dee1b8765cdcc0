namespace Talvo.Content.Environments;

/// <summary>A part of a lane that one must not touch. A protected runner comes out on the lane of escape.</summary>
/// <param name="Lane">-1 for the left one, 0, 1.</param>
/// <param name="Top">How high one has to jump.</param>
internal readonly record struct RoadDanger(int Lane, float From, float To, float Top, int EscapeLane = 0);
