namespace Korvat.GUIEngine;

/// <summary>Decides which taps are delivered. A refused tap goes on to the targets behind.</summary>
public interface IInputValidator
{
    bool ValidateOnTap(IInputComponent component);
}
