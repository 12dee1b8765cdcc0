/*
 * Lists the bundles packed with the application and turns the entries into AssetBundleData for the
 * resource manager. File names are derived from the bundle name and platform.
 */
using Korvat.Assets;
using Korvat.Core;
using Korvat.ResourceManagement;
using Stage;

namespace Talvo.Data;

/// <summary>An asset bundle that ships with the application.</summary>
[Authored]
public class LocalAssetBundleData : IData
{
    public string Name = "";
    public int Version;
    public AssetBundleStatus Status;
    public string ClientBuildNumber = "";

    /// <summary>True if the bundle is loaded before the first sound plays.</summary>
    public bool OnStart;

    public string FilePath => $"{Folders.Packed}/{FileNameOf(Name)}";

    /// <summary>
    /// The name "sounds" gives a file that starts with "sounds_", continues with the platform and
    /// ends in ".bundle"; packed files must follow this pattern.
    /// </summary>
    public static string FileNameOf(string bundle) => $"{bundle}_{GetPlarform()}.bundle";

    public static Platform GetPlarform() => Platform.Android;

    /// <summary>
    /// Builds a new array on each call. The true and false results never overlap and together cover
    /// the catalog.
    /// </summary>
    public static AssetBundleData[] GetData(bool onStart) =>
        [
            .. AssetDataBase
                .All<LocalAssetBundleData>(DataBaseType.LocalAssetBundles)
                .Where(data => data.OnStart == onStart)
                .Select(data => new AssetBundleData(data.Name, data.FilePath, data.Version, data.Status, data.ClientBuildNumber)),
        ];
}

public class LocalAssetBundleDataBase : DataBase<LocalAssetBundleData>;
