using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;

namespace Talvo.GUI;

/// <summary>
/// Fills the two item cards of a level, in the level list and in the briefing. A card's component is hidden if it has no item.
/// </summary>
internal static class LevelRewardCards
{
    public static void SetFirstReward(DataField component, DataField slot, LevelData level, LevelDifficulty difficulty, bool showsAmount)
    {
        var (item, amount) = GmBase.GetFirstReward(level, difficulty);
        Set(component, slot, amount > 0 ? item : 0, showsAmount ? amount : 0);
    }

    /// <summary>A level that drops nothing on normal difficulty drops nothing on hard either.</summary>
    public static void SetDropChance(DataField component, DataField slot, LevelData level, LevelDifficulty difficulty)
    {
        var item = difficulty == LevelDifficulty.Normal ? level.DropChanceReference : level.DropChanceHardReference;
        Set(component, slot, level.DropChanceReference != 0 ? item : 0, amount: 0);
    }

    private static void Set(DataField component, DataField slot, uint itemId, int amount)
    {
        var item = itemId == 0 ? null : ServiceLocator.Get<BalanceService>().GetBalanceData(itemId);
        component.SetVisible(item != null);
        if (item != null)
            slot.Set(new ItemDisplayModel(item, amount));
    }
}
