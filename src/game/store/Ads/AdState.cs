namespace Talvo.Ads;

/// <summary>The outcome of a request to show an ad.</summary>
public enum AdState
{
    /// <summary>A rewarded video was closed before its end.</summary>
    Started = 1,
    Failed = 8,
    NoAdsAvailable = 16,
    AdNetworkUnavailable = 32,
    Canceled = 64,
    Success = 128,
    OfferwallCreditsReceived = 512,
    AdsDisabledForTutorial = 1024,
}
