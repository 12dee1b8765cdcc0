namespace Korvat.Json;

/// <summary>A change that a JSON value does not allow.</summary>
public class JsonObjectAccessException(string message) : Exception(message);
