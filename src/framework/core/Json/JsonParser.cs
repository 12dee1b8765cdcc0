using System.Text;

namespace Korvat.Json;

/// <summary>
/// Parses JSON and maps annotated objects to and from it. Null or empty input yields a shared, frozen, empty container. Parsing stops after
/// the first value and ignores the rest of the input.
/// </summary>
public static partial class JsonParser
{
    private const int MaxDepth = 256;

    public static JObject ParseObject(string? text) =>
        string.IsNullOrEmpty(text) ? JObject.Empty : new TextParser(new StringReader(text)).ParseObject();

    public static JObject ParseObject(Stream? stream) => stream is null ? JObject.Empty : ParseObject(Decode(stream));

    public static JObject ParseObject(TextReader reader) => new TextParser(reader).ParseObject();

    public static JArray ParseArray(string? text) =>
        string.IsNullOrEmpty(text) ? JArray.Empty : new TextParser(new StringReader(text)).ParseArray();

    public static JArray ParseArray(Stream? stream) => stream is null ? JArray.Empty : ParseArray(Decode(stream));

    public static JArray ParseArray(TextReader reader) => new TextParser(reader).ParseArray();

    public static JValue ParseValue(string? text) =>
        string.IsNullOrEmpty(text) ? JObject.Empty : new TextParser(new StringReader(text)).ParseValue();

    public static JValue ParseValue(Stream? stream) => stream is null ? JObject.Empty : ParseValue(Decode(stream));

    public static JValue ParseValue(TextReader reader) => new TextParser(reader).ParseValue();

    /// <summary>True for every exception that malformed JSON causes, including a duplicate key or an invalid \u escape.</summary>
    public static bool IsParseError(Exception exception) => exception is JsonParseException or FormatException or ArgumentException;

    /// <summary>Limits nesting to prevent a stack overflow.</summary>
    internal static void CheckDepth(int depth)
    {
        if (depth > MaxDepth)
            throw new JsonParseException($"Nested deeper than {MaxDepth} levels");
    }

    private static StreamReader Decode(Stream stream) => new(stream, Encoding.UTF8, leaveOpen: true);
}
