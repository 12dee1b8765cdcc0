/*
 * Checks the asset references in the catalogs against the bundle files on disk. Run opens the
 * bundles that the LocalAssetBundles catalog lists, gathers references with ReferencesIn,
 * prefetches them, and throws a single exception for all that fail. The bundles must be written
 * and the catalogs filled before it runs.
 */
using System.Collections;
using Talvo.Data;

namespace Talvo.Content.Building;

/// <summary>Opens the packed bundles as the game does and loads every asset that the catalogs reference.</summary>
internal static class CatalogCheck
{
    /// <exception cref="InvalidDataException">Assets are missing; the message lists all of them.</exception>
    public static void Run()
    {
        var bundles = AssetDataBase
            .All<LocalAssetBundleData>(DataBaseType.LocalAssetBundles)
            .ToDictionary(bundle => bundle.Name, bundle => AssetBundle.Open(bundle.FilePath));
        // Stored as a list because it is walked twice. Entries count from 1 in messages, so index
        // 0 reads "entry 1".
        var references = (
            from catalog in Enumerable.Range(0, (int)DataBaseType.MAX)
            from entry in AssetDataBase.Instance.GetDatas((DataBaseType)catalog).Index()
            from asset in ReferencesIn(entry.Item)
            select (Location: $"{(DataBaseType)catalog}, entry {entry.Index + 1}", Asset: asset)
        ).ToList();
        foreach (var (_, asset) in references)
            BundleOf(asset)?.Prefetch(asset.Path!);
        var errors = string.Join(
            '\n',
            from reference in references
            where !Exists(reference.Asset)
            select $"{reference.Location}: no listed bundle has this asset. {reference.Asset}"
        );
        if (errors != "")
            throw new InvalidDataException(errors);

        AssetBundle? BundleOf(AssetData asset) => bundles.GetValueOrDefault(asset.AssetBundleName ?? "");

        // An unlisted bundle yields null, which is not true, so its assets count as missing.
        bool Exists(AssetData asset) => BundleOf(asset)?.LoadWithSubAssets(asset.Path!).Any(part => part.Name == asset.Name) == true;
    }

    /// <summary>
    /// The order of cases matters: strings and maps are also sequences, and only a map's values are
    /// searched. Stage objects other than data assets end the descent.
    /// </summary>
    private static IEnumerable<AssetData> ReferencesIn(object? value) =>
        value switch
        {
            AssetData asset => [asset],
            null or string => [],
            IDictionary map => ReferencesIn(map.Values),
            IEnumerable list => list.Cast<object>().SelectMany(ReferencesIn),
            StageObject and not DataAsset => [],
            _ => SerializedFields.Of(value.GetType()).SelectMany(field => ReferencesIn(field.GetValue(value))),
        };
}
