namespace Korvat.Json;

/// <summary>A document that cannot be read.</summary>
public class JsonParseException : Exception
{
    public JsonParseException(string message)
        : base(message) { }

    public JsonParseException(string message, Exception cause)
        : base(message, cause) { }
}
