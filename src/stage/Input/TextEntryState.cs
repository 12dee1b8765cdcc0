/*
 * Tracks a TextEntry from Open, its zero default, to one final state.
 */
namespace Stage;

public enum TextEntryState
{
    Open,
    Done,
    Canceled,
}
