using Korvat.Core;

namespace Talvo.Events;

/// <summary>The program going to the background and coming back.</summary>
public sealed class PauseEvents : EventGroup
{
    /// <summary>True while the program is minimised or without focus.</summary>
    public readonly Dispatch<bool> OnAppPausedOrLostFocus = new();
}
