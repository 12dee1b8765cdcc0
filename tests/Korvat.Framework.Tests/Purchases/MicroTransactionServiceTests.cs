/*
 * Runs MicroTransactionService against a fake store and checks its analytics events, the session
 * flag, the readiness of the store and the reading of responses. The constructor binds analytics,
 * balance tables and the service itself in ServiceLocator, and the provider records the events
 * sent. Finish waits for a purchase and Run advances frames, while the completions in FakeStore
 * let a test decide when the store's start or a payment ends.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Definitions;
using Korvat.Json;
using Korvat.MicroTransaction;
using Korvat.Model;
using Stage;

namespace Korvat.Tests;

public sealed class MicroTransactionServiceTests : ServiceTest
{
    private readonly RecordingProvider _provider = new();
    private readonly AnalyticsService _analytics;
    private readonly MicroTransactionService _purchases;
    private readonly FakeStore _store = new();

    public MicroTransactionServiceTests()
    {
        _analytics = new();
        _analytics.AddProvider(_provider);
        ServiceLocator.Bind(_analytics);
        ServiceLocator.Bind(new Balance());
        _purchases = new() { Store = _store };
        ServiceLocator.Bind(_purchases);
    }

    public override void Dispose()
    {
        // The analytics instance is shared between tests, and some of them change this flag.
        KorvatAnalytics.SharedInstance.RequiresNewSession = true;
        base.Dispose();
    }

    [Fact]
    public void A_purchase_sends_a_start_and_an_end_event()
    {
        // With a result set beforehand, the fake store answers without waiting for Payment.
        _store.Result = new(StoreResponse.Canceled, new() { ["Type"] = "test" });

        Assert.Equal(StoreResponse.Canceled, Finish(_purchases.Purchase("coins", 7)).Response);

        // The hash isn't known in advance, so the expected start event takes it from the service;
        // the end event carries the store's own information instead.
        var hash = _analytics.GetPurchaseHash(keepHash: true);
        Assert.Equal(
            [
                $$"""RealMoneyPurchaseStarted {"Sku":"coins","BundleID":"7","BundleName":"Coins","IsoCurrencyCode":"EUR","LocalizedPrice":"4.99","PurchaseHashID":"{{hash}}","PlayTimeInMinutes":"0"}""",
                """RealMoneyPurchaseEnded {"Type":"test","PlayTimeInMinutes":"0"}""",
            ],
            _provider.Events
        );
        // The play time was added to the event but must not leak into the result that the caller
        // gets.
        Assert.Equal("""{"Type":"test"}""", _store.Result.PurchaseInfo.ToJson());
    }

    [Fact]
    public void An_unknown_product_is_not_sent_to_the_store()
    {
        // Result is null here, so a call to the store would wait for a payment that nobody
        // completes. The end event therefore comes from the service's own data, and the start
        // event has price 0 and no currency.
        Assert.Equal(StoreResponse.UnknownItem, Finish(_purchases.Purchase("moon", 7)).Response);

        Assert.Contains(
            """
            "IsoCurrencyCode":"","LocalizedPrice":"0"
            """,
            _provider.Events[0]
        );
        Assert.Equal(
            """RealMoneyPurchaseEnded {"Sku":"moon","BundleID":"7","BundleName":"Coins","StoreResponse":"UnknownItem","PlayTimeInMinutes":"0"}""",
            _provider.Events[1]
        );
    }

    /// <summary>
    /// The flag must be false while a purchase runs and then return to its earlier value, whichever
    /// that was. Both failures are covered: one inside the store and one before it is reached.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_analytics_session_outlasts_a_purchase_even_a_failing_one(bool requiresNewSession)
    {
        KorvatAnalytics.SharedInstance.RequiresNewSession = requiresNewSession;

        var purchase = _purchases.Purchase("coins", 7);
        Assert.False(KorvatAnalytics.SharedInstance.RequiresNewSession);
        _store.Payment.TryFail(new IOException());

        Assert.Throws<IOException>(() => Finish(purchase));
        Assert.Equal(requiresNewSession, KorvatAnalytics.SharedInstance.RequiresNewSession);
        // A failed payment leaves the start event without an end event.
        Assert.Single(_provider.Events);
        // Balance has no description for bundle 8, so the purchase is refused with an exception.
        Assert.Throws<ArgumentException>(() => Finish(_purchases.Purchase("coins", 8)));
        Assert.Equal(requiresNewSession, KorvatAnalytics.SharedInstance.RequiresNewSession);
    }

    [Fact]
    public void The_store_is_ready_when_the_latest_one_has_started()
    {
        var next = new FakeStore();
        _purchases.Store = next;
        Assert.Contains("Warn: Re-initializing store property", TakeLog());

        // The replaced store finishes its start late, which must not make the service ready. The
        // frames give waiting continuations time to run.
        _store.Start.TrySet();
        Run(frames: 3);
        Assert.False(_purchases.IsStoreReady);

        next.Start.TrySet();
        Run(frames: 3);
        Assert.True(_purchases.IsStoreReady);
    }

    /// <summary>
    /// A number is accepted even when the enum has no name for it, such as 99, and names are
    /// matched without regard to case. "unknown" and "sold out" both yield Unknown, so the returned
    /// bool is what separates a real response from a failed reading.
    /// </summary>
    [Theory]
    [InlineData("2", true, StoreResponse.Success)]
    [InlineData("99", true, (StoreResponse)99)]
    [InlineData("\"NOINTERNET\"", true, StoreResponse.NoInternet)]
    [InlineData("\"unknown\"", true, StoreResponse.Unknown)]
    [InlineData("\"\"", false, StoreResponse.Unknown)]
    [InlineData("\"sold out\"", false, StoreResponse.Unknown)]
    [InlineData("{}", false, StoreResponse.Unknown)]
    public void A_response_is_read_from_a_number_or_a_name(string json, bool isResponse, StoreResponse expected)
    {
        Assert.Equal(isResponse, StoreResponseUtils.TryConvert(JsonParser.ParseValue(json), out var response));
        Assert.Equal(expected, response);
    }

    /// <summary>
    /// A store whose timing is controlled by the test: Initialize ends with Start, and a purchase
    /// ends at once if Result is set or otherwise waits for Payment.
    /// </summary>
    private sealed class FakeStore : IStore
    {
        public Completion Start { get; } = new();
        public Completion Payment { get; } = new();

        public PurchaseResult? Result { get; set; }
        public List<string> SKUs => [];
        public bool IsAvailable => true;
        public string LastPurchaseId => "";
        public string LastTransactionId => "";

        public Task Initialize() => Start.Task;

        public StoreProduct? GetProduct(string sku) => sku == "coins" ? new(sku) { Price = 4.99m, Currency = "EUR" } : null;

        public async Task<PurchaseResult> PurchaseProduct(string productId, uint bundleId)
        {
            if (Result is null)
                await Payment.Task;
            return Result!;
        }

        public void RestorePurchases() { }
    }

    private sealed class Balance : IBalanceTables
    {
        public IReadOnlyDictionary<int, string> Tables { get; } = new Dictionary<int, string>();

        public void Initialize() { }

        /// <summary>
        /// Knows bundle 7 alone; null for other ids is what triggers the refusal of bundle 8.
        /// </summary>
        public string? GetDescription(uint id) => id == 7 ? "Coins" : null;
    }
}
