/*
 * Checks that AttributionProvider sends an event on under its own name and adds a second one with
 * a standard name and the price just for a started checkout or a successful purchase.
 */
namespace Talvo.Tests.Store;

public class AttributionProviderTests
{
    [Theory]
    [InlineData("RealMoneyPurchaseStarted", "", "initiated_checkout", "price")]
    [InlineData("RealMoneyPurchaseEnded", "Success", "purchase", "revenue")]
    [InlineData("RealMoneyPurchaseEnded", "PurchasePending", null, null)]
    [InlineData("AdShow", "Success", null, null)]
    public void Only_checkouts_and_successful_purchases_add_a_standard_event(
        string name,
        string response,
        string? standardEvent,
        string? priceKey
    )
    {
        RecordingSdk sdk = new();

        new AttributionProvider(sdk).TrackEvent(name, new() { ["StoreResponse"] = response, ["LocalizedPrice"] = "0.99" });

        // The order counts: the event's own name comes first, the standard one second.
        Assert.Equal(standardEvent == null ? [name] : [name, standardEvent], sdk.Events.Select(sent => sent.Name));
        // Looks for the key that holds the price in the last event sent. If no value is "0.99",
        // the default pair has a null key, as the rows without a standard event expect.
        Assert.Equal(priceKey, sdk.Events[^1].Values.SingleOrDefault(value => value.Value == "0.99").Key);
    }

    private sealed class RecordingSdk : IAttributionSdk
    {
        public List<(string Name, IReadOnlyDictionary<string, string> Values)> Events { get; } = [];
        public string DeviceId => "";

        public void Init(string appId) { }

        public void SetCustomerUserId(string? id) { }

        public void SetCurrencyCode(string isoCurrencyCode) { }

        public void TrackRichEvent(string name, IReadOnlyDictionary<string, string> values) => Events.Add((name, values));
    }
}
