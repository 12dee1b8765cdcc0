using Korvat.Core;
using Talvo.GUI;

namespace Talvo.Events;

/// <summary>What screens ask for, and which part of the run's display shows.</summary>
public sealed class GUIEvents : EventGroup
{
    /// <summary>A run is being started from the menus.</summary>
    public readonly Dispatch GameModeStarted = new();
    public readonly DispatchAsync<BonusRewardGameResult> GetBonusRewardClicked = new();

    /// <summary>The name of the place where an ad may be shown now.</summary>
    public readonly DispatchAsync<string> ShowInterstitialAd = new();
    public readonly DispatchAsync<RewardAnimController> RewardAnimVideoClicked = new();

    /// <summary>An occasion to ask for a rating; whether the player is asked is up to the listener.</summary>
    public readonly DispatchAsync<RateMeSwitch> ShowRateMe = new();
    public readonly Dispatch<bool> CarModeGUIVisibilityChanged = new();
    public readonly Dispatch<bool> RunModeGUIVisibilityChanged = new();
    public readonly Dispatch<bool> FlyModeGUIVisibilityChanged = new();
}
