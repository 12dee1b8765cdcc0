namespace Korvat.GUIEngine.Components;

/// <summary>Where a scroll list puts content that is narrower than its viewport.</summary>
public enum HorizontalAlignment
{
    /// <summary>Starts the content at the viewport's left edge.</summary>
    None = -1,
    Center = 1,

    /// <summary>Starts the content half the viewport's width left of <see cref="None"/>. Horizontal lists only.</summary>
    Left = 2,

    /// <summary>Ends the content at the viewport's centre. Horizontal lists only.</summary>
    Right = 3,
}
