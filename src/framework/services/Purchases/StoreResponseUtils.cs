using Korvat.Json;

namespace Korvat.Definitions;

/// <summary>Parses store responses given as numbers or names.</summary>
public static class StoreResponseUtils
{
    public static bool TryConvert(JValue value, out StoreResponse response) =>
        value.AsInt() is { } number ? TryConvert(number, out response) : TryParse(value.AsString(), out response);

    /// <summary>Accepts any number, including undefined values.</summary>
    public static bool TryConvert(int value, out StoreResponse response)
    {
        response = (StoreResponse)value;
        return true;
    }

    /// <summary>Parses a name, ignoring case.</summary>
    public static bool TryParse(string value, out StoreResponse response)
    {
        var index = Array.FindIndex(Enum.GetNames<StoreResponse>(), name => name.Equals(value, StringComparison.OrdinalIgnoreCase));
        response = (StoreResponse)Math.Max(index, 0);
        return index >= 0;
    }
}
