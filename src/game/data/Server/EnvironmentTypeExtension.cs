/*
 * Converts environments to display or lower-case text and defines the order of promotion: DEV,
 * INTERNAL_TEST, TEST, PRODUCTION. That order differs from the numeric values, so do not replace
 * Next by adding one.
 */
namespace Talvo.Definitions;

public static class EnvironmentTypeExtension
{
    public static string ToShortString(this EnvironmentType environment) =>
        environment switch
        {
            EnvironmentType.PRODUCTION => "PROD",
            EnvironmentType.INTERNAL_TEST => "IT",
            _ => environment.ToString(),
        };

    /// <summary>
    /// The invariant culture matters for the letter I: under Turkish rules INTERNAL_TEST would not
    /// become "internal_test".
    /// </summary>
    public static string ToLowerString(this EnvironmentType environment) => environment.ToString().ToLowerInvariant();

    /// <summary>Returns the environment that a build is promoted to; NONE after production.</summary>
    public static EnvironmentType Next(this EnvironmentType environment) =>
        environment switch
        {
            EnvironmentType.DEV => EnvironmentType.INTERNAL_TEST,
            EnvironmentType.INTERNAL_TEST => EnvironmentType.TEST,
            EnvironmentType.TEST => EnvironmentType.PRODUCTION,
            _ => EnvironmentType.NONE,
        };
}
