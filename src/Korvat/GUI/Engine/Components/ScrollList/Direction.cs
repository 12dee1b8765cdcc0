namespace Korvat.GUIEngine.Components;

/// <summary>The axis along which a list is laid out and scrolled.</summary>
public enum Direction
{
    Vertical,
    Horizontal,
}
