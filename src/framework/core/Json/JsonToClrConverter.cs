/*
 * Turns a parsed JSON tree into plain .NET collections by recursion. Typed builds generic
 * collections and Untyped builds Hashtable and ArrayList; each calls back into the public methods
 * of its own style, so nested containers match the outermost one. Both leave the other values to
 * Scalar. A null source gives a new, empty, writable collection.
 */
using System.Collections;

namespace Korvat.Json;

/// <summary>Converts JSON values to strings, doubles, bools and generic or non-generic collections.</summary>
internal static class JsonToClrConverter
{
    public static Dictionary<string, object?> ToDictionary(JObject? source)
    {
        var plain = new Dictionary<string, object?>();
        foreach (var (key, value) in source ?? JObject.Empty)
            plain.Add(key, Typed(value));
        return plain;
    }

    public static List<object?> ToList(JArray? source) => [.. (source ?? JArray.Empty).Select(Typed)];

    public static Hashtable ToHashtable(JObject? source)
    {
        var plain = new Hashtable();
        foreach (var (key, value) in source ?? JObject.Empty)
            plain.Add(key, Untyped(value));
        return plain;
    }

    public static ArrayList ToArrayList(JArray? source) => [.. (source ?? JArray.Empty).Select(Untyped)];

    private static object? Typed(JValue value) =>
        value switch
        {
            JObject members => ToDictionary(members),
            JArray elements => ToList(elements),
            _ => Scalar(value),
        };

    private static object? Untyped(JValue value) =>
        value switch
        {
            JObject members => ToHashtable(members),
            JArray elements => ToArrayList(elements),
            _ => Scalar(value),
        };

    /// <summary>
    /// Whole numbers also become doubles, so 5 arrives as 5.0 and integers beyond 2^53 can lose
    /// digits. JSON null becomes a null entry.
    /// </summary>
    private static object? Scalar(JValue value) =>
        value.ValueType switch
        {
            JValueType.String => value.AsString(),
            JValueType.Number => value.AsDouble(),
            JValueType.Boolean => value.AsBool(),
            _ => null,
        };
}
