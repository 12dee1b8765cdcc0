using Korvat.Core;

namespace Talvo.Character;

/// <summary>The player's commands for those who may listen but not give any.</summary>
public class InputEventsListener(InputEventsNew events)
{
    public readonly DispatchListener Up = events.Up.GetDispatchListener();
    public readonly DispatchListener Down = events.Down.GetDispatchListener();
    public readonly DispatchListener Left = events.Left.GetDispatchListener();
    public readonly DispatchListener Right = events.Right.GetDispatchListener();
    public readonly DispatchListener Tap = events.Tap.GetDispatchListener();
    public readonly DispatchListener DoubleTap = events.DoubleTap.GetDispatchListener();
}
