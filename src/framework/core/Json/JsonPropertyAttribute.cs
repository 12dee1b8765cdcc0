namespace Korvat.Json;

/// <summary>Lets a property take part in the mapping to and from JSON, under the given key or under its own name in snake case.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class JsonPropertyAttribute(string? name) : Attribute
{
    public JsonPropertyAttribute()
        : this(null) { }

    public string? Name { get; } = name;
}
