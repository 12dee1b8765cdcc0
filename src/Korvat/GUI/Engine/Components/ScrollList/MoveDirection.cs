namespace Korvat.GUIEngine.Components;

/// <summary>Which entries of a list move into a gap.</summary>
public enum MoveDirection
{
    /// <summary>The entries up to an index move towards the list's end.</summary>
    Forward = 1,

    /// <summary>The entries from an index on move towards the list's start.</summary>
    Backward = 2,
}
