namespace Korvat.GUIEngine.Components;

/// <summary>Shows the text of an open <see cref="TextEntry"/> in a label, with a blinking caret.</summary>
internal static class TextEntryDisplay
{
    private const double BlinkSeconds = 1.1;

    public static string WithCaret(this TextEntry entry) =>
        entry.Text.Insert(entry.Caret, Clock.RealTime % BlinkSeconds < BlinkSeconds / 2 ? "|" : "<color=#0000>|</color>");
}
