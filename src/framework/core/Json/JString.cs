/*
 * Holds JSON text and converts it to booleans and numbers on request. A failed conversion returns
 * null, so the JValue overloads can apply the caller's default. Write does the quoting for values
 * and for JObject's keys; it copies plain text in one step and hands the rest to WriteEscaped.
 */
using System.Buffers;
using System.Globalization;
using System.Text;

namespace Korvat.Json;

public sealed class JString(string? value) : JValue
{
    /// <summary>
    /// Text with none of these characters skips WriteEscaped, so a newly escaped character must be
    /// added both here and there.
    /// </summary>
    private static readonly SearchValues<char> Escaped = SearchValues.Create("\"\\\n\r");

    private readonly string _value = value ?? "";

    public JString()
        : this("") { }

    public override JValueType ValueType => JValueType.String;

    /// <summary>
    /// Ignores case but does not trim, so "TRUE" gives true, while " true" and "1" give null.
    /// </summary>
    public override bool? AsBool() =>
        _value.Equals("true", StringComparison.OrdinalIgnoreCase) ? true
        : _value.Equals("false", StringComparison.OrdinalIgnoreCase) ? false
        : null;

    public override int? AsInt() => ParseInteger<int>();

    public override uint? AsUint() => ParseInteger<uint>();

    public override long? AsLong() => ParseInteger<long>();

    public override ulong? AsUlong() => ParseInteger<ulong>();

    public override float? AsFloat() => ParseFinite<float>();

    public override double? AsDouble() => ParseFinite<double>();

    public override string AsString() => _value;

    internal override JValue DeepCopy() => new JString(_value);

    public static JString Deserialize(BinaryReader reader) => new(reader.ReadString());

    public override void ToJson(StringBuilder builder) => Write(_value, builder);

    public override void Serialize(BinaryWriter writer) => writer.Write(_value);

    public override string ToString() => _value;

    public override bool Equals(object? other) => other is JString text ? text._value == _value : other is string plain && plain == _value;

    public override int GetHashCode() => _value.GetHashCode();

    /// <summary>
    /// Writes a quoted string. A quote that already follows a backslash counts as escaped. Tabs and other control characters are written as
    /// they are, which the parser accepts.
    /// </summary>
    internal static void Write(string text, StringBuilder builder)
    {
        builder.Append('"');
        if (text.AsSpan().ContainsAny(Escaped))
            WriteEscaped(text, builder);
        else
            builder.Append(text);
        builder.Append('"');
    }

    private static void WriteEscaped(string text, StringBuilder builder)
    {
        for (var i = 0; i < text.Length; i++)
            switch (text[i])
            {
                case '"' when i == 0 || text[i - 1] != '\\':
                    builder.Append("\\\"");
                    break;
                // A backslash is doubled unless a quote follows, because that pair is copied as an
                // existing escape. C:\dir becomes C:\\dir. The length test comes first so that a
                // trailing backslash is doubled without reading past the end.
                case '\\' when i + 1 == text.Length || text[i + 1] != '"':
                    builder.Append("\\\\");
                    break;
                case '\n':
                    builder.Append("\\n");
                    break;
                case '\r':
                    builder.Append("\\r");
                    break;
                default:
                    builder.Append(text[i]);
                    break;
            }
    }

    /// <summary>
    /// Accepts surrounding white space, a sign and an exponent, so "1.5e3" gives 1500. "NaN"
    /// parses, and "1e999" overflows to infinity, so the IsFinite test is what turns them into
    /// null.
    /// </summary>
    private T? ParseFinite<T>()
        where T : struct, System.Numerics.IFloatingPoint<T> =>
        T.TryParse(_value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) ? number : null;

    /// <summary>
    /// A fraction or an overflow gives null rather than a clamped value as in JNumber: "5000000000"
    /// is null as an int but parses as a long.
    /// </summary>
    private T? ParseInteger<T>()
        where T : struct, System.Numerics.IBinaryInteger<T> =>
        T.TryParse(_value, NumberStyles.Integer, CultureInfo.CurrentCulture, out var number) ? number : null;
}
