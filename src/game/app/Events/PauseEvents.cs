using Korvat.Core;

namespace Talvo.Events;

/// <summary>Events for the application losing and regaining focus.</summary>
public sealed class PauseEvents : EventGroup
{
    /// <summary>Carries true when the window is minimized or loses focus, and false when it returns.</summary>
    public readonly Dispatch<bool> OnAppPausedOrLostFocus = new();
}
