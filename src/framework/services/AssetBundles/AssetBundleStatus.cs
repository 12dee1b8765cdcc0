namespace Korvat.Assets;

/// <summary>The release status of an asset bundle.</summary>
public enum AssetBundleStatus
{
    Inactive = 1,
    ActiveForTest = 2,
    ActiveForLive = 3,
}
