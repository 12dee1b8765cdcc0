namespace Korvat.Json;

/// <summary>Thrown when a JSON value is modified in a way it does not allow.</summary>
public class JsonObjectAccessException(string message) : Exception(message);
