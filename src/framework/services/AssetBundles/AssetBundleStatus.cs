namespace Korvat.Assets;

/// <summary>Who gets an asset bundle.</summary>
public enum AssetBundleStatus
{
    Inactive = 1,
    ActiveForTest = 2,
    ActiveForLive = 3,
}
