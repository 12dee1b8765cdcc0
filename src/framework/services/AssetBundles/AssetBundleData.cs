using Korvat.Assets;
using Korvat.Json;
using Stage;

namespace Korvat.ResourceManagement;

/// <summary>The location and version of an asset bundle.</summary>
/// <param name="FilePath">A URL, or the path of a file shipped with the program.</param>
public sealed record AssetBundleData(string Name, string FilePath, int Version, AssetBundleStatus Status, string? ClientBuildNumber)
{
    public AssetBundleData(JValue data, AssetBundleParseKeys keys)
        : this(
            data[keys.Name].AsString(),
            data[keys.FilePath].AsString(),
            data[keys.Version].AsInt(0),
            (AssetBundleStatus)data[keys.Status].AsInt(0),
            data[keys.ClientBuildNumber].AsString()
        ) { }

    /// <summary>Identifies this version of the bundle in the cache.</summary>
    public Hash128 VersionHash => Hash128.Of($"{Name}{ClientBuildNumber}{Version}");
}
