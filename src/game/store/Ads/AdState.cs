namespace Talvo.Ads;

/// <summary>The state of an ad presentation.</summary>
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
