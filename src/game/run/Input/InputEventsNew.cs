/*
 * Owns the command dispatches and creates the one listener view that subscribers share.
 */
using Korvat.Core;

namespace Talvo.Character;

/// <summary>The player's input commands.</summary>
public class InputEventsNew
{
    public readonly Dispatch Up = new();
    public readonly Dispatch Down = new();
    public readonly Dispatch Left = new();
    public readonly Dispatch Right = new();
    public readonly Dispatch Tap = new();
    public readonly Dispatch DoubleTap = new();

    /// <summary>
    /// Field initializers run before this body, so the dispatches exist when the view reads them.
    /// </summary>
    public InputEventsNew() => InputEventsListener = new(this);

    public InputEventsListener InputEventsListener { get; }
}
