/*
 * Builds the state of a new player in one pass: profile, base inventory, full energies, default
 * settings and a welcome letter. The items go through a ledger created here, which the optional
 * PlayerCreated callback receives last, when the player is otherwise complete.
 */
using Talvo.Server.Players;

namespace Talvo.Server.Rules;

/// <summary>Creates a player with the starting inventory and settings.</summary>
internal static class NewPlayer
{
    private const int WelcomeGift = 200;

    public static PlayerState Create(GameContext game, Guid guid, string name, int age)
    {
        var balance = game.Balance.Rows;
        var player = game.Players.Create(guid);
        player.Name = name;
        player.Age = age;
        player.Registered = player.LastLogin = game.Now;

        var ledger = new Ledger(player, balance, game.Now, game.Random);
        var firstAgent = balance.General[General.FirstCharacter].Reference;
        ledger.Give(InventoryChangeType.BaseInventory, balance.General[General.BaseInventoryBundle].Reference, 1);
        // Experience starts at an explicit zero, replacing whatever the bundle may have granted.
        player.Items[balance.GetXPId] = 0;
        // Without a stored refill time, the first refill fills each energy to its maximum.
        foreach (var energy in ledger.Energy.All)
            ledger.Energy.Refill(player, energy);

        player.Set(AccountSettingsType.SelectedCharacter, 0, $"{firstAgent}");
        player.Set(AccountSettingsType.TutorialFlags, 0, "0");
        player.Set(AccountSettingsType.SelectedNameTag, 0, $"{balance.General[General.FirstCharacterNametag].Reference}");
        player.Set(AccountSettingsType.SelectedIcon, 0, $"{balance.General[General.FirstCharacterIcon].Reference}");
        // The gift is sent as a letter instead of through the ledger, so it is not among the
        // ledger's recorded gains.
        player.Inbox.Send(game.Now, "Letter_Welcome", new() { [balance.GetSoftCurrencyId] = WelcomeGift });
        game.PlayerCreated?.Invoke(player, ledger, balance);
        return player;
    }
}
