namespace Talvo.Data;

/// <summary>The condition under which a lane object is replaced.</summary>
public enum LaneObjectChangeCondition
{
    /// <summary>An obstacle-destroying pigeon makes the runner invulnerable.</summary>
    Unkillable = 0,
}
