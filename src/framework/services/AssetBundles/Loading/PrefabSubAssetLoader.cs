namespace Korvat.ResourceManagement;

/// <summary>Only the parser tells a part that is a template from any other.</summary>
public sealed class PrefabSubAssetLoader : SubAssetLoader;
