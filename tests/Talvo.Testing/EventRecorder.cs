/*
 * Appends each tracked event to a list that the creator passes in and keeps, so a test can read
 * the events without access to the provider; the other methods record nothing.
 */
using Korvat.Analytics;
using Korvat.Json;

namespace Talvo.Testing;

/// <summary>An analytics provider that adds every event to a list.</summary>
public sealed class EventRecorder(List<(string Name, JObject Data)> events) : IAnalyticsProvider
{
    public string? CustomUserId { get; set; }
    public bool NeedsCustomDataForInternalEvents => false;

    public void Init() { }

    public void TrackEvent(string ev, JObject data) => events.Add((ev, data));

    public string? GetAnalyticsIdentifier() => null;

    public void SetCurrency(string isoCurrencyCode) { }

    public void SetCustomDataForInternalEvents(string key, string? value) { }
}
