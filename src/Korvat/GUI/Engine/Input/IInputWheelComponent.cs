namespace Korvat.GUIEngine;

/// <summary>A drag target that the mouse wheel scrolls too.</summary>
public interface IInputWheelComponent : IInputSwipeComponent
{
    /// <summary>Of nested targets under the pointer, a vertical one gets the wheel.</summary>
    bool IsVertical { get; }

    /// <param name="notches">Positive towards the start of the content.</param>
    void OnWheel(float notches);
}
