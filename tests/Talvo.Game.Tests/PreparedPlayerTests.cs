/*
 * Loads the prepared veteran, plays on in the campaign in French, and checks the loaded inventory,
 * the translated currency name and the level of the result.
 */
using Korvat.Localization;
using Talvo.Balance;

namespace Talvo.Game.Tests;

public sealed class PreparedPlayerTests() : GameTest(PreparedPlayer.Veteran)
{
    [Fact]
    public void The_client_loads_a_veteran_and_continues_late_in_the_campaign()
    {
        WaitUntilReady();
        Finish(GameActions.SetLanguage("fr"));
        PlayCampaign();

        var balance = ServiceLocator.Get<BalanceService>();
        // A level index below zero marks a locked agent; the veteran must lack exactly one.
        var locked = balance.CharacterSkins.Rows.Keys.Where(id => GameState.Me.Inventory.GetCharaterSkin(id)!.CurrentLevelIndex < 0);
        Assert.Single(locked);
        Assert.True(GameState.Me.Inventory.GetSoftCurrency() > 1_000_000);
        Assert.Equal("Pièces", ServiceLocator.Get<LocalizationService>().GetLocalizationName((uint)CurrencyType.SoftCurrency));
        WaitForResult();
        Assert.InRange(GameState.ResultLevel!.Value, 15, 24);
    }
}
