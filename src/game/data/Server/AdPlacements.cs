/*
 * Holds ad placement ids as constants. Their spelling follows no common pattern, as
 * "2ndContinueRun" and "doublefreedeal" show, so an id cannot be derived from the name of its
 * constant and must be kept letter for letter.
 */
namespace Talvo.Definitions;

/// <summary>Ad placement ids, as configured in the ad networks.</summary>
public static class AdPlacements
{
    public const string DEFAULT_PLACEMENT = "DefaultRewardedVideo";
    public const string SWITCH_TABS = "SwitchTabs";
    public const string ENERGY_REWARDED = "EnergyRewardedVideo";
    public const string POST_RUN = "PostRun";
    public const string REWARD_BONUS = "RewardBonusRV";
    public const string CONTINUE_RUN = "ContinueRun";
    public const string CONTINUE_RUN_2 = "2ndContinueRun";
    public const string DOUBLE_FREE_DEAL = "doublefreedeal";
    public const string TAPJOY_OFFERWALL = "talvo_offerwall";
    public const string TAPJOY_OFFERWALL_COPPA = "talvo_offerwall_coppa";
}
