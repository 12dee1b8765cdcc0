namespace Korvat.Json;

/// <summary>Includes a property in JSON mapping, under the given key or under its name in snake case.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class JsonPropertyAttribute(string? name) : Attribute
{
    public JsonPropertyAttribute()
        : this(null) { }

    public string? Name { get; } = name;
}
