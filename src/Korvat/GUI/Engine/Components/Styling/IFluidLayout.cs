namespace Korvat.GUIEngine.Components;

/// <summary>A component that scales its object with the width of the window.</summary>
public interface IFluidLayout
{
    /// <summary>Converts a world position from the layout of the narrowest window to the layout of the current window.</summary>
    Vector2 ToCurrentLayout(Vector2 point);
}
