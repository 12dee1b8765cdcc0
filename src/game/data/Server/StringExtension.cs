namespace Talvo.Definitions;

public static class StringExtension
{
    /// <summary>The environment that a server calls by this name, in capitals.</summary>
    public static EnvironmentType EnvironmentTypeFromString(this string? text) =>
        text switch
        {
            "DEV" => EnvironmentType.DEV,
            "TEST" => EnvironmentType.TEST,
            "PROD" or "PRODUCTION" => EnvironmentType.PRODUCTION,
            "INTTEST" or "INTERNAL_TEST" => EnvironmentType.INTERNAL_TEST,
            _ => EnvironmentType.NONE,
        };
}
