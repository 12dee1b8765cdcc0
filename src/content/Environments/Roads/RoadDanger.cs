namespace Talvo.Content.Environments;

/// <summary>A lethal stretch of one lane. A shielded runner is moved to the escape lane.</summary>
/// <param name="Lane">-1 for the left lane, 0 for the middle, 1 for the right.</param>
/// <param name="Top">The height that a jump must clear.</param>
internal readonly record struct RoadDanger(int Lane, float From, float To, float Top, int EscapeLane)
{
    /// <summary>True if the runner falls into the danger, false if the runner collides with it.</summary>
    public bool IsHole => Top < 1;
}
