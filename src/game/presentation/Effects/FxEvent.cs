using Stage;

namespace Talvo.Effects;

/// <summary>What is done when something happens, in this order.</summary>
[Authored]
public class FxEvent
{
    public IFxAction[] Actions = [];

    /// <summary>Whatever else the same manager plays is put back first.</summary>
    public bool StopOtherEventsWhenPlay;
}
