namespace Korvat.GUIEngine.Components;

/// <summary>Where a scroll list puts content that is narrower than its window.</summary>
public enum HorizontalAlignment
{
    /// <summary>At the window's left edge.</summary>
    None = -1,
    Center = 1,

    /// <summary>Half a window left of <see cref="None"/>. Horizontal lists only.</summary>
    Left = 2,

    /// <summary>Ending at the window's centre. Horizontal lists only.</summary>
    Right = 3,
}
