/*
 * Joins the two sides of a mediation SDK: AdService calls Show and awaits one result, while the
 * SDK answers through listener callbacks. Show starts the ad inside PendingShow, the video
 * callbacks record progress in _adState, and OnClosed, OnOfferwallCredited or a failure completes
 * the show. Failures are reported to analytics here, because AdService leaves them out. UserId and
 * UserAge are read in Init, so they have to be set before it.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Logging;

namespace Talvo.Ads.Networks;

/// <summary>Shows rewarded videos, interstitials and the offerwall of a mediation SDK, and reports its failures to analytics.</summary>
public sealed class MediationAdNetwork(IMediationSdk sdk) : IAdNetwork, IMediationListener
{
    public const int NO_ADS_TO_SHOW = 509;
    public const int SERVER_RESPONSE_FAILED = 510;
    public const int NO_INTERNET = 520;
    public const int PACE_LIMIT_REACHED = 524;
    public const int DAILY_CAP_LIMIT_REACHED = 526;

    /// <summary>Younger players get child-directed ads.</summary>
    internal const int ChildAgeLimit = 13;

    private static readonly ILog Logger = LogSystem.GetLogger<MediationAdNetwork>();

    private readonly PendingShow _show = new();
    private AnalyticsService _analyticsService = null!;

    /// <summary>The placement of the last request, for failure reports.</summary>
    private string? _placement;

    /// <summary>The progress of the running rewarded video.</summary>
    private AdState _adState;

    public string UserId { get; set; } = "";
    /// <summary>
    /// The default of 13 is not below the limit, so an unset age gives no child-directed ads, while
    /// 12 does.
    /// </summary>
    public int UserAge { get; set; } = ChildAgeLimit;
    public string Name => sdk.Name;

    public void Init()
    {
        Logger.Info("MediationAdNetwork Initialize");
        // Fetched before the SDK starts, because a failed load calls back into Fail, which uses
        // it.
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        sdk.Init(this, UserId, isChildDirected: UserAge < ChildAgeLimit);
        sdk.LoadInterstitial();
    }

    public void Cache(AdType adType)
    {
        if (adType == AdType.Interstitial && !sdk.IsReady(adType))
            sdk.LoadInterstitial();
    }

    public bool IsAvailable(AdType adType, string? placement)
    {
        _placement = placement;
        return adType switch
        {
            AdType.Interstitial or AdType.Rewarded => sdk.IsReady(adType)
                && (string.IsNullOrEmpty(placement) || !sdk.IsCapped(adType, placement)),
            AdType.Offerwall => sdk.IsReady(adType),
            _ => false,
        };
    }

    public async Task<AdState> Show(AdType adType, string? placement)
    {
        // Allows one pending show, since the callbacks don't say which request they belong to. A
        // refused call leaves the running show's placement and progress alone.
        if (_show.IsPending || adType == AdType.Banner)
            return AdState.Failed;
        _placement = placement;
        // Set before the SDK starts, so that a video closed without an end or reward callback
        // returns Started and not the last show's result.
        _adState = AdState.Started;
        var state = await _show.Run(() => sdk.Show(adType, placement));
        Cache(adType);
        return state;
    }

    public void SetConsent(bool consent) => sdk.SetConsent(consent);

    public void OnFocusChange(bool pause) => sdk.OnApplicationPause(pause);

    public void OnRewardedVideoOpened()
    {
        Logger.Debug("RewardedVideoAdOpenedEvent");
        _adState = AdState.Started;
    }

    public void OnRewardedVideoEnded()
    {
        Logger.Debug("RewardedVideoAdEndedEvent()");
        _adState = AdState.Success;
    }

    public void OnRewardedVideoRewarded(string placement)
    {
        Logger.Debug("RewardedVideoAdRewardedEvent({0})", placement);
        _adState = AdState.Success;
    }

    public void OnOfferwallCredited() => _show.Complete(AdState.OfferwallCreditsReceived);

    public void OnClosed(AdType adType)
    {
        if (adType == AdType.Rewarded)
            Logger.Debug("RewardedVideoAdClosedEvent");
        // For a rewarded video the order of callbacks counts: opened, ended, closed gives Success,
        // while opened, closed gives Started. An end or reward reported after the close comes too
        // late for the result.
        _show.Complete(
            adType switch
            {
                AdType.Rewarded => _adState,
                AdType.Interstitial => AdState.Success,
                _ => AdState.Canceled,
            }
        );
    }

    public void OnShowFailed(AdType adType, int code, string description)
    {
        var format = adType switch
        {
            AdType.Rewarded => "RewardedVideoAdShowFailedEvent({0}), {1}",
            AdType.Interstitial => "InterstitialAdShowFailedEvent(({0}), {1}",
            _ => "OfferwallShowFailedEvent(({0}), {1}",
        };
        Logger.Error(format, code, description);
        Fail(adType, code);
    }

    public void OnInterstitialLoadFailed(int code, string description)
    {
        Logger.Error("InterstitialAdLoadFailedEvent(({0}), {1}", code, description);
        Fail(AdType.Interstitial, code);
    }

    /// <summary>The error code only affects the analytics report; the show always ends as failed.</summary>
    private void Fail(AdType adType, int code)
    {
        var isLimit = code is PACE_LIMIT_REACHED or DAILY_CAP_LIMIT_REACHED;
        // A limit on an interstitial isn't reported: code 524 gives no event there, but one with
        // NoAdsAvailable for a rewarded video. Code 520 gives Failed for both.
        if (adType != AdType.Interstitial || !isLimit)
        {
            var data = AdService.DescribeShow(
                isLimit || code == NO_ADS_TO_SHOW ? AdState.NoAdsAvailable : AdState.Failed,
                _placement,
                Name,
                adType
            );
            data["ErrorCode"] = $"{code}";
            _analyticsService.TrackEvent("AdShow", data);
        }
        // Does nothing when no show is pending, such as after a failed preload.
        _show.Complete(AdState.Failed);
    }
}
