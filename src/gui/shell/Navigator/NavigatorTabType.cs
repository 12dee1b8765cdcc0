/*
 * Identifies a tab for NavigatorHelper, where None means that no override is set.
 */
namespace Talvo.GUI;

public enum NavigatorTabType
{
    /// <summary>
    /// None is -1, so an unset value, which is 0, matches no member.
    /// </summary>
    None = -1,
    Settings = 1,
    News,
    Messages,
    PlayerProfile,
    InventoryAgents,
    Agency,
    Missions,
    Store,
    SoftCurrency,
    HardCurrency,
}
