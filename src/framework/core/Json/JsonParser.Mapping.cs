/*
 * Maps between C# objects and JSON values through the properties that carry JsonPropertyAttribute.
 * Serialize tries JValue.FromObject first, then a dictionary walk, then the property mapping.
 * Deserialize parses the text and fills the target property by property; ConvertValue picks a
 * converter by JSON type, and nested objects lead back to the same steps. Both directions use the
 * mappings cached in _typeProperties.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using Korvat.Utils;

namespace Korvat.Json;

public static partial class JsonParser
{
    /// <summary>
    /// Filled by GetMapping on the first use of a type, so later calls skip the reflection.
    /// </summary>
    private static readonly Dictionary<Type, PropertyMapping> _typeProperties = [];

    /// <summary>
    /// Uses the runtime type, so properties of a derived class are written even when T is its base.
    /// A null value gives a JString here, but JNull.Null through the overload that takes a type.
    /// </summary>
    public static JValue Serialize<T>(T value) => value is null ? new JString() : Serialize(value, value.GetType());

    public static JValue Serialize(object? value, Type valueType) => SerializeObject(value, valueType);

    public static T Deserialize<T>(string? content)
        where T : class, new()
    {
        var value = new T();
        Deserialize(value, content);
        return value;
    }

    /// <summary>Sets the properties for which the JSON has a matching value and leaves the others unchanged.</summary>
    public static bool Deserialize<T>([DisallowNull] T value, string? content)
    {
        // Properties come from typeof(T), so those declared only in a derived class are not set. A
        // parsed root that is not an object acts as an empty object and changes nothing.
        ApplyObjectValues(value, typeof(T), ParseValue(content).AsObject());
        return true;
    }

    private static JValue SerializeObject(object? value, Type valueType)
    {
        if (value is null)
            return JNull.Null;
        // FromObject answers JNull for a type it does not support, so that result means the forms
        // below must be tried.
        if (JValue.FromObject(value) is not JNull and var converted)
            return converted;
        var result = new JObject();
        // Catches dictionaries that FromObject does not list, such as Dictionary<string, int>.
        if (value is IDictionary dictionary)
        {
            foreach (DictionaryEntry entry in dictionary)
                Add(entry.Key.ToString()!, entry.Value);
            return result;
        }
        foreach (var (key, property) in GetMapping(valueType).Properties)
            Add(key, property.GetValue(value));
        return result;

        // Leaves null items out of the result. The item's runtime type is used, so a property
        // declared as object is written by what it holds. The object graph must have no cycles,
        // because the recursion follows each reference.
        void Add(string key, object? item)
        {
            if (item is not null)
                result[key] = SerializeObject(item, item.GetType());
        }
    }

    private static PropertyMapping GetMapping(Type type)
    {
        if (!_typeProperties.TryGetValue(type, out var mapping))
            _typeProperties[type] = mapping = new(type);
        return mapping;
    }

    private static void ApplyObjectValues(object target, Type type, JObject values)
    {
        // Walks the mapped properties rather than the JSON members, so unknown keys are ignored. A
        // missing key reads as JNull, which converts to null and skips the property.
        foreach (var (key, property) in GetMapping(type).Properties)
            if (ConvertValue(values[key], property.PropertyType) is { } value)
                property.SetValue(target, value);
    }

    private static void ApplyDictValues(IDictionary target, Type type, JObject values)
    {
        // Dictionary<string, int> gives int here. A type without exactly two generic arguments
        // falls back to object, for which numbers become doubles and strings stay strings.
        var elementType = type.GetGenericArguments() is [_, var second] ? second : typeof(object);
        // Keys are passed on as strings, so the target must accept string keys. Entries already in
        // it stay unless overwritten.
        foreach (var (key, value) in values)
            if (ConvertValue(value, elementType) is { } element)
                target[key] = element;
    }

    /// <summary>
    /// A null result means there is nothing to assign; JSON nulls and arrays end that way.
    /// </summary>
    private static object? ConvertValue(JValue jsonValue, Type targetType) =>
        jsonValue.ValueType switch
        {
            JValueType.Object => ConvertFromObject(targetType, jsonValue),
            JValueType.String => ConvertFromString(targetType, jsonValue),
            JValueType.Number => ConvertFromNumber(targetType, jsonValue),
            JValueType.Boolean => jsonValue.AsBool(false),
            _ => null,
        };

    private static object ConvertFromObject(Type targetType, JValue value)
    {
        // A class needs a public parameterless constructor, or this throws. The new instance
        // replaces the property's old value, so nothing of a nested object is merged.
        var instance = Activator.CreateInstance(targetType)!;
        if (instance is IDictionary dictionary)
            ApplyDictValues(dictionary, targetType, value.AsObject());
        else
            ApplyObjectValues(instance, targetType, value.AsObject());
        return instance;
    }

    private static object ConvertFromString(Type targetType, JValue value)
    {
        var text = value.AsString();
        // Must come before the switch, because GetTypeCode reports an enum's underlying type and
        // would treat it as a plain integer. Names must match in exact case.
        if (targetType.IsEnum)
            return Enum.IsDefined(targetType, text) ? Enum.Parse(targetType, text) : text;
        // Malformed text throws out of Deserialize, whereas the getters of JString return null.
        // The current culture decides the date order and the decimal separator.
        return Type.GetTypeCode(targetType) switch
        {
            TypeCode.DateTime => DateTime.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.Byte => byte.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.Int32 => int.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.UInt32 => uint.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.Int64 => long.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.UInt64 => ulong.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.Single => float.Parse(text, CultureInfo.CurrentCulture),
            TypeCode.Double => double.Parse(text, CultureInfo.CurrentCulture),
            _ => text,
        };
    }

    private static object ConvertFromNumber(Type targetType, JValue value)
    {
        if (targetType.IsEnum)
            return EnumValue(targetType, value.AsInt(0)) ?? value.AsDouble(0);
        // Each case yields the exact type, because a boxed double cannot be assigned to an int
        // property. For an int, 3.9 becomes 3 and 1e10 becomes 2147483647.
        return Type.GetTypeCode(targetType) switch
        {
            TypeCode.Byte => (byte)value.AsInt(0),
            TypeCode.Int32 => value.AsInt(0),
            TypeCode.UInt32 => value.AsUint(0),
            TypeCode.Int64 => value.AsLong(0),
            TypeCode.UInt64 => value.AsUlong(0),
            TypeCode.Single => value.AsFloat(0),
            TypeCode.String => value.AsString(),
            _ => value.AsDouble(0),
        };
    }

    /// <summary>
    /// Returns the first declared member with this number, typed as the enum itself. Only enums
    /// based on byte or int are searched.
    /// </summary>
    private static object? EnumValue(Type type, int number) =>
        Type.GetTypeCode(type) is TypeCode.Byte or TypeCode.Int32
            ? Enum.GetValues(type).Cast<object>().FirstOrDefault(member => Convert.ToInt32(member) == number)
            : null;

    /// <summary>The annotated properties of a type and their JSON keys.</summary>
    private sealed class PropertyMapping(Type type)
    {
        /// <summary>
        /// Evaluated once, when the mapping is created. A missing or empty attribute name falls
        /// back to StringUtils.ToSnakeCase of the property name.
        /// </summary>
        public IReadOnlyList<(string Key, PropertyInfo Property)> Properties { get; } =
        [
            .. from property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            let attribute = property.GetCustomAttribute<JsonPropertyAttribute>()
            where attribute is not null
            select (attribute.Name is { Length: > 0 } name ? name : StringUtils.ToSnakeCase(property.Name), property),
        ];
    }
}
