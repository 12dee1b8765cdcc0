/*
 * Keeps one cached settings asset, separate from the AssetDataBase catalogs, and looks up road
 * types by environment. Lookups load it on demand, and Clear releases it.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>The road types of each environment.</summary>
public class RoadTypeSettings : DataAsset
{
    internal const string Path = "db/roadTypeSettings";
    private static RoadTypeSettings? _instance;

    [Authored]
    internal EnvironmentRoadTypeData[] _environmentData = [];

    public static RoadTypeData[]? GetSubEnvironmentSettings(GameEnvironmentType environment)
    {
        LoadInstance();
        // Null means that the environment has no entry; a missing asset throws in LoadInstance
        // instead.
        return Array.Find(_instance!._environmentData, data => data.environment == environment)?.roadTypes;
    }

    public static void LoadInstance()
    {
        // Exists also rejects a cached asset that has since been destroyed, which a plain null
        // test could miss.
        if (!_instance.Exists())
            _instance = PackedResources.Load<RoadTypeSettings>(Path) ?? throw new InvalidDataException($"'{Path}' is missing.");
    }

    /// <summary>Unloads the settings; the next lookup reloads them.</summary>
    public static void Clear()
    {
        if (_instance.Exists())
            PackedResources.Unload(_instance);
        _instance = null;
    }
}
