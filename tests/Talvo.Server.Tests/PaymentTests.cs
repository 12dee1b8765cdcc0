/*
 * Follows payments from the receipt to the product. A receipt goes to purchase/update, and the
 * product then comes either through inventory/buy_item with the payment's ID or by mail. The mail
 * is sent when the progress is requested, so a request for it between the two steps changes the
 * outcome. Receipt and Buy use the same transaction, which ties them together.
 */
using static Talvo.Definitions.TalvoServerErrorCode;

namespace Talvo.Server.Tests;

public class PaymentTests : ServerTest
{
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;
    private const string BuyItem = "inventory/buy_item";
    private const string Update = "purchase/update";

    [Fact]
    public async Task A_payment_buys_its_own_product_once()
    {
        var payment = await Player.Send(Update, Receipt());
        // Sending a receipt again gives the same answer, with the same ID, and no second payment.
        Assert.Equal(payment.ToJson(), (await Player.Send(Update, Receipt())).ToJson());

        // A different product, a different ID and a different amount are refused in turn. None of
        // them uses up the payment, since the right request still succeeds afterwards.
        await AssertRefusedBuy(InvalidReceipt, Buy(BundleType.HardCurrencyPack6, payment));
        await AssertRefusedBuy(InvalidReceipt, Buy(BundleType.HardCurrencyPack1, payment).With("id", "\"7\""));
        await AssertRefusedBuy(ParameterError, Buy(BundleType.HardCurrencyPack1, payment).With("am", "2"));
        var bought = await Player.Send(BuyItem, Buy(BundleType.HardCurrencyPack1, payment));

        Assert.Equal(80, bought.Gained(InventoryChangeType.RewardItems, Diamonds));
        // The payment is used up by now, so the request for the progress in AssertRefused has
        // nothing left to mail.
        await AssertRefused(PurchaseAlreadyCompleted, BuyItem, Buy(BundleType.HardCurrencyPack1, payment));
        await AssertRefused(PurchaseAlreadyCompleted, Update, Receipt().With("resume", "true"));

        // AssertRefused requests the progress, which would mail the payment.
        async Task AssertRefusedBuy(TalvoServerErrorCode code, JObject body) => Assert.Equal(code, await Player.SendRefused(BuyItem, body));
    }

    [Fact]
    public async Task Another_players_payment_buys_nothing()
    {
        var payment = await Player.Send(Update, Receipt());
        // The client now plays as a new player, while the payment belongs to the one before.
        await Player.Register();

        await AssertRefused(InvalidReceipt, BuyItem, Buy(BundleType.HardCurrencyPack1, payment));
    }

    /// <summary>
    /// The values are JSON, hence the inner quotes. Each case spoils one field of a receipt that is
    /// otherwise accepted.
    /// </summary>
    [Theory]
    [InlineData("sku", "\"talvo.unknown\"")]
    [InlineData("sku", "\"\"")]
    [InlineData("trid", "\"\"")]
    public Task A_receipt_needs_a_known_product_and_a_transaction(string field, string value) =>
        AssertRefused(InvalidReceipt, Update, Receipt().With(field, value));

    [Fact]
    public async Task A_cancelled_payment_is_not_accepted()
    {
        // The state is 3 here, where Receipt has 2. The answer then lacks "v", and nothing is
        // added to the purchases.
        Assert.False((await Player.Send(Update, Receipt().With("s", "3"))).ContainsKey("v"));

        Assert.Equal(0, (int)(await Progress())["purchase_amount"]);
    }

    [Fact]
    public async Task A_paid_offer_counts_as_bought_before_its_delivery_by_mail()
    {
        // This requests the progress, which does no harm before the payment.
        Assert.Contains((uint)BundleType.WelcomeOffer, await Offers());
        await Player.Send(Update, Receipt("talvo.offer.welcome"));

        // Offers would request the progress and so mail the product; this request shows the offers
        // while the delivery is still due.
        Assert.DoesNotContain((uint)BundleType.WelcomeOffer, BundlesOf(await Player.Send("special_offers/update")));
        Assert.Equal(200, (await ClaimLateDelivery()).Gained(InventoryChangeType.MessageAttachment, (uint)CurrencyType.HardCurrency));
    }

    [Fact]
    public async Task Freedom_from_ads_is_not_offered_but_a_payment_for_it_still_counts()
    {
        Assert.DoesNotContain((uint)BundleType.RemoveAdsBundle, await Offers());

        await Player.Send(Update, Receipt("talvo.noads"));

        // The payment is honoured although its product is not among the offers.
        Assert.True((await ClaimLateDelivery())["pre"]);
    }

    private async Task<IEnumerable<uint>> Offers() => BundlesOf(await Progress());

    private static IEnumerable<uint> BundlesOf(JObject response) => response["spoff"].AsArray().Select(offer => (uint)offer["bId"]);

    /// <summary>
    /// Needs a payment that has not been used to buy. The progress request mails it, and the new
    /// message is the last in the list; the title tells it from the other messages.
    /// </summary>
    private async Task<JObject> ClaimLateDelivery()
    {
        await Progress();
        var message = (await Player.Send("messages/get"))["messages"].AsArray()[^1];
        Assert.Equal("Late delivery", message["title"].AsString());
        return await Player.Send("messages/claim_attachments", new() { ["messageID"] = message["id"] });
    }

    /// <summary>
    /// The transaction is fixed, so two calls with the same product describe the same payment.
    /// </summary>
    private static JObject Receipt(string sku = "talvo.diamonds.1") =>
        new()
        {
            ["s"] = 2,
            ["sku"] = sku,
            ["trid"] = "first",
        };

    private static JObject Buy(BundleType bundle, JObject payment) =>
        new(RequestBodies.Buy((uint)bundle), deepCopy: false) { ["id"] = $"{(long)payment["id"]}", ["trid"] = "first" };
}
