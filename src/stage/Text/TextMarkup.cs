/*
 * Turns source text into the elements that TextLayout measures and places. Read scans once: TagAt
 * isolates a bracketed tag, ReadTag applies it to the current colour and link, and later elements
 * copy that state. Read resets the state first, so an instance can be reused, but one call must
 * finish before the next.
 */
using System.Globalization;

namespace Stage;

/// <summary>Parses rich-text tags. Unknown tags are kept as plain text.</summary>
internal sealed class TextMarkup
{
    /// <summary>
    /// Colours to return to, one for each open color tag; null stands for the label's colour.
    /// </summary>
    private readonly Stack<Color?> _colors = new();
    private Color? _color;
    private int _link;

    /// <summary>Clears the list and fills it with the characters and icons to lay out.</summary>
    public void Read(ReadOnlySpan<char> text, bool hasMarkup, List<TextElement> elements)
    {
        elements.Clear();
        _colors.Clear();
        _color = null;
        _link = 0;
        for (var at = 0; at < text.Length; at++)
        {
            // Stays -1 unless a sprite tag sets it; NumberStyles.None rejects signs, so a parsed
            // number cannot be negative.
            var icon = -1;
            var tag = hasMarkup ? TagAt(text, at) : default;
            if (tag.Length > 0 && ReadTag(tag, at + 1, ref icon))
            {
                // Moves to the closing '>', which the loop then steps past. A sprite tag falls
                // through to add its element.
                at += tag.Length + 1;
                if (icon < 0)
                    continue;
            }
            var element = new TextElement
            {
                Icon = icon,
                Color = _color,
                Link = _link,
            };
            if (icon < 0)
                element.Character = text[at];
            elements.Add(element);
        }
    }

    /// <summary>Returns the content of the angle brackets that open at the index.</summary>
    private static ReadOnlySpan<char> TagAt(ReadOnlySpan<char> text, int at) =>
        text[at] == '<' && text[at..].IndexOf('>') is var end and > 0 ? text.Slice(at + 1, end - 1) : default;

    /// <summary>Returns false for an unknown tag.</summary>
    private bool ReadTag(ReadOnlySpan<char> tag, int start, ref int icon)
    {
        // A surplus closing tag finds the stack empty and falls back to the label's colour.
        if (tag.SequenceEqual("/color"))
            _color = _colors.TryPop(out var before) ? before : null;
        else if (tag.SequenceEqual("/link"))
            _link = 0;
        else if (tag.StartsWith("color=#") && ReadColor(tag[7..]) is { } color)
        {
            _colors.Push(_color);
            _color = color;
        }
        else if (tag.StartsWith("link="))
            _link = start + 5;
        else if (tag.StartsWith("sprite=") && int.TryParse(tag[7..], NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            icon = number;
        else
            return false;
        return true;
    }

    /// <summary>RGBA, RRGGBB or RRGGBBAA.</summary>
    private static Color? ReadColor(ReadOnlySpan<char> digits)
    {
        // Null makes ReadTag reject the tag, so "<color=#f00>" is drawn literally.
        if (
            digits.Length is not (4 or 6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
        )
            return null;
        if (digits.Length == 4)
            return new((value >> 12) / 15f, (value >> 8 & 15) / 15f, (value >> 4 & 15) / 15f, (value & 15) / 15f);
        // Appends opaque alpha: ff8000 becomes ff8000ff.
        if (digits.Length == 6)
            value = value << 8 | 255;
        return new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
    }
}
