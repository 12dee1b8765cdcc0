/*
 * Holds a JSON number as one double and converts it on request. The integer getters saturate
 * instead of throwing. Binary output keeps the full double, while text output rounds it.
 */
using System.Globalization;
using System.Text;
using Korvat.Utils;

namespace Korvat.Json;

/// <summary>A JSON number, stored as a double and written with 15 significant digits.</summary>
public sealed class JNumber(double value) : JValue
{
    private readonly double _value = value;

    public override JValueType ValueType => JValueType.Number;

    /// <summary>
    /// Drops the fraction and clamps to the range of int, so 3.9 gives 3, 1e10 gives 2147483647 and
    /// NaN gives 0.
    /// </summary>
    public override int? AsInt() => int.CreateSaturating(_value);

    public override uint? AsUint() => uint.CreateSaturating(_value);

    /// <summary>
    /// Integers beyond 2^53 may have been rounded when stored, so 9007199254740993 comes back as
    /// 9007199254740992.
    /// </summary>
    public override long? AsLong() => long.CreateSaturating(_value);

    public override ulong? AsUlong() => ulong.CreateSaturating(_value);

    public override float? AsFloat() => (float)_value;

    public override double? AsDouble() => _value;

    internal override JValue DeepCopy() => new JNumber(_value);

    public static JNumber Deserialize(BinaryReader reader) => new(reader.ReadDouble());

    public override void ToJson(StringBuilder builder) => builder.Append(ToString());

    public override void Serialize(BinaryWriter writer) => writer.Write(_value);

    /// <summary>
    /// The invariant culture keeps the decimal separator a point, as JSON requires. The sum 0.1 +
    /// 0.2 is written as 0.3.
    /// </summary>
    public override string ToString() => _value.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>
    /// A float argument narrows the stored value first, so both sides have the same precision.
    /// Integer arguments are compared with the truncated, clamped value.
    /// </summary>
    public override bool Equals(object? other) =>
        other switch
        {
            JNumber number => MathUtils.Approximately(_value, number._value, MathUtils.Epsilon),
            double plain => MathUtils.Approximately(_value, plain, MathUtils.Epsilon),
            float plain => MathUtils.Approximately((float)_value, plain, MathUtils.Epsilon),
            int plain => AsInt() == plain,
            uint plain => AsUint() == plain,
            long plain => AsLong() == plain,
            ulong plain => AsUlong() == plain,
            _ => false,
        };

    public override int GetHashCode() => _value.GetHashCode();
}
