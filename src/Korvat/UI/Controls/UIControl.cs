namespace Korvat.UI;

/// <summary>Base class for canvas widgets that react to the pointer. It gets the input of every graphic on and below its object.</summary>
public abstract class UIControl : UIElement
{
    private const float HoveredBrightness = 0.88f;
    private const float PressedBrightness = 0.72f;

    /// <summary>Darkened while the control is hovered or pressed.</summary>
    public UIGraphic? TargetGraphic { get; set; }

    internal void SetHighlight(bool isHovered, bool isPressed) =>
        TargetGraphic?.Brightness =
            isPressed ? PressedBrightness
            : isHovered ? HoveredBrightness
            : 1;

    /// <summary>Called when a press and its release were both on this control.</summary>
    internal virtual void OnClicked() { }
}
