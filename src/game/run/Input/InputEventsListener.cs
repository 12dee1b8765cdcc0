/*
 * Gives subscribers the listening side of each dispatch without the means to raise it. The
 * listeners are fetched during construction, so the dispatches must already exist by then.
 */
using Korvat.Core;

namespace Talvo.Character;

/// <summary>Listen-only view of the input events.</summary>
public class InputEventsListener(InputEventsNew events)
{
    public readonly DispatchListener Up = events.Up.GetDispatchListener();
    public readonly DispatchListener Down = events.Down.GetDispatchListener();
    public readonly DispatchListener Left = events.Left.GetDispatchListener();
    public readonly DispatchListener Right = events.Right.GetDispatchListener();
    public readonly DispatchListener Tap = events.Tap.GetDispatchListener();
    public readonly DispatchListener DoubleTap = events.DoubleTap.GetDispatchListener();
}
