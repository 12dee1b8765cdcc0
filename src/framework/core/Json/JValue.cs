using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Korvat.Json;

/// <summary>
/// A node of a JSON document. Key lookups and conversions never throw: a missing or mismatched value yields <see cref="JNull.Null"/>, an
/// empty container or the caller's default, so lookups can be chained.
/// </summary>
public abstract partial class JValue
{
    public abstract JValueType ValueType { get; }

    [AllowNull]
    public virtual JValue this[string key]
    {
        get => AsObject()[key];
        set => throw new JsonObjectAccessException("Attempting to [] access on a non-object value");
    }

    [AllowNull]
    public virtual JValue this[int index]
    {
        get => AsArray()[index];
        set => throw new JsonObjectAccessException("Attempting to [] access on a non-array value");
    }

    public virtual JArray AsArray() => JArray.Empty;

    public virtual JObject AsObject() => JObject.Empty;

    public virtual bool? AsBool() => null;

    public virtual bool AsBool(bool defaultValue) => AsBool() ?? defaultValue;

    public virtual int? AsInt() => null;

    public virtual int AsInt(int defaultValue) => AsInt() ?? defaultValue;

    public virtual uint? AsUint() => null;

    public virtual uint AsUint(uint defaultValue) => AsUint() ?? defaultValue;

    public virtual long? AsLong() => null;

    public virtual long AsLong(long defaultValue) => AsLong() ?? defaultValue;

    public virtual ulong? AsUlong() => null;

    public virtual ulong AsUlong(ulong defaultValue) => AsUlong() ?? defaultValue;

    public virtual float? AsFloat() => null;

    public virtual float AsFloat(float defaultValue) => AsFloat() ?? defaultValue;

    public virtual double? AsDouble() => null;

    public virtual double AsDouble(double defaultValue) => AsDouble() ?? defaultValue;

    public virtual string AsString() => "";

    public virtual string AsString(string defaultString) => AsString() is { Length: > 0 } text ? text : defaultString;

    /// <summary>Returns a copy that shares no mutable state with this value. Copies are never frozen.</summary>
    internal virtual JValue DeepCopy() => this;

    /// <summary>Returns the value as compact JSON.</summary>
    public string ToJson()
    {
        var text = new StringBuilder();
        ToJson(text);
        return text.ToString();
    }

    public abstract void ToJson(StringBuilder builder);

    /// <summary>Writes the value in the binary format, without its type byte.</summary>
    public abstract void Serialize(BinaryWriter writer);

    public static implicit operator JValue(string? value) => new JString(value);

    public static implicit operator JValue(bool value) => value ? JBoolean.True : JBoolean.False;

    public static implicit operator JValue(int value) => new JNumber(value);

    public static implicit operator JValue(uint value) => new JNumber(value);

    public static implicit operator JValue(long value) => new JNumber(value);

    public static implicit operator JValue(ulong value) => new JNumber(value);

    public static implicit operator JValue(float value) => new JNumber(value);

    public static implicit operator JValue(double value) => new JNumber(value);

    [return: NotNullIfNotNull(nameof(value))]
    public static implicit operator string?(JValue? value) => value?.AsString();

    /// <summary>True only for the JSON literal true; use <see cref="AsBool()"/> to convert the string "true".</summary>
    public static implicit operator bool(JValue? value) => ReferenceEquals(value, JBoolean.True);

    public static implicit operator int(JValue? value) => value?.AsInt() ?? 0;

    public static implicit operator uint(JValue? value) => value?.AsUint() ?? 0;

    public static implicit operator long(JValue? value) => value?.AsLong() ?? 0;

    public static implicit operator ulong(JValue? value) => value?.AsUlong() ?? 0;

    public static implicit operator float(JValue? value) => value?.AsFloat() ?? 0;

    public static implicit operator double(JValue? value) => value?.AsDouble() ?? 0;
}
