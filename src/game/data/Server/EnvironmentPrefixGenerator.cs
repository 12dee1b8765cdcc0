using Korvat.Core;

namespace Talvo.Data;

/// <summary>Prefixes preference keys with the server environment. A restart may change the environment, so do not cache the keys.</summary>
public static class EnvironmentPrefixGenerator
{
    private static ClientInfoService? _source;
    private static string _environmentName = "";

    /// <summary>Constant until the game restarts.</summary>
    public static string EnvironmentName
    {
        get
        {
            var source = ServiceLocator.Get<ClientInfoService>();
            if (source != _source)
            {
                _environmentName = source.GetEnvironmentType().ToString();
                _source = source;
            }
            return _environmentName;
        }
    }

    public static string AddEnvironmentPrefix(string str) => $"{EnvironmentName}_{str}";
}
