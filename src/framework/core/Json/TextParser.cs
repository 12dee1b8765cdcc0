/*
 * Reads JSON by recursive descent from a TextReader, choosing each branch from one peeked
 * character. ParseValue hands over to the object, array, string, word and number methods, and the
 * object and array methods call it back for their contents. They share the reader's position, the
 * nesting depth and one character buffer. Nothing rewinds these after an exception, so a failed
 * instance cannot be used to try again.
 */
using System.Globalization;

namespace Korvat.Json;

/// <summary>A single-pass JSON parser that is lenient about white space, escapes and raw control characters.</summary>
internal sealed class TextParser(TextReader source)
{
    /// <summary>
    /// Holds the string or number being read. One buffer is enough because its content is copied or
    /// converted before the next value starts.
    /// </summary>
    private char[] _text = new char[64];
    private int _length;
    /// <summary>
    /// Counts the brackets now open: Open raises it and Closes lowers it, so only nesting adds up,
    /// not siblings. For [[1],[2]] it runs 1, 2, 1, 2, 1, 0.
    /// </summary>
    private int _depth;

    public JValue ParseValue()
    {
        SkipWhiteSpace();
        return source.Peek() switch
        {
            -1 => throw new JsonParseException("Expected start of value type, instead EOF"),
            '{' => ParseObject(),
            '[' => ParseArray(),
            '"' => new JString(ParseString()),
            't' => ParseWord("true", JBoolean.True),
            'f' => ParseWord("false", JBoolean.False),
            'n' => ParseWord("null", JNull.Null),
            _ => ParseNumber(),
        };
    }

    public JObject ParseObject()
    {
        Open('{');
        var read = new JObject();
        if (IsEmpty('}', "Expected '}' or '\"' for start of key, instead EOF"))
            return read;
        // A comma commits the loop to another key, so {"a":1,} fails at the closing brace.
        do
        {
            SkipWhiteSpace();
            if (source.Peek() != '"')
                throw Unexpected("Expected '\"' for start of key", source.Peek());
            var key = ParseString();
            SkipWhiteSpace();
            if (source.Peek() != ':')
                throw Unexpected("Expected ':'", source.Peek());
            source.Read();
            read.Add(key, ParseValue());
        } while (HasNext('}'));
        return read;
    }

    public JArray ParseArray()
    {
        Open('[');
        var read = new JArray();
        if (IsEmpty(']', "Expected ']' or value, instead EOF"))
            return read;
        // A value must follow each comma: for [1,] ParseValue passes the bracket to ParseNumber,
        // which throws.
        do read.Add(ParseValue());
        while (HasNext(']'));
        return read;
    }

    private void Open(char bracket)
    {
        SkipWhiteSpace();
        if (source.Peek() != bracket)
            throw Unexpected($"Expected '{bracket}' for start of object", source.Peek());
        source.Read();
        // Checked before any content is read, so the recursion stops at the bracket that exceeds
        // the limit.
        JsonParser.CheckDepth(++_depth);
    }

    private bool IsEmpty(char bracket, string atEnd)
    {
        SkipWhiteSpace();
        if (source.Peek() == -1)
            throw new JsonParseException(atEnd);
        return Closes(bracket);
    }

    private bool HasNext(char bracket)
    {
        SkipWhiteSpace();
        if (source.Peek() == -1)
            throw new JsonParseException($"Expected either ',' or '{bracket}', instead EOF");
        if (Closes(bracket))
            return false;
        if (source.Peek() != ',')
            throw Unexpected("Expected ','", source.Peek());
        source.Read();
        return true;
    }

    /// <summary>
    /// Consumes the bracket only if it matches. IsEmpty and HasNext both close containers through
    /// here, which keeps the depth in balance.
    /// </summary>
    private bool Closes(char bracket)
    {
        if (source.Peek() != bracket)
            return false;
        source.Read();
        _depth--;
        return true;
    }

    /// <summary>An unterminated string ends at the end of the input without an error.</summary>
    private string ParseString()
    {
        // Drops the opening quote, which the caller has only peeked at.
        source.Read();
        _length = 0;
        // An unknown escape loses both its backslash and its character, so a\qb reads as ab.
        while (source.Read() is var next and not ('"' or -1))
            if (next != '\\')
                Append((char)next);
            else if (Unescape(source.Read()) is { } character)
                Append(character);
        return new string(_text, 0, _length);
    }

    /// <summary>Returns null for an unknown escape sequence.</summary>
    private char? Unescape(int escape) =>
        escape switch
        {
            '"' or '/' or '\\' => (char)escape,
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => ParseCodeUnit(),
            _ => null,
        };

    private char ParseCodeUnit()
    {
        Span<char> digits = stackalloc char[4];
        foreach (ref var digit in digits)
            digit = (char)source.Read();
        return (char)ushort.Parse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
    }

    private JValue ParseWord(string word, JValue value)
    {
        foreach (var expected in word)
            if (source.Read() is var next && next != expected)
                throw Unexpected($"Expected '{expected}'", next);
        return value;
    }

    private JNumber ParseNumber()
    {
        if (source.Peek() is var first && first != '-' && !char.IsDigit((char)first))
            throw Unexpected("Expecting digit or -", first);
        _length = 0;
        // Also collects white space before the delimiter; the number styles used below accept it
        // at the end, but "1 2" fails.
        while (source.Peek() is not (',' or ']' or '}' or -1))
            Append((char)source.Read());
        var text = _text.AsSpan(0, _length);
        // Text with a point, "E+" or "E-" is read as a double: 1E+3 gives 1000. The rest is read
        // as a long, which keeps every digit, and a value outside its range throws.
        var isFraction =
            text.Contains('.') || text.Contains("E+", StringComparison.Ordinal) || text.Contains("E-", StringComparison.Ordinal);
        if (isFraction && double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return new JNumber(number);
        if (!isFraction && long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            return new JNumber(whole);
        throw new JsonParseException("Could not parse number");
    }

    private void Append(char character)
    {
        if (_length == _text.Length)
            Array.Resize(ref _text, 2 * _length);
        _text[_length++] = character;
    }

    private void SkipWhiteSpace()
    {
        while (source.Peek() is var next and not -1 && (char.IsWhiteSpace((char)next) || char.IsControl((char)next)))
            source.Read();
    }

    private static JsonParseException Unexpected(string expected, int found) =>
        new(found == -1 ? $"{expected}, instead EOF" : $"{expected}, instead found {(char)found}");
}
