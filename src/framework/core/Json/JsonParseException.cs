namespace Korvat.Json;

/// <summary>Thrown when a JSON document cannot be parsed.</summary>
public class JsonParseException : Exception
{
    public JsonParseException(string message)
        : base(message) { }

    public JsonParseException(string message, Exception cause)
        : base(message, cause) { }
}
