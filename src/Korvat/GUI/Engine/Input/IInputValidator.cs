namespace Korvat.GUIEngine;

/// <summary>Decides which taps and drags are delivered. A refused tap goes on to the targets behind.</summary>
public interface IInputValidator
{
    /// <summary>The world position of the control that a tutorial highlights, or null. The Enter key taps it.</summary>
    Vector3? HighlightedPoint => null;

    bool ValidateOnTap(IInputComponent component);

    /// <summary>Whether the component may be dragged, or scrolled with the wheel.</summary>
    bool ValidateOnSwipe(Component component) => true;
}
