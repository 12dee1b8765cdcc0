using Korvat.Json;

namespace Korvat.Analytics.Providers;

/// <summary>Forwards events from the analytics service to <see cref="KorvatAnalytics"/>.</summary>
public sealed class KorvatAnalyticsProvider : IAnalyticsProvider
{
    /// <param name="collectionUri">The collector's base URI, ending in "/".</param>
    public KorvatAnalyticsProvider(string collectionUri) => KorvatAnalytics.SharedInstance.CollectionUri = new(collectionUri);

    public string? CustomUserId
    {
        get => KorvatAnalytics.SharedInstance.CustomUserId;
        set => KorvatAnalytics.SharedInstance.CustomUserId = value;
    }

    public bool NeedsCustomDataForInternalEvents => true;

    public void Init() => KorvatAnalytics.SharedInstance.Init();

    public void TrackEvent(string ev, JObject data) => KorvatAnalytics.SharedInstance.TrackEvent(ev, data);

    public string? GetAnalyticsIdentifier() => CustomUserId;

    public void SetCurrency(string isoCurrencyCode) { }

    public void SetCustomDataForInternalEvents(string key, string? value) => KorvatAnalytics.SharedInstance.SetProperty(key, value);
}
