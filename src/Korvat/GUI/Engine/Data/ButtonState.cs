namespace Korvat.GUIEngine;

/// <summary>How a button looks. It still takes taps in every state.</summary>
public enum ButtonState
{
    Normal = 1,
    Selected = 2,
    Disabled = 3,
}
