/*
 * Numbers the groups of settings as they stand in the second-highest byte of an id, which
 * BalanceUtils.GetSubKind extracts, so a value must fit in 0 to 255.
 */
namespace Talvo.Definitions;

/// <summary>The sub-kind of a setting.</summary>
public enum GeneralSubKind
{
    Server = 1,
    GameLogic = 2,
    Settings = 3,
    Deeplink = 4,
    BaseInventory = 5,
    DropChance = 6,
    DailyDeal = 7,
    RateMe = 8,
    Score = 9,
    AdNetwork = 10,
    Other = 11,
    LocalNotification = 12,
    CharacterClass = 13,
}
