/*
 * Tests purchases with real money, from the health check through the store's receipt to the answer
 * of the server. MicroTransactionService buys from PlatformStore, which runs on a TestStore here,
 * and posts the receipt to the update address. The receipt stays in a PurchaseBackup on disk until
 * the answer is final, so that a paid purchase is not lost.
 */
using System.Net;
using Korvat.Definitions;
using Korvat.MicroTransaction;
using Talvo.Purchasing;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Store;

public sealed class PlatformStoreTests : StoreServiceTest
{
    private const string Update = "purchase/update";

    private readonly MicroTransactionService _transactions;

    public PlatformStoreTests()
    {
        Gui.Confirms = true;
        PlatformStore.Instance.Init(new TestStore());
        _transactions = Service<MicroTransactionService>();
        _transactions.Store = PlatformStore.Instance;
        // Gives the store time to start before a test buys something.
        Run(3);
    }

    /// <summary>
    /// A success, an unknown item, a refused receipt and a claimed one are final and remove the
    /// receipt. An answer without content or code 2003 keeps it. A rejection without a code is the
    /// only case that is posted again, up to five posts in all.
    /// </summary>
    [Theory]
    [InlineData(false, """{"v": 2, "id": 7}""", StoreResponse.Success, 1, false)]
    [InlineData(false, """{"v": "UnknownItem"}""", StoreResponse.UnknownItem, 1, false)]
    [InlineData(false, "{}", StoreResponse.Unknown, 1, true)]
    [InlineData(true, """{"errorcode": 8005}""", StoreResponse.InvalidReceipt, 1, false)]
    [InlineData(true, """{"errorcode": 8007}""", StoreResponse.AlreadyClaimed, 1, false)]
    [InlineData(true, """{"errorcode": 2003}""", StoreResponse.PurchasePending, 1, true)]
    [InlineData(true, "{}", StoreResponse.PurchasePending, 5, true)]
    public void A_receipt_is_saved_until_the_server_sends_a_final_response(
        bool isRejected,
        string json,
        StoreResponse result,
        int posts,
        bool isSaved
    )
    {
        Server.Responses[Update] = json;
        if (isRejected)
            Server.Rejected.Add(Update);

        Assert.Equal(result, Finish(_transactions.Purchase("talvo.diamonds.1", Id("16.2.1.1"))).Response);

        Assert.Equal(posts, Server.TakeRequests().Count(request => request.StartsWith(Update)));
        // A new PurchaseBackup reads the folder afresh, so this checks the disk and not the memory
        // of the service.
        Assert.Equal(isSaved, new PurchaseBackup(Folders.Data).GetSavedPurchases().Count == 1);
        Assert.Equal($"{result}", Events.Single(tracked => tracked.Name == "RealMoneyPurchaseEnded").Data["StoreResponse"].AsString());
    }

    /// <summary>
    /// The first row fails at the health check itself. The second passes it, but the store cannot
    /// sell the product. Neither sends a receipt.
    /// </summary>
    [Theory]
    [InlineData("talvo.diamonds.1", HttpStatusCode.BadGateway, StoreResponse.NoInternet)]
    [InlineData("talvo.unpriced", HttpStatusCode.OK, StoreResponse.ProductUnavailable)]
    public void A_purchase_that_cannot_start_charges_nothing(string sku, HttpStatusCode status, StoreResponse result)
    {
        Server.Status = status;

        Assert.Equal(result, Finish(_transactions.Purchase(sku, Id("16.2.1.1"))).Response);

        Assert.Equal(["health_check {}"], Server.TakeRequests());
    }

    [Fact]
    public void The_product_of_the_chosen_price_is_charged_and_named_in_the_buy_request()
    {
        // The bundle costs 5 diamonds or one talvo.diamonds.1, and the second price is chosen. The
        // id 7 of this answer must return in the buy request, which is the last one sent, and a
        // purchase_amount of 1 marks the first purchase.
        Server.Responses[Update] = """{"v": 2, "id": 7, "purchase_amount": 1}""";

        Assert.True(
            Finish(Service<InventoryService>().CheckAndBuy(Balance.Bundles.Get(Id("16.2.1.2")), 1, 1, needRewardPopup: false)).Success
        );

        Assert.Contains($"\"id\":\"7\",\"trid\":\"{_transactions.LastTransactionId}\"", Server.TakeRequests()[^1]);
        Assert.Equal(["RealMoneyPurchaseStarted", "RealMoneyPurchaseEnded"], Events.Select(tracked => tracked.Name));
        Assert.Equal("True", Events[^1].Data["IsFirstPurchase"].AsString());
    }
}
