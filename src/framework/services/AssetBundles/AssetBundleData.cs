using Korvat.Assets;
using Korvat.Json;
using Stage;

namespace Korvat.ResourceManagement;

/// <summary>One asset bundle: where it comes from, and which version is wanted.</summary>
/// <param name="filePath">An address with "://", or the path of a file that came with the program.</param>
public sealed class AssetBundleData(string name, string filePath, int version, AssetBundleStatus status, string? clientBuildNumber)
{
    private Hash128? _versionHash;

    public AssetBundleData(JValue data, AssetBundleParseKeys? keys = null)
        : this(data, keys ?? AssetBundleParseKeys.GetDefault(), filePath => filePath) { }

    internal AssetBundleData(JValue data, AssetBundleParseKeys keys, Func<string, string> locate)
        : this(
            data[keys.Name].AsString(),
            locate(data[keys.FilePath].AsString()),
            data[keys.Version].AsInt(0),
            (AssetBundleStatus)data[keys.Status].AsInt(0),
            data[keys.ClientBuildNumber].AsString()
        ) { }

    public string Name { get; } = name;

    public string FilePath { get; } = filePath;

    public int Version { get; } = version;

    public AssetBundleStatus Status { get; } = status;

    public string? ClientBuildNumber { get; } = clientBuildNumber;

    /// <summary>Another one means another file.</summary>
    public Hash128 VersionHash => _versionHash ??= Hash128.Of($"{Name}{ClientBuildNumber}{Version}");
}
