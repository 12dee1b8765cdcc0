using Korvat.Json;

namespace Korvat.Definitions;

/// <summary>Reads store responses that come as numbers or as names.</summary>
public static class StoreResponseUtils
{
    public static bool TryConvert(JValue value, out StoreResponse response) =>
        value.AsInt() is { } number ? TryConvert(number, out response) : TryParse(value.AsString(), out response);

    /// <summary>Takes every number, also those that have no name.</summary>
    public static bool TryConvert(int value, out StoreResponse response)
    {
        response = (StoreResponse)value;
        return true;
    }

    /// <summary>Takes a name in any letter case.</summary>
    public static bool TryParse(string value, out StoreResponse response)
    {
        var index = Array.FindIndex(Enum.GetNames<StoreResponse>(), name => name.Equals(value, StringComparison.OrdinalIgnoreCase));
        response = (StoreResponse)Math.Max(index, 0);
        return index >= 0;
    }
}
