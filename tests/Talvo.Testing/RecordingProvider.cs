/*
 * Keeps events, custom data and the user id for a test to inspect; a subclass can override
 * NeedsCustomDataForInternalEvents to ask for custom data.
 */
using Korvat.Analytics;
using Korvat.Json;

namespace Talvo.Testing;

/// <summary>An analytics provider that records its calls.</summary>
public class RecordingProvider : IAnalyticsProvider
{
    public List<string> Events { get; } = [];
    public List<JObject> Data { get; } = [];
    public List<string> Properties { get; } = [];
    public string? CustomUserId { get; set; }
    public virtual bool NeedsCustomDataForInternalEvents => false;

    public void Init() { }

    public void TrackEvent(string ev, JObject data)
    {
        // Events[i] and Data[i] belong to the same call; the text is fixed here, whatever happens
        // to the object later.
        Events.Add($"{ev} {data.ToJson()}");
        Data.Add(data);
    }

    public string? GetAnalyticsIdentifier() => CustomUserId;

    public void SetCurrency(string isoCurrencyCode) { }

    public void SetCustomDataForInternalEvents(string key, string? value) => Properties.Add($"{key}={value}");
}
