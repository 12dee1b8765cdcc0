using System.Collections;

namespace Korvat.Json;

public abstract partial class JValue
{
    /// <summary>
    /// Converts plain values to JSON. Unsupported types become <see cref="JNull.Null"/>: small integer types, other collections, and values
    /// that are already JSON.
    /// </summary>
    public static JValue FromObject(object? value) =>
        value switch
        {
            bool plain => plain,
            int plain => plain,
            float plain => plain,
            double plain => plain,
            uint plain => plain,
            long plain => plain,
            ulong plain => plain,
            string plain => plain,
            ArrayList list => new JArray((IEnumerable)list),
            List<JValue> list => new JArray(list),
            List<object?> list => new JArray((IEnumerable)list),
            Hashtable table => new JObject(table),
            Dictionary<string, object?> table => new JObject((IDictionary)table),
            Dictionary<string, JValue> table => new JObject(table),
            Enum member when Enum.GetUnderlyingType(member.GetType()) == typeof(byte) => Convert.ToInt32(member),
            Enum member => member.ToString(),
            DateTime moment => moment.ToString(),
            _ => JNull.Null,
        };
}
