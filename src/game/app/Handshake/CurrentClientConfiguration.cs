using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>The server that this machine talked to last.</summary>
public static class CurrentClientConfiguration
{
    private const string DefaultHost = "dev";

    public static string GetHost()
    {
        if (!Preferences.Has(PlayerPrefKeys.HOST))
            SetHost(DefaultHost);
        return Preferences.GetText(PlayerPrefKeys.HOST);
    }

    public static void SetHost(string hostName) => Preferences.SetText(PlayerPrefKeys.HOST, hostName);

    public static void ClearHost() => Preferences.Delete(PlayerPrefKeys.HOST);

    /// <summary>The number of an <see cref="EnvironmentType"/>.</summary>
    public static int GetEnvironment() => Preferences.GetInt(PlayerPrefKeys.ENVIRONMENT);

    public static void SetEnvironment(EnvironmentType environment) => Preferences.SetInt(PlayerPrefKeys.ENVIRONMENT, (int)environment);

    public static class PlayerPrefKeys
    {
        public const string HOST = "CurrentConfigurationHost";
        public const string ENVIRONMENT = "CurrentConfigurationEnvironment";
    }
}
