namespace Korvat.ResourceManagement;

/// <summary>Under which keys a bundle's entry has its values.</summary>
public sealed class AssetBundleParseKeys
{
    public string Name = "name";
    public string FilePath = "filepath";
    public string Version = "version";
    public string Status = "status";
    public string ClientBuildNumber = "clientBuildNumber";

    public static AssetBundleParseKeys GetDefault() => new();
}
