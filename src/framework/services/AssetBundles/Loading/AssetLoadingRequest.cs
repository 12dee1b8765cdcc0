namespace Korvat.ResourceManagement;

/// <summary>Names an asset of a bundle, or a part of it.</summary>
public sealed record AssetLoadingRequest(string AssetName, string AssetBundleName, string? SubAssetName);
