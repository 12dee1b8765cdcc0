namespace Korvat.ResourceManagement;

/// <summary>Identifies an asset or sub-asset in a bundle.</summary>
public sealed record AssetLoadingRequest(string AssetName, string AssetBundleName, string? SubAssetName);
