/*
 * Shows the player profile and both collections for a beginner, for a top player, and with no
 * icons or name tags owned. Run writes the wanted values straight into the shared player object,
 * opens the screens, and finally puts the statistics back and reloads the player. ShowCollections
 * leaves the name tags open, and the steps after it continue from there.
 */
using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Automation.Tours;

/// <summary>
/// The profile of a new and of a top player, and both collections. The client's data is changed for it, and restored afterwards.
/// </summary>
internal sealed class ProfileTour : ScreenTour
{
    protected override async Task Run()
    {
        var me = GameState.Me;
        var balance = ServiceLocator.Get<BalanceService>();
        var xp = me.Inventory.GetItem(balance.GetXPId)!;
        // Kept by hand because the object is replaced twice below. The XP and item amounts are not
        // kept, as reloading the player brings them back.
        var stats = me.PlayerStats;

        (me.PlayerStats, xp.Amount) = (new(), balance.XPSystem.SortedData[1].XP / 3);
        // The XP set above is a third of the second row's, using 100 if that row asks for 300, so
        // the level bar is partly filled.
        await Tap("ButtonPlayerProfile");
        await Show<GUIPlayerProfile>("new-player", ShortSettleSeconds);
        await ShowCollections("owned");

        (me.PlayerStats, xp.Amount) = (TopStats(balance), balance.XPSystem.GetLast()!.XP);
        await Tap("ProfileClicked");
        await Show<GUIPlayerProfile>("top-level", ShortSettleSeconds);

        // Icons and name tags missing from the inventory are skipped by the null-conditional
        // assignment; the others drop to 0.
        foreach (var item in balance.Currencies.Rows.Values.Where(item => item.IsPlayerIcon() || item.IsPlayerNameTag()))
            me.Inventory.GetItem(item.ID)?.Amount = 0;
        await ShowCollections("none-owned");
        await Tap("OnSelect");
        await Show<GUITooltip>("name-tag", ShortSettleSeconds);
        Host.Input.Press(KeyCode.Escape);
        await Closed<GUITooltip>();

        me.PlayerStats = stats;
        await GameActions.ReloadPlayer();
        await Gui.MainNavigator.OnAgency(this);
    }

    /// <summary>
    /// Each dictionary has a single entry, so the most used skin, vehicle and pigeon are certain.
    /// </summary>
    private static PlayerStats TopStats(BalanceService balance) =>
        new()
        {
            MaxDistance = 128_450,
            MaxRunLength = 3599,
            MaxScore = 2_345_678,
            MaxLeagueID = balance.EndlessLeague.GetLast()!.ID,
            CharacterSkinUseCount = { [(uint)CharacterSkinType.Yarla2] = 12 },
            VehicleTimes = { [balance.GetVehicleIDByCharacterSkinID((uint)CharacterSkinType.Dravel1)] = 40 },
            PigeonTimes = { [balance.Pigeons.Rows.Keys.First()] = 30 },
        };

    private async Task ShowCollections(string state)
    {
        await Tap("ButtonIcons");
        await Show<GUICollectionIcon>(state, ShortSettleSeconds);
        await Tap("ButtonNametags");
        await Show<GUICollectionNametag>(state, ShortSettleSeconds);
    }
}
