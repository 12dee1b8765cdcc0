using Korvat.Json;

namespace Korvat.Analytics;

/// <summary>Forwards events to one analytics back end.</summary>
public interface IAnalyticsProvider
{
    /// <summary>The id under which the provider reports the player.</summary>
    string? CustomUserId { get; set; }

    /// <summary>Whether the provider needs the common properties for events that it generates itself.</summary>
    bool NeedsCustomDataForInternalEvents { get; }

    /// <summary>Called once, when the provider is added.</summary>
    void Init();

    /// <summary>All providers receive the same data object in turn, so later providers see earlier changes.</summary>
    void TrackEvent(string ev, JObject data);

    /// <summary>The provider's own id of this installation or player.</summary>
    string? GetAnalyticsIdentifier();

    /// <param name="isoCurrencyCode">The store's currency.</param>
    void SetCurrency(string isoCurrencyCode);

    void SetCustomDataForInternalEvents(string key, string? value);
}
