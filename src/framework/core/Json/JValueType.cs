namespace Korvat.Json;

/// <summary>The kind of a JSON value; its number is also the type byte of the compact serialized form.</summary>
public enum JValueType
{
    Array = 0,
    Object = 1,
    String = 2,
    Number = 3,
    Boolean = 4,
    Null = 5,
}
