/*
 * Buys revives, bundles, boxes and special offers from the server and checks both the balance
 * after a purchase and the error code of a refusal. Each kind of item has its own endpoint, and
 * several tests send a row to the wrong one to see it refused. Buy builds the request bodies, and
 * Offers asks which special offers the player can see. Tests of offers move the Clock, since an
 * offer depends on the time as well as on the player's progress.
 */
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Server.Tests;

public class BuyingTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;
    private const uint Material = (uint)CurrencyType.Material11Currency;

    [Fact]
    public async Task A_revive_costs_one_of_its_prices()
    {
        var diamonds = await Player.Send("inventory/buy_and_use_item", Buy("26.1.1.1"));
        // Two revives at the second price cost 600 of the 1000 coins and leave 400.
        var coins = await Player.Send("inventory/buy_and_use_item", Buy("26.1.1.1", price: 1, amount: 2));

        Assert.Equal(90, diamonds.AmountOf(Diamonds));
        Assert.Equal(400, coins.AmountOf(Coins));
        // The same order would cost 600 again, but only 400 coins are left.
        await AssertRefused(TalvoServerErrorCode.NotEnoughMoney, "inventory/buy_and_use_item", Buy("26.1.1.1", price: 1, amount: 2));
    }

    [Fact]
    public async Task Bundles_and_boxes_are_opened_at_once()
    {
        var bundles = await Player.Send("inventory/buy_item", Buy("16.1.1.1", amount: 2));
        Assert.Equal(60, bundles.AmountOf(Diamonds));
        // Gained is the difference between the new and the old amount booked as a reward: 1400
        // coins for two bundles, so their content came with the purchase itself.
        Assert.Equal(1400, bundles.Gained(InventoryChangeType.RewardItems, Coins));

        Assert.Equal(50, (await Player.Send("inventory/buy_item", Buy("32.2.3.1"))).Gained(InventoryChangeType.RewardItems, Coins));
        await AssertRefused(TalvoServerErrorCode.NotEnoughAmount, "inventory/buy_item", Buy("32.2.3.1", price: 1));
    }

    /// <summary>
    /// The values are row, price index, amount and expected error. Amounts below 1 and a price
    /// index that the row does not offer are parameter errors, as is the last row, a bundle sent to
    /// the endpoint for revives.
    /// </summary>
    [Theory]
    [InlineData("26.1.1.1", 0, -5, TalvoServerErrorCode.ParameterError)]
    [InlineData("26.1.1.1", 0, 0, TalvoServerErrorCode.ParameterError)]
    [InlineData("26.1.1.1", 2, 1, TalvoServerErrorCode.ParameterError)]
    [InlineData("26.1.1.2", 1, 1, TalvoServerErrorCode.ParameterError)]
    [InlineData("26.1.1.2", 0, 1, TalvoServerErrorCode.InvalidReceipt)]
    [InlineData("26.1.1.3", 0, 1, TalvoServerErrorCode.ConditionsNotFullfilled)]
    [InlineData("26.1.1.4", 0, 1, TalvoServerErrorCode.ParameterError)]
    [InlineData("16.1.1.1", 0, 1, TalvoServerErrorCode.ParameterError)]
    public async Task No_revive_is_sold_for_less_than_its_price(string revive, int price, int amount, TalvoServerErrorCode reason) =>
        await AssertRefused(reason, "inventory/buy_and_use_item", Buy(revive, price, amount));

    [Theory]
    [InlineData("16.2.1.1", TalvoServerErrorCode.InvalidReceipt)]
    [InlineData("16.7.1.1", TalvoServerErrorCode.ParameterError)]
    [InlineData("16.5.1.1", TalvoServerErrorCode.ParameterError)]
    [InlineData("19.2.1.1", TalvoServerErrorCode.ParameterError)]
    [InlineData("3.2.1.1", TalvoServerErrorCode.ParameterError)]
    [InlineData("12.1.1.2", TalvoServerErrorCode.ParameterError)]
    public async Task The_shop_sells_only_what_is_meant_for_it(string row, TalvoServerErrorCode reason) =>
        await AssertRefused(reason, "inventory/buy_item", Buy(row));

    [Fact]
    public async Task An_offer_begins_with_its_conditions_and_ends_with_its_time_or_its_last_purchase()
    {
        await AssertRefused(TalvoServerErrorCode.SpecialOfferNotAvailable, "inventory/buy_special_offer", Buy("16.5.1.1"));
        await Player.Send("inventory/buy_character", Buy("19.2.1.1"));
        // Rank 1 is not enough; the offer appears with rank 2.
        Assert.DoesNotContain(Id("16.5.1.1"), await Offers());
        await Player.Send("inventory/buy_character", Buy("19.2.1.2"));
        Assert.Contains(Id("16.5.1.1"), await Offers());

        var bought = await Player.Send("inventory/buy_special_offer", Buy("16.5.1.1"));
        Assert.Equal((30, 90), (bought.Gained(InventoryChangeType.RewardItems, Material), bought.AmountOf(Diamonds)));
        // The offer lasts 48 hours, and one tick before its end it can still be bought. This
        // second purchase is also the last one allowed, so the offer leaves the list.
        Clock.Now += TimeSpan.FromHours(48) - TimeSpan.FromTicks(1);
        await Player.Send("inventory/buy_special_offer", Buy("16.5.1.1"));
        Assert.DoesNotContain(Id("16.5.1.1"), await Offers());
        await AssertRefused(TalvoServerErrorCode.SpecialOfferLimitReached, "inventory/buy_special_offer", Buy("16.5.1.1"));
        // Now exactly 48 hours have passed, which is already too late. The error changes from the
        // reached limit to an offer that is not available.
        Clock.Now += TimeSpan.FromTicks(1);
        await AssertRefused(TalvoServerErrorCode.SpecialOfferNotAvailable, "inventory/buy_special_offer", Buy("16.5.1.1"));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public async Task Some_offers_are_for_players_of_a_certain_age(int days, bool isOffered)
    {
        // The player exists before the clock moves, so days is the player's age: the offer is
        // there at 2 and 3 days, but not at 1 or 4.
        Clock.Now += TimeSpan.FromDays(days);

        Assert.Equal(isOffered, (await Offers()).Contains(Id("16.5.1.2")));
    }

    /// <summary>
    /// Sends a request at each call, so the result reflects the clock and the purchases up to that
    /// moment.
    /// </summary>
    private async Task<IEnumerable<uint>> Offers() =>
        (await Player.Send("special_offers/update"))["spoff"].AsArray().Select(offer => (uint)offer["bId"]);

    private static JObject Buy(string row, int price = 0, int amount = 1) => RequestBodies.Buy(Id(row), price, amount);
}
