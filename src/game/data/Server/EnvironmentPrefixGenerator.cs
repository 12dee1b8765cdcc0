using Korvat.Core;

namespace Talvo.Data;

/// <summary>
/// Keeps the preferences of different server environments apart. A restart of the game may lead to another environment,
/// so form a key whenever it is needed and do not keep it.
/// </summary>
public static class EnvironmentPrefixGenerator
{
    private static ClientInfoService? _source;
    private static string _environmentName = "";

    /// <summary>Stays the same from one start of the game to the next.</summary>
    public static string EnvironmentName
    {
        get
        {
            var source = ServiceLocator.Find<ClientInfoService>()!;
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
