using Korvat.Core;
using Talvo.GUI;

namespace Talvo.Events;

/// <summary>Requests from screens, and visibility changes of the HUD.</summary>
public sealed class GUIEvents : EventGroup
{
    /// <summary>Raised when a run is started from the menus.</summary>
    public readonly Dispatch GameModeStarted = new();
    public readonly DispatchAsync<BonusRewardGameResult> GetBonusRewardClicked = new();

    /// <summary>Carries the ad placement at which an interstitial may be shown now.</summary>
    public readonly DispatchAsync<string> ShowInterstitialAd = new();
    public readonly DispatchAsync<RewardAnimController> RewardAnimVideoClicked = new();

    /// <summary>Raised at an opportunity to prompt for a rating; the listener decides whether to prompt.</summary>
    public readonly DispatchAsync<RateMeSwitch> ShowRateMe = new();
    public readonly Dispatch<bool> CarModeGUIVisibilityChanged = new();
    public readonly Dispatch<bool> RunModeGUIVisibilityChanged = new();
    public readonly Dispatch<bool> FlyModeGUIVisibilityChanged = new();
}
