/*
 * Lists the asset bundles: three fixed ones and one for each defined environment, so a new
 * environment brings its bundle along.
 */
using Korvat.Assets;
using Talvo.Content.Environments;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class LocalAssetBundleCatalog : Catalog<LocalAssetBundleDataBase, LocalAssetBundleData>
{
    protected override LocalAssetBundleData[] Entries =>
        [
            Bundle("start", onStart: true),
            Bundle("common"),
            Bundle("gui"),
            .. EnvironmentDefinition.All.Select(environment => Bundle(environment.Bundle)),
        ];

    /// <summary>
    /// Only "start" sets onStart; the name has to match the one used when content is bundled.
    /// </summary>
    private static LocalAssetBundleData Bundle(string name, bool onStart = false) =>
        new()
        {
            Name = name,
            Version = 1,
            Status = AssetBundleStatus.ActiveForLive,
            OnStart = onStart,
        };
}
