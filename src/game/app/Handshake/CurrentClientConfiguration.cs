/*
 * Reads and writes two preference entries, the host name and the environment number. Nothing is
 * cached here, so each read reflects the latest stored value.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>The host and environment of the last connection, stored in the preferences.</summary>
public static class CurrentClientConfiguration
{
    private const string DefaultHost = "dev";

    public static string GetHost()
    {
        // The first read also writes: after ClearHost, the next call stores "dev" and returns it.
        if (!Preferences.Has(PlayerPrefKeys.HOST))
            SetHost(DefaultHost);
        return Preferences.GetString(PlayerPrefKeys.HOST);
    }

    public static void SetHost(string hostName) => Preferences.SetString(PlayerPrefKeys.HOST, hostName);

    public static void ClearHost() => Preferences.Delete(PlayerPrefKeys.HOST);

    /// <summary>Returns an <see cref="EnvironmentType"/> as an integer.</summary>
    public static int GetEnvironment() => Preferences.GetInt(PlayerPrefKeys.ENVIRONMENT);

    public static void SetEnvironment(EnvironmentType environment) => Preferences.SetInt(PlayerPrefKeys.ENVIRONMENT, (int)environment);

    public static class PlayerPrefKeys
    {
        /// <summary>
        /// Changing either key string would leave values that are already stored unreachable.
        /// </summary>
        public const string HOST = "CurrentConfigurationHost";
        public const string ENVIRONMENT = "CurrentConfigurationEnvironment";
    }
}
