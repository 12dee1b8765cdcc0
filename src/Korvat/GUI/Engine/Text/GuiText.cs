namespace Korvat.GUIEngine;

/// <summary>
/// A reusable, null-terminated text buffer for labels that change every frame. Writing to it allocates only when it has to grow. A start
/// index cuts the text off there before writing; one that is negative or past the end appends.
/// </summary>
public sealed partial class GuiText
{
    public const int DEFAULT_CAPACITY = 32;
    private const int AtEnd = -1;

    private char[] _buff;
    private int _idx;

    public GuiText(int capacity = DEFAULT_CAPACITY) => _buff = new char[(capacity > 0 ? capacity : DEFAULT_CAPACITY) + 1];

    public GuiText(char c, int capacity = DEFAULT_CAPACITY)
        : this(Math.Max(1, capacity)) => Append(c);

    public GuiText(string s, int capacity = DEFAULT_CAPACITY)
        : this(Math.Max(capacity, s.Length)) => Append(s);

    public char this[int index] => _buff[index];

    public static implicit operator GuiText(string s) => new(s);

    public static implicit operator GuiText(char c) => new(c);

    public static implicit operator string(GuiText text) => text.ToString();

    public static GuiText Format(string format, params object?[]? args) => new GuiText().AppendFormat(format, args);

    public static GuiText Format(int capacity, string format, params object?[]? args) => new GuiText(capacity).AppendFormat(format, args);

    /// <summary>Returns the array itself. It is replaced when the text outgrows it.</summary>
    public char[] GetBuffer() => _buff;

    public int GetCapacity() => _buff.Length - 1;

    public int GetLength() => _idx;

    public override string ToString() => new(_buff, 0, _idx);

    public GuiText Clear() => Write([], 0);

    public GuiText Set(string? s) => Append(s, 0);

    public GuiText Set(TimeSpan timeSpan) => Append(timeSpan, 0);

    public GuiText Set(object? value) => Append(value, 0);

    /// <summary>Writes the values one after another.</summary>
    public GuiText Set(params object?[] values)
    {
        Clear();
        foreach (var value in values)
            Append(value);
        return this;
    }

    public GuiText Append(string? s, int startIdx = AtEnd) => Write(s, startIdx);

    public GuiText Append(char c, int startIdx = AtEnd) => Write([c], startIdx);

    public GuiText Append(object? value, int startIdx = AtEnd) =>
        value switch
        {
            int number => Append(number, startIdx),
            long number => Append(number, startIdx),
            float number => Append(number, startIdx),
            char c => Append(c, startIdx),
            TimeSpan timeSpan => Append(timeSpan, startIdx),
            _ => Append(value?.ToString(), startIdx),
        };

    public GuiText StringFormat(string format, params object?[]? args) => Clear().AppendFormat(format, args);

    /// <summary>
    /// Replaces placeholders such as {0}. There are no escapes or format specifiers; an invalid placeholder stays as text. Without
    /// arguments nothing is written.
    /// </summary>
    public GuiText AppendFormat(string format, params object?[]? args)
    {
        if (args is null or [])
            return this;
        for (var i = 0; i < format.Length; i++)
        {
            var rest = format.AsSpan(i + 1);
            var digits = format[i] == '{' ? rest.IndexOfAnyExceptInRange('0', '9') : -1;
            if (digits > 0 && rest[digits] == '}' && int.TryParse(rest[..digits], out var index) && index < args.Length)
            {
                Append(args[index]);
                i += digits + 1;
            }
            else
                Append(format[i]);
        }
        return this;
    }

    private GuiText Write(ReadOnlySpan<char> text, int startIdx)
    {
        if (startIdx >= 0 && startIdx <= _idx)
            _idx = startIdx;
        if (_idx + text.Length > GetCapacity())
            Array.Resize(ref _buff, _idx + text.Length + 1);
        text.CopyTo(_buff.AsSpan(_idx));
        _idx += text.Length;
        _buff[_idx] = '\0';
        return this;
    }
}
