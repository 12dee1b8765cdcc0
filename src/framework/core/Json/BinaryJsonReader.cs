/*
 * Rebuilds the object and array trees that JObject.Serialize and JArray.Serialize write.
 * ReadObject and ReadArray call ReadValue for each entry, and it calls them back for nested
 * containers with the depth raised by one. The calls share one reader and leave it just past what
 * they read, so the order of reads must match the writers exactly.
 */
namespace Korvat.Json;

/// <summary>Reads objects and arrays in the binary JSON format.</summary>
internal static class BinaryJsonReader
{
    public static JObject ReadObject(BinaryReader reader, int depth)
    {
        JsonParser.CheckDepth(depth);
        var read = new JObject();
        // A zero or negative count reads no entries, but the frozen flag is still read.
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var key = reader.ReadString();
            if (ReadValue(reader, depth) is { } value)
                read[key] = value;
        }
        // The flag comes after the entries, and freezing must wait until then because the indexer
        // throws on a frozen object.
        if (reader.ReadBoolean())
            read.Freeze();
        return read;
    }

    public static JArray ReadArray(BinaryReader reader, int depth)
    {
        JsonParser.CheckDepth(depth);
        var read = new JArray();
        for (var left = reader.ReadInt32(); left > 0; left--)
            if (ReadValue(reader, depth) is { } value)
                read.Add(value);
        if (reader.ReadBoolean())
            read.Freeze();
        return read;
    }

    /// <summary>Returns null for an unknown type byte, without skipping any data.</summary>
    private static JValue? ReadValue(BinaryReader reader, int depth) =>
        (JValueType)reader.ReadByte() switch
        {
            JValueType.Array => ReadArray(reader, depth + 1),
            JValueType.Object => ReadObject(reader, depth + 1),
            JValueType.String => JString.Deserialize(reader),
            JValueType.Number => JNumber.Deserialize(reader),
            JValueType.Boolean => reader.ReadBoolean(),
            JValueType.Null => JNull.Null,
            _ => null,
        };
}
