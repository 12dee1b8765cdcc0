namespace Korvat.GUIEngine;

/// <summary>Decides which taps and drags are delivered. A refused tap goes on to the targets behind.</summary>
public interface IInputValidator
{
    bool ValidateOnTap(IInputComponent component);

    /// <summary>Whether the component may be dragged, or scrolled with the wheel.</summary>
    bool ValidateOnSwipe(Component component) => true;
}
