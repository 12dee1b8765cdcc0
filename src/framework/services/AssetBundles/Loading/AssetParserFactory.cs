namespace Korvat.ResourceManagement;

public static class AssetParserFactory
{
    public static IAssetParser CreateParser(LoadingType type) =>
        type switch
        {
            LoadingType.Prefab => new PrefabParser(),
            LoadingType.PrefabSubAsset => new PrefabSubAssetParser(),
            LoadingType.Asset => new AssetParser(),
            LoadingType.SubAsset => new SubAssetParser(),
            _ => throw new ArgumentException("Loading type not supported"),
        };
}
