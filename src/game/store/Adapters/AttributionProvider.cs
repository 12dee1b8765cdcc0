/*
 * Passes each analytics event on to the attribution SDK and sends a second, standard event for a
 * started checkout or a successful purchase. TrackEvent builds the values and TrackProductEvent
 * adds the product fields that both standard events share. The user id can be set before or after
 * Init, as both the setter and Init hand it over.
 */
using Korvat.Analytics;
using Korvat.Definitions;
using Korvat.Json;
using Stage;

namespace Talvo;

/// <summary>The install-attribution SDK. The desktop build has none, so <see cref="AttributionProvider"/> is not registered.</summary>
public interface IAttributionSdk
{
    string DeviceId { get; }

    void Init(string appId);

    void SetCustomerUserId(string? id);

    void SetCurrencyCode(string isoCurrencyCode);

    void TrackRichEvent(string name, IReadOnlyDictionary<string, string> values);
}

/// <summary>Forwards analytics events to the attribution SDK, and adds its standard checkout and purchase events.</summary>
public sealed class AttributionProvider(IAttributionSdk sdk) : IAnalyticsProvider
{
    public string? CustomUserId
    {
        get;
        set
        {
            field = value;
            sdk.SetCustomerUserId(value);
        }
    }

    public bool NeedsCustomDataForInternalEvents => false;

    public void Init()
    {
        // Hands over an id that is already known before the SDK starts; an empty one is left out
        // here, though the setter passes on any value.
        if (!string.IsNullOrEmpty(CustomUserId))
            sdk.SetCustomerUserId(CustomUserId);
        sdk.Init(Application.PackageId);
    }

    public void TrackEvent(string ev, JObject data)
    {
        var values = data.ToDictionary(member => member.Key, member => member.Value.ToJson());
        sdk.TrackRichEvent(ev, values);
        var price = data[AnalyticsKeys.LOCALIZEDPRICE].AsString();
        // The values are copied, so the additions do not end up in the dictionary already given to
        // the SDK.
        if (ev == AnalyticsEvents.PURCHASE_STARTED)
            TrackProductEvent("initiated_checkout", data, new(values) { ["price"] = price });
        else if (ev == AnalyticsEvents.PURCHASE_ENDED && data[AnalyticsKeys.STORERESPONSE].AsString() == nameof(StoreResponse.Success))
            TrackProductEvent(
                "purchase",
                data,
                new(values) { ["revenue"] = price, ["receipt_id"] = data[AnalyticsKeys.TRANSACTIONID].AsString() }
            );
    }

    public string GetAnalyticsIdentifier() => sdk.DeviceId;

    public void SetCurrency(string isoCurrencyCode) => sdk.SetCurrencyCode(isoCurrencyCode);

    /// <summary>
    /// Does nothing, in line with NeedsCustomDataForInternalEvents being false.
    /// </summary>
    public void SetCustomDataForInternalEvents(string key, string? value) { }

    private void TrackProductEvent(string name, JObject data, Dictionary<string, string> values)
    {
        // Writes into the dictionary it is given, so callers must pass one of their own. Existing
        // entries with these names are replaced.
        values["content_id"] = data[AnalyticsKeys.SKU].AsString();
        values["content_type"] = "hc";
        values["quantity"] = "1";
        values["currency"] = data[AnalyticsKeys.ISOCURRENCYCODE].AsString();
        sdk.TrackRichEvent(name, values);
    }
}
