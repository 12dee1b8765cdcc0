using System.Globalization;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Breaks text into lines at newlines and at the maximum width.</summary>
internal sealed class LineBreaker
{
    private const float Rounding = 1e-4f;

    /// <summary>Characters that Unicode classifies as letters, but that belong to the character before them.</summary>
    private const string NoLineStart = "々ーぁぃぅぇぉっゃゅょゎヵヶ";

    /// <summary>The least length of the last line of CJK text, unless the line before it is shorter or has no earlier break.</summary>
    private const int MinLastLine = 4;

    /// <summary>The same limit, in characters, for text with spaces between words.</summary>
    private const int MinLastWords = 6;

    private readonly List<TextLine> _lines = [];

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>The width of the widest line.</summary>
    public float Width { get; private set; }

    /// <summary>True if a word was wider than the maximum width and had to be split.</summary>
    public bool HasCutWord { get; private set; }

    /// <param name="maxWidth">In ems.</param>
    public void Break(ReadOnlySpan<TextElement> elements, float maxWidth)
    {
        _lines.Clear();
        Width = 0;
        HasCutWord = false;
        var start = 0;
        while (start <= elements.Length)
            start = TakeLine(elements, start, maxWidth + Rounding);
    }

    /// <summary>Returns the start index of the next line, or an index past the end after the last line.</summary>
    private int TakeLine(ReadOnlySpan<TextElement> elements, int start, float maxWidth)
    {
        var pen = 0f;
        var width = 0f;
        var (cut, cutWidth) = (start, 0f);
        var end = start;
        while (end < elements.Length && elements[end].Character != '\n')
            end++;
        for (var at = start; at < elements.Length; at++)
        {
            ref readonly var element = ref elements[at];
            if (element.Character == '\n')
                return Add(start, at + 1, width);

            pen += element.Advance;
            if (element.IsSpace)
            {
                if (!LeavesShortWord(elements[..end], at) || cut - start < MinLastWords)
                    (cut, cutWidth) = (at + 1, width);
                continue;
            }
            if (pen > maxWidth && at > start)
            {
                if (cut > start)
                    return Add(start, cut, cutWidth);
                HasCutWord = true;
                return Add(start, at, width);
            }
            width = pen;
            var next = at + 1;
            var leavesStub = cut > start && end - next < MinLastLine && next - start >= MinLastLine;
            if (next < elements.Length && MayBreakBetween(element, elements[next], leavesStub))
                (cut, cutWidth) = (next, width);
        }
        Add(start, elements.Length, width);
        return elements.Length + 1;
    }

    /// <summary>
    /// True if a break at this space leaves only a short word for the last line. The full stop after it is not counted, unless the break
    /// follows a comma or another sentence, where it looks natural.
    /// </summary>
    private static bool LeavesShortWord(ReadOnlySpan<TextElement> text, int space)
    {
        var length = text.Length - space - 1;
        if (text[^1].Character is '.' or '!' or '?' && space > 0 && !char.IsPunctuation(text[space - 1].Character))
            length--;
        return length < MinLastWords;
    }

    private int Add(int start, int end, float width)
    {
        _lines.Add(new(start, end, width));
        Width = Math.Max(Width, width);
        return end;
    }

    /// <summary>
    /// Allows a break after a hyphen and around CJK characters, except inside a katakana word, after opening punctuation and before a
    /// character that may not start a line.
    /// </summary>
    /// <param name="leavesStub">The break would leave only a few characters for the last line, which rules it out in CJK text.</param>
    private static bool MayBreakBetween(in TextElement element, in TextElement next, bool leavesStub) =>
        element.Character == '-' && !char.IsAsciiDigit(next.Character)
        || !leavesStub
            && (IsIdeograph(element.Character) || IsIdeograph(next.Character))
            && char.GetUnicodeCategory(next.Character) is not (UnicodeCategory.ClosePunctuation or UnicodeCategory.OtherPunctuation)
            && char.GetUnicodeCategory(element.Character) != UnicodeCategory.OpenPunctuation
            && !NoLineStart.Contains(next.Character)
            && !(IsKatakana(element.Character) && IsKatakana(next.Character));

    private static bool IsKatakana(char character) => character is >= 'ァ' and <= 'ヺ' or 'ー';

    private static bool IsIdeograph(char character) =>
        character is >= '\u3000' and < '\uA000' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFF0';
}
