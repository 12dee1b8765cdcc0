using System.Diagnostics.CodeAnalysis;
using Korvat.Json;

namespace Talvo.Definitions;

/// <summary>Validates and reads request parameters from a string dictionary or a JSON object.</summary>
public static class CollectionUtils
{
    /// <param name="missingKeys">The first missing key or all of them; null if none is missing.</param>
    public static bool ContainsAllKey(
        Dictionary<string, string> map,
        IEnumerable<string> keys,
        out string? missingKeys,
        bool getAllMissingKeys
    ) => ContainsAllKey(map.ContainsKey, keys, out missingKeys, getAllMissingKeys);

    /// <inheritdoc cref="ContainsAllKey(Dictionary{string, string}, IEnumerable{string}, out string?, bool)"/>
    public static bool ContainsAllKey(JObject json, IEnumerable<string> keys, out string? missingKeys, bool getAllMissingKeys) =>
        ContainsAllKey(json.ContainsKey, keys, out missingKeys, getAllMissingKeys);

    public static uint GetUInt(Dictionary<string, string> map, string key) => uint.Parse(map[key]);

    public static int GetInt(Dictionary<string, string> map, string key) => int.Parse(map[key]);

    public static long GetLong(Dictionary<string, string> map, string key) => long.Parse(map[key]);

    public static bool TryGetInt(Dictionary<string, string> map, string key, out int value) =>
        int.TryParse(map.GetValueOrDefault(key), out value);

    public static bool TryGetString(Dictionary<string, string> map, string key, [NotNullWhen(true)] out string? value) =>
        map.TryGetValue(key, out value);

    /// <summary>Converts a value of any type to a string.</summary>
    public static bool TryGetString(JObject json, string key, [NotNullWhen(true)] out string? value)
    {
        value = json.TryGetValue(key, out var member) ? member.ToString()! : null;
        return value is not null;
    }

    /// <summary>A value that is not an integer reads as 0.</summary>
    public static bool TryGetInt(JObject json, string key, out int value)
    {
        value = json[key].AsInt(0);
        return json.ContainsKey(key);
    }

    private static bool ContainsAllKey(Func<string, bool> hasKey, IEnumerable<string> keys, out string? missingKeys, bool getAllMissingKeys)
    {
        var missing = keys.Where(key => !hasKey(key)).Take(getAllMissingKeys ? int.MaxValue : 1).ToList();
        missingKeys = missing.Count > 0 ? string.Join(", ", missing) : null;
        return missingKeys is null;
    }
}
