/*
 * Picks one asset out of a loaded set by type and exact name, giving null when none matches. Both
 * Parse overloads end in FindAsset.
 */
using Stage;

namespace Korvat.ResourceManagement;

public sealed class SubAssetParser : IAssetParser
{
    public T? Parse<T>(AssetRequest request, string? subAssetName)
        where T : StageObject => FindAsset<T>(request.AllAssets, subAssetName);

    public T? Parse<T>(object? loaded, string? subAssetName)
        where T : StageObject => FindAsset<T>((IEnumerable<StageObject>)loaded!, subAssetName);

    /// <summary>
    /// Filtering by type first keeps an asset of another type with the same name from hiding the
    /// wanted one.
    /// </summary>
    private static T? FindAsset<T>(IEnumerable<StageObject> assets, string? subAssetName)
        where T : StageObject => assets.OfType<T>().FirstOrDefault(asset => asset.Name == subAssetName && asset.Exists());
}
