using Korvat.Json;

namespace Talvo.Definitions;

/// <summary>Checks that a request has its required parameters.</summary>
public static class ParameterChecker
{
    /// <summary>True lists all missing parameters in the message; false only the first.</summary>
    public static bool GetAllMissingKeys => false;

    /// <exception cref="TalvoException">A parameter is missing.</exception>
    public static void Check(Dictionary<string, string> map, IEnumerable<string> requiredKeys)
    {
        if (!CollectionUtils.ContainsAllKey(map, requiredKeys, out var missing, GetAllMissingKeys))
            throw Missing(missing);
    }

    /// <inheritdoc cref="Check(Dictionary{string, string}, IEnumerable{string})"/>
    public static void Check(JObject json, IEnumerable<string> requiredKeys)
    {
        if (!CollectionUtils.ContainsAllKey(json, requiredKeys, out var missing, GetAllMissingKeys))
            throw Missing(missing);
    }

    private static TalvoException Missing(string? keys) => new($"Missing parameter(s) : {keys}", TalvoServerErrorCode.MissingParameter);
}
