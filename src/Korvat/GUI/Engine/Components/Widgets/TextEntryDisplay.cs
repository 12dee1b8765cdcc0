namespace Korvat.GUIEngine.Components;

/// <summary>Displays the blinking caret of an open <see cref="TextEntry"/>.</summary>
internal static class TextEntryDisplay
{
    private const double BlinkSeconds = 1.1;

    /// <summary>True during the visible half of the blink.</summary>
    public static bool IsCaretVisible => Clock.RealTime % BlinkSeconds < BlinkSeconds / 2;

    /// <summary>Returns the text with a caret character inserted, for a label that supports markup.</summary>
    public static string WithCaret(this TextEntry entry) => entry.Text.Insert(entry.Caret, IsCaretVisible ? "|" : "<color=#0000>|</color>");
}
