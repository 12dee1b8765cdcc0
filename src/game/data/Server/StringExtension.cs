namespace Talvo.Definitions;

public static class StringExtension
{
    /// <summary>Parses an upper-case environment name; returns NONE if it is unknown.</summary>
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
