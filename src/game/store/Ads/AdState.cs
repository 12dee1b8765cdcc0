namespace Talvo.Ads;

/// <summary>How far the showing of an ad has come.</summary>
[Flags]
public enum AdState
{
    Started = 1,
    Failed = 8,
    NoAdsAvailable = 16,
    AdNetworkUnavailable = 32,
    Canceled = 64,
    Success = 128,
    OfferwallCreditsReceived = 512,
    AdsDisabledForTutorial = 1024,
}
