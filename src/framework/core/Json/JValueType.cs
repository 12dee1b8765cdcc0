namespace Korvat.Json;

/// <summary>The type of a JSON value. The number is also the type byte of the binary format.</summary>
public enum JValueType
{
    Array = 0,
    Object = 1,
    String = 2,
    Number = 3,
    Boolean = 4,
    Null = 5,
}
