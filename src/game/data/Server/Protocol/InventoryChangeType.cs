/*
 * Numbers the reasons for which a player's inventory can change, covering both gains such as
 * rewards and uses such as UseItem.
 */
namespace Talvo.Definitions;

/// <summary>The reason for an inventory change.</summary>
public enum InventoryChangeType
{
    /// <summary>
    /// Being 0, this is also what a field of this type holds until it is set.
    /// </summary>
    FirstLevelReward = 0,
    LevelReward = 1,
    UseItem = 2,
    MessageAttachment = 3,
    DeeplinkAttachment = 4,
    DailyTaskReward = 5,
    LevelUpReward = 6,
    BaseInventory = 7,
    EndlessReward = 8,
    ResetEnergy = 9,
    UseEpisodeEnergy = 10,
    ClaimEpisodeReward = 11,
    ClaimAchivementReward = 12,
    BuySpecialOffer = 13,
    Prices = 14,
    RewardItems = 15,
    PurchaseReward = 16,
    DailyDealPurchase = 17,
    CollectedBoxContent = 18,
    XpReBalancing = 19,
    DailyLoginReward = 20,
    BonusReward = 21,
    DropChance = 22,
}
