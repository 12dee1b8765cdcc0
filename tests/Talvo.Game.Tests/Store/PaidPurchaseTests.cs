/*
 * Pays for packs with real money through the game client while requests, the server, the backup
 * file or the program itself fail. A purchase runs as a task from StartBuying, and the tests step
 * in while its message is shown: they stop the server, confirm the message or restart the game.
 * Disturbances go through Driver.Connection.ChooseOutcome, which is null when none is pending.
 * Many tests end in AssertDeliveredOnceAfterRestart, which compares wallet, payments and backup
 * file after a restart. Dispose then checks that only expected errors were logged.
 */
using Korvat.Definitions;
using Korvat.MicroTransaction;
using Talvo.Balance.Data;
using Talvo.GUI;
using Talvo.Purchasing;

namespace Talvo.Game.Tests.Store;

/// <summary>Each test pays for one pack of 80 diamonds, disturbs the delivery, and checks that it arrives exactly once.</summary>
public class PaidPurchaseTests : StoreTest
{
    private const string Receipt = "purchase/update";
    private const string Buy = "inventory/buy_item";

    /// <summary>Lost connections, and the rejection of a replayed receipt that was already delivered.</summary>
    private const string ExpectedErrors = "^(System.Net.Http.HttpRequestException|Null response|Network error. Status code: BadRequest)";

    private readonly int _expectedDiamonds = 80;

    /// <summary>
    /// The initializer has set 80 and the base constructor has run before this body, so a wallet
    /// that starts with 100 diamonds gives an expected 180. It must be read before a test buys
    /// anything.
    /// </summary>
    public PaidPurchaseTests() => _expectedDiamonds += Wallet()[Diamonds];

    private static SpecialOfferService Offers => ServiceLocator.Get<SpecialOfferService>();

    private string BackupFile => Path.Combine(Driver.DataFolder, "backup_data");

    [Theory]
    [InlineData(Receipt, false)]
    [InlineData(Receipt, true)]
    [InlineData(Buy, false)]
    [InlineData(Buy, true)]
    public void It_arrives_at_once_after_a_lost_request_or_response(string endpoint, bool reachesServer)
    {
        Lose(endpoint, reachesServer);

        Assert.True(Complete(StartPurchase()));

        // Null shows that the disturbance was used up. Without this check the test would also pass
        // if the endpoint had never been called.
        Assert.Null(Driver.Connection.ChooseOutcome);
        Assert.Equal(_expectedDiamonds, Wallet()[Diamonds]);
        AssertDeliveredOnceAfterRestart();
    }

    [Theory]
    [InlineData(Receipt, false)]
    [InlineData(Receipt, true)]
    [InlineData(Buy, false)]
    [InlineData(Buy, true)]
    public void It_survives_a_program_that_dies_during_a_request(string endpoint, bool reachesServer)
    {
        Lose(endpoint, reachesServer);
        // The task is dropped on purpose: the restart at the end has to come while the purchase
        // may still be unfinished.
        StartPurchase();
        WaitForMessage();
        ConfirmMessage();

        WaitFor(() => Driver.Connection.ChooseOutcome == null);

        Run(2);
        AssertDeliveredOnceAfterRestart();
    }

    [Fact]
    public void It_survives_a_server_that_stops_during_the_payment()
    {
        var purchase = PayWhileServerIsStopped();
        // The payment has to be on disk while the server is still down, or it would be lost if the
        // program ended now.
        Assert.Contains("\"analytics_data\"", File.ReadAllText(BackupFile));

        Driver.Server.Start();

        Assert.True(Complete(purchase));
        Assert.Equal(_expectedDiamonds, Wallet()[Diamonds]);
        AssertDeliveredOnceAfterRestart();
    }

    [Fact]
    public void It_stays_pending_in_the_store_if_neither_the_backup_nor_the_server_takes_it()
    {
        Run();
        // A directory that occupies the name of the temporary file keeps a file from being written
        // there, so the backup fails while the server is down too. It is deleted before the
        // restart, so that the backup works again when the payment is delivered.
        var blocker = Directory.CreateDirectory($"{BackupFile}.tmp");
        PayWhileServerIsStopped();
        blocker.Delete();

        // This error does not match ExpectedErrors, so it has to be taken here, before Dispose
        // checks the rest.
        Assert.Contains(TakeErrors(), error => error.StartsWith("The file of unconfirmed purchases cannot be accessed"));
        AssertDeliveredOnceAfterRestart();
    }

    [Theory]
    [InlineData(Receipt)]
    [InlineData(Buy)]
    public void It_is_announced_once_and_arrives_after_a_restart_if_the_server_refuses_it(string endpoint)
    {
        RefuseAndBuy(endpoint, Bundle(BundleType.HardCurrencyPack1));

        AssertDeliveredOnceAfterRestart();
    }

    [Theory]
    [InlineData(Receipt)]
    [InlineData("inventory/buy_special_offer")]
    public void An_offer_that_the_server_refuses_after_its_payment_is_no_longer_on_sale(string endpoint)
    {
        var offer = Bundle(BundleType.WelcomeOffer);
        // Makes sure the offer is on sale at first; otherwise the null check at the end would
        // prove nothing.
        Assert.NotNull(Offers.GetInfo(offer.ID));

        RefuseAndBuy(endpoint, offer);

        Assert.Null(Offers.GetInfo(offer.ID));
    }

    [Fact]
    public void An_offer_that_arrives_after_a_restart_is_shown_and_no_longer_on_sale()
    {
        var offer = Bundle(BundleType.WelcomeOffer);
        Assert.NotNull(Offers.GetInfo(offer.ID));
        Lose(Receipt, reachesServer: false);
        _ = StartBuying(offer);
        WaitForMessage();
        ConfirmMessage();
        WaitFor(() => Driver.Connection.ChooseOutcome == null);

        Restart();

        WaitFor(() => GuiActions.IsOpen(nameof(GUIRewardAnim)));
        Assert.Null(Offers.GetInfo(offer.ID));
    }

    [Fact]
    public void A_second_purchase_fails_while_the_first_is_under_way()
    {
        var first = StartPurchase();
        var second = ServiceLocator.Get<MicroTransactionService>().Purchase("talvo.diamonds.2", (uint)BundleType.HardCurrencyPack2);

        // The second purchase has to fail while the first still waits for its message, so it is
        // finished first.
        Assert.Equal(StoreResponse.Failed, Finish(second).Response);
        Assert.True(Complete(first));
        Assert.Equal(_expectedDiamonds, Wallet()[Diamonds]);
    }

    [Fact]
    public void It_is_not_confused_with_a_late_payment_for_another_pack()
    {
        var purchase = StartPurchase();
        WaitForMessage();

        // Hands the store a payment for the second pack while the purchase of the first is
        // waiting. Both must be delivered: 80 diamonds are already in the expected number, and the
        // late pack adds 260.
        PlatformStore.Instance.ProcessPurchase(new("talvo.diamonds.2", ProductType.Consumable) { Receipt = new("", "late", "") });
        Run(2);

        Assert.True(Complete(purchase));
        Assert.Equal(_expectedDiamonds + 260, Wallet()[Diamonds]);
        Assert.All(ReadServerPlayer().Payments, payment => Assert.True(payment.IsDelivered));
    }

    [Fact]
    public void After_a_restart_during_the_payment_the_pack_can_be_bought()
    {
        // Only awaits that began inside a frame end with the old game.
        MainThread.Post(() => _ = StartPurchase());
        WaitForMessage();

        Bootstrapper.RestartGame();
        // The old game's message has to be gone, or the next purchase could be mistaken for the
        // abandoned one.
        WaitFor(() => GameState.Message == null);
        WaitUntilIdle();

        Assert.True(Complete(StartPurchase()));
        Assert.Equal(_expectedDiamonds, Wallet()[Diamonds]);
    }

    [Fact]
    public void A_damaged_backup_file_is_set_aside_and_later_purchases_are_saved()
    {
        // The JSON breaks off in the middle of a key, so it cannot be parsed.
        const string Damaged = """[{"sku": "talvo.diamonds.6", "tr""";
        Restart(() => File.WriteAllText(BackupFile, Damaged));
        Run(2);
        Assert.Contains("backup_data.damaged1", Assert.Single(TakeErrors()));

        PayWhileServerIsStopped();

        AssertDeliveredOnceAfterRestart();
        // The later purchase wrote to the backup file again, but the copy that was set aside must
        // still hold the damaged text unchanged.
        Assert.Equal(Damaged, File.ReadAllText($"{BackupFile}.damaged1"));
    }

    public override void Dispose()
    {
        // Unobserved task exceptions are logged when their tasks are finalized.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        var errors = TakeErrors();
        base.Dispose();
        // Checked only after base.Dispose, so that an unexpected error fails the test without
        // skipping the cleanup.
        Assert.All(errors, error => Assert.Matches(ExpectedErrors, error));
    }

    private static Task<bool> StartPurchase() => StartBuying(Bundle(BundleType.HardCurrencyPack1));

    private void Lose(string endpoint, bool reachesServer) =>
        Driver.Connection.DisturbNext(
            endpoint,
            reachesServer ? UnreliableConnection.Outcome.ResponseLost : UnreliableConnection.Outcome.RequestLost
        );

    /// <summary>The server fails at every request to the endpoint until the purchase has ended.</summary>
    private void RefuseAndBuy(string endpoint, BundleData bundle)
    {
        // Unlike Lose, which disturbs one request, this refuses each matching request, so retries
        // fail too. It is reset below so that the delivery can succeed later.
        Driver.Connection.ChooseOutcome = path => path == endpoint ? UnreliableConnection.Outcome.Refused : null;
        Assert.False(Complete(StartBuying(bundle)));
        Driver.Connection.ChooseOutcome = null;
        // The first message belongs to the payment and is skipped; exactly one more may follow,
        // the notice that the delivery comes later.
        Assert.Equal([Localize(LocalizationKeys.PURCHASEFAILEDNEXTTIMEDELIVERY)], Messages.Skip(1));
    }

    /// <summary>Returns while the connection error is shown.</summary>
    private Task<bool> PayWhileServerIsStopped()
    {
        var purchase = StartPurchase();
        WaitForMessage();
        // The server stops between the appearance of the message and its confirmation, so what the
        // purchase sent earlier has succeeded and only the steps after the payment fail.
        Driver.Server.Stop();
        ConfirmMessage();
        WaitFor(() => GameState.Message == ErrorHandler.CheckNetworkConnectionMessage);
        return purchase;
    }

    /// <summary>
    /// Two callers arrive with the server stopped, so the restart has to bring it back as well. An
    /// empty backup file means that no purchase is left unconfirmed.
    /// </summary>
    private void AssertDeliveredOnceAfterRestart()
    {
        Restart();
        Run(2);
        WaitFor(() => File.ReadAllText(BackupFile) == "");
        // A late delivery can come as a letter with the diamonds attached. They count in the
        // wallet only once claimed, so without this step it would be 80 short.
        foreach (var letter in ReadServerPlayer().Inbox.Messages.Where(message => message.Text == "Letter_LateDelivery"))
            Finish(Http.Send("messages", "claim_attachments", new() { ["messageID"] = letter.Id }));

        Assert.Equal(_expectedDiamonds, Wallet()[Diamonds]);
        // Single rules out a second payment record, and the wallet check above rules out a second
        // delivery of the same one.
        Assert.True(Assert.Single(ReadServerPlayer().Payments).IsDelivered);
        AssertClientMatchesServer();
    }
}
