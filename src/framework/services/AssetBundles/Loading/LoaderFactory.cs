namespace Korvat.ResourceManagement;

public static class LoaderFactory
{
    public static IAssetLoader CreateLoader(LoadingType type) =>
        type switch
        {
            LoadingType.Prefab => new PrefabLoader(),
            LoadingType.PrefabSubAsset => new PrefabSubAssetLoader(),
            LoadingType.Asset => new AssetLoader(),
            LoadingType.SubAsset => new SubAssetLoader(),
            _ => throw new ArgumentException("Loading type not supported"),
        };
}
