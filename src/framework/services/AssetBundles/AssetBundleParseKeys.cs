namespace Korvat.ResourceManagement;

/// <summary>Under which keys a bundle's entry has its values.</summary>
public sealed class AssetBundleParseKeys
{
    public string Name { get; set; } = "name";
    public string FilePath { get; set; } = "filepath";
    public string Version { get; set; } = "version";
    public string Status { get; set; } = "status";
    public string ClientBuildNumber { get; set; } = "clientBuildNumber";

    public static AssetBundleParseKeys GetDefault() => new();
}
