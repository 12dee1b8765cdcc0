using Korvat.Assets;
using Korvat.Json;
using Stage;

namespace Korvat.ResourceManagement;

/// <summary>One asset bundle: where it comes from, and which version is wanted.</summary>
/// <param name="FilePath">An address with "://", or the path of a file that came with the program.</param>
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

    /// <summary>Another one means another file.</summary>
    public Hash128 VersionHash => Hash128.Of($"{Name}{ClientBuildNumber}{Version}");
}
