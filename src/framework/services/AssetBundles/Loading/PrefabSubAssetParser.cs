/*
 * Picks the first existing SceneObject with the wanted name from a set of loaded sub-assets and
 * returns its T. Both Parse overloads end in FindAsset, which gives null when no template matches.
 */
using Stage;

namespace Korvat.ResourceManagement;

public sealed class PrefabSubAssetParser : IAssetParser
{
    public T? Parse<T>(AssetRequest request, string? subAssetName)
        where T : StageObject => FindAsset<T>(request.AllAssets, subAssetName);

    /// <summary>
    /// Null passes the cast, but OfType then throws; an object of another type fails at the cast.
    /// </summary>
    public T? Parse<T>(object? loaded, string? subAssetName)
        where T : StageObject => FindAsset<T>((IEnumerable<StageObject>)loaded!, subAssetName);

    /// <summary>Checks only the first template with that name.</summary>
    private static T? FindAsset<T>(IEnumerable<StageObject> assets, string? subAssetName)
        where T : StageObject =>
        assets.OfType<SceneObject>().FirstOrDefault(template => template.Name == subAssetName && template.Exists())?.Get<T>();
}
