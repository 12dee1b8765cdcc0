/*
 * Plays the tutorials as a sequence of requests, with Finish reporting the completed flags between
 * the purchases. Send fails the test on a refusal, so a step needs no assertion to prove that it
 * succeeded. The order matters: the achievement, for example, is claimed after the run in the
 * endless event has lifted its score.
 */
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Server.Tests;

public class TutorialTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;

    /// <summary>Makes the purchases in the order of the tutorials, with a balance in which new players cannot afford them.</summary>
    [Fact]
    public async Task Whatever_a_tutorial_waits_for_succeeds()
    {
        Assert.Equal(Id("16.5.1.8"), (uint)(await Progress())["spoff"].AsArray().Single()["bId"]);
        var equipment = await Player.Send("inventory/buy_special_offer", RequestBodies.Buy(Id("16.5.1.8")));
        Assert.Equal(2000 + 3000 + 500, equipment.AmountOf(Coins));
        await Player.Send("inventory/buy_and_use_item", RequestBodies.Buy(Id("26.1.1.1"), price: 1, amount: 10));
        await Progress();

        // Each call sends only the newly finished flags, here 3 and next 4, never the sum so far.
        // By the end each bit from 1 to 2048 has been sent once.
        await Finish(1 | 2);
        await Player.Send("inventory/buy_character", RequestBodies.Buy(Id("19.3.1.1")));
        await Finish(4);
        await Player.Send("inventory/upgrade_item", RequestBodies.Buy(Id("2.3.3.1")));
        await Finish(8 | 16 | 32 | 64);
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(score: 1));
        await Finish(128);
        // One run with a score of 1 is enough for this claim, because the server lifts the
        // achievement by 500 during the tutorial, as the other test shows.
        await Player.Send("obj/claim_achievement", new() { ["id"] = Id("42.1.1.1") });
        await Finish(256);
        await Player.Send("inventory/buy_item", RequestBodies.Buy(Id("32.2.3.1"), price: 1));
        Assert.Equal(0, (await Progress()).AmountOf((uint)CurrencyType.TutorialBoxCurrency));
        await Finish(512);
        await Player.Send("inventory/buy_character", RequestBodies.Buy(Id("19.3.1.2")));
        await Finish(1024);
        await Player.Send("inventory/upgrade_item", RequestBodies.Buy(Id("2.3.3.2")));
        await Finish(2048);

        // After the tutorials the server no longer tops up the player's money.
        var rich = (await Progress()).AmountOf(Coins);
        Assert.Equal(rich, (await Progress()).AmountOf(Coins));
        Assert.True(rich < 500);
    }

    [Fact]
    public async Task The_tutorial_lifts_every_tier_of_its_achievement_by_the_same_amount()
    {
        var tiers = new[] { "42.1.1.1", "42.1.1.2" }.Select(Id).ToArray();
        var run = RequestBodies.SendScore(score: 1);
        run["ach"] = new JArray(tiers.Select(id => new JObject { ["id"] = id, ["score"] = 28 }));

        await Player.Send("endless_event/send_score", run);
        var progress = (await Player.Send("endless_event/send_score", run))["ach"]["tip"].AsArray();

        // Both runs report 28, yet the total is 528 and not 556, so the lift is not simply added
        // to the two reports.
        Assert.Equal([500 + 28, 500 + 28], tiers.Select(id => (int)progress.Single(entry => (uint)entry["id"] == id)["score"]));
    }

    private async Task Finish(int flags) =>
        await Player.Send("account/update_settings", RequestBodies.Set(AccountSettingsType.TutorialFlags, $"{flags}"));
}
