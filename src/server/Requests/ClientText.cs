namespace Talvo.Server.Requests;

/// <summary>JSON in both directions: what the client sends may be anything, what it gets it must be able to read.</summary>
internal static class ClientText
{
    private const double Largest = 999_999_999_999_999;
    private const int Decimals = 3;

    /// <summary>Refuses the request when the text is broken.</summary>
    public static T Parse<T>(string text, Func<string, T> parse)
    {
        try
        {
            return parse(text);
        }
        catch (Exception fault) when (fault is JsonParseException or FormatException or ArgumentException)
        {
            throw new TalvoException($"There is broken JSON: {fault.Message}", TalvoServerErrorCode.ParameterError);
        }
    }

    /// <summary>For what was measured. Very large and very small numbers would be written with an exponent, which a client need not read.</summary>
    public static JValue Number(double measure) => Math.Round(Math.Clamp(measure, -Largest, Largest), Decimals);
}
