/*
 * Represents JSON null without a payload: the type byte written by the parent container says
 * everything, so Serialize writes nothing.
 */
using System.Text;

namespace Korvat.Json;

/// <summary>The JSON null, also returned for missing members.</summary>
public sealed class JNull : JValue
{
    public static JNull Null { get; } = new();

    public override JValueType ValueType => JValueType.Null;

    public override void ToJson(StringBuilder builder) => builder.Append("null");

    public override void Serialize(BinaryWriter writer) { }

    public override string ToString() => "null";

    /// <summary>
    /// A C# null counts as equal too.
    /// </summary>
    public override bool Equals(object? other) => other is null or JNull;

    public override int GetHashCode() => 0;
}
