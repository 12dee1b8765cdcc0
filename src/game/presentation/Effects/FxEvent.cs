using Stage;

namespace Talvo.Effects;

/// <summary>The actions played, in order, for one event.</summary>
[Authored]
public class FxEvent
{
    public IFxAction[] Actions = [];

    /// <summary>Whether all actions of the manager are reset before this event plays.</summary>
    public bool StopOtherEventsWhenPlay;
}
