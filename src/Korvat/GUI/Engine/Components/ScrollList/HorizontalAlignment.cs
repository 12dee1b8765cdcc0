namespace Korvat.GUIEngine.Components;

/// <summary>The horizontal position of a scroll list's content if it is narrower than the viewport.</summary>
public enum HorizontalAlignment
{
    /// <summary>The content's left edge is at the viewport's left edge.</summary>
    None = -1,
    Center = 1,

    /// <summary>The content is shifted left by half the viewport's width. Only horizontal lists support this value.</summary>
    Left = 2,

    /// <summary>The content's right edge is at the viewport's centre. Only horizontal lists support this value.</summary>
    Right = 3,
}
