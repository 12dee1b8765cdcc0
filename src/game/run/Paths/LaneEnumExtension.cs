namespace Talvo.Track;

/// <summary>Numbers lanes from -2 (leftmost) to 2 (rightmost). A combination of lanes maps to 0.</summary>
public static class LaneEnumExtension
{
    public static int ToInt(this Lane lane) =>
        lane switch
        {
            Lane.Left2 => -2,
            Lane.Left1 => -1,
            Lane.Right1 => 1,
            Lane.Right2 => 2,
            _ => 0,
        };

    public static Lane ParseLane(int lane) =>
        lane switch
        {
            -2 => Lane.Left2,
            -1 => Lane.Left1,
            1 => Lane.Right1,
            2 => Lane.Right2,
            _ => Lane.Middle,
        };

    /// <summary>Clamps at the outermost lane.</summary>
    public static Lane ShiftLeft(this Lane lane) => ParseLane(Math.Max(-2, lane.ToInt() - 1));

    /// <inheritdoc cref="ShiftLeft"/>
    public static Lane ShiftRight(this Lane lane) => ParseLane(Math.Min(2, lane.ToInt() + 1));

    public static bool Contains(this Lane lanes, Lane lane) => (lanes & lane) == lane;
}
