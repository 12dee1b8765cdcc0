namespace Talvo.Server.Requests;

/// <summary>Parses untrusted JSON from the client, and formats numbers so that the client can parse them.</summary>
internal static class ClientJson
{
    private const double MaxMagnitude = 999_999_999_999_999;
    private const int Decimals = 3;

    /// <summary>Rejects the request if the JSON is malformed.</summary>
    public static T Parse<T>(string text, Func<string, T> parse)
    {
        try
        {
            return parse(text);
        }
        catch (Exception exception) when (JsonParser.IsParseError(exception))
        {
            throw new TalvoException($"Malformed JSON: {exception.Message}", TalvoServerErrorCode.ParameterError);
        }
    }

    /// <summary>Clamps and rounds a number, so that it is never written in exponent notation, which a client may not parse.</summary>
    public static JValue Number(double value) => Math.Round(Math.Clamp(value, -MaxMagnitude, MaxMagnitude), Decimals);
}
