namespace Korvat.ResourceManagement;

/// <summary>The JSON keys of a bundle list entry.</summary>
public sealed class AssetBundleParseKeys
{
    public string Name { get; set; } = "name";
    public string FilePath { get; set; } = "filepath";
    public string Version { get; set; } = "version";
    public string Status { get; set; } = "status";
    public string ClientBuildNumber { get; set; } = "clientBuildNumber";

    public static AssetBundleParseKeys GetDefault() => new();
}
