/*
 * Plays a timed screen for each video and reports the outcome only through the listener's
 * callbacks, as MediationAdNetwork expects. Init has to come before Show, which needs the
 * listener.
 */
using Korvat.Core;
using Korvat.Utils;
using Talvo.GUI;

namespace Talvo.Ads.Networks;

/// <summary>The desktop stand-in for a mediation SDK. Every video is a short placeholder screen, and there is no offerwall.</summary>
public sealed class PlaceholderVideoSdk : IMediationSdk
{
    private const int RewardedSeconds = 5;
    private const int InterstitialSeconds = 2;

    private IMediationListener _listener = null!;

    public string Name => "Placeholder";

    public void Init(IMediationListener listener, string userId, bool isChildDirected) => _listener = listener;

    public void LoadInterstitial() { }

    public bool IsReady(AdType adType) => adType is AdType.Rewarded or AdType.Interstitial;

    public bool IsCapped(AdType adType, string placement) => false;

    public void Show(AdType adType, string? placement)
    {
        if (IsReady(adType))
            TaskRunner.Run(Play(adType));
        else
            _listener.OnShowFailed(adType, MediationAdNetwork.NO_ADS_TO_SHOW, "The placeholder has only videos.");
    }

    public void SetConsent(bool consent) { }

    public void OnApplicationPause(bool pause) { }

    private async Task Play(AdType adType)
    {
        try
        {
            var gui = ServiceLocator.Get<GUIService>();
            // Only a rewarded screen that returns true reports an end, which MediationAdNetwork
            // turns into Success; false leaves the state at Started. The end has to come before
            // OnClosed, which completes the show.
            if (adType == AdType.Interstitial)
                await gui.ShowPlaceholderVideo(InterstitialSeconds, hasReward: false);
            else if (await gui.ShowPlaceholderVideo(RewardedSeconds, hasReward: true))
                _listener.OnRewardedVideoEnded();
        }
        finally
        {
            // Runs even if the screen throws; otherwise the pending show would never complete and
            // later ones would be refused.
            _listener.OnClosed(adType);
        }
    }
}
