/*
 * Wraps a boolean as a JSON value; JValue's conversion from bool hands out the shared True and
 * False, and its conversion to bool recognises True by reference.
 */
using System.Text;

namespace Korvat.Json;

public sealed class JBoolean(bool value) : JValue
{
    private readonly bool _value = value;

    public static JBoolean True { get; } = new(true);

    public static JBoolean False { get; } = new(false);

    public override JValueType ValueType => JValueType.Boolean;

    public override bool? AsBool() => _value;

    public override void ToJson(StringBuilder builder) => builder.Append(ToString());

    public override void Serialize(BinaryWriter writer) => writer.Write(_value);

    public override string ToString() => _value ? "true" : "false";

    /// <summary>
    /// Also matches a plain bool, so JBoolean.True.Equals(true) holds.
    /// </summary>
    public override bool Equals(object? other) =>
        other is JBoolean boolean ? boolean._value == _value : other is bool plain && plain == _value;

    public override int GetHashCode() => _value.GetHashCode();
}
