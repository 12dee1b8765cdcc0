namespace Korvat.ResourceManagement;

/// <summary>Loads like any sub-asset; only the parser differs.</summary>
public sealed class PrefabSubAssetLoader : SubAssetLoader;
