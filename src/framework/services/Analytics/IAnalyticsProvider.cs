using Korvat.Json;

namespace Korvat.Analytics;

/// <summary>Forwards events to one analytics back end.</summary>
public interface IAnalyticsProvider
{
    /// <summary>The id under which the provider reports the player.</summary>
    string? CustomUserId { get; set; }

    /// <summary>Whether the provider also wants the properties that go with every event, for events of its own.</summary>
    bool NeedsCustomDataForInternalEvents { get; }

    /// <summary>Called once, when the provider is added.</summary>
    void Init();

    /// <summary>All providers get the same data in turn; what one adds to it the next ones see.</summary>
    void TrackEvent(string ev, JObject data);

    /// <summary>The provider's own id of this installation or player.</summary>
    string? GetAnalyticsIdentifier();

    /// <param name="isoCurrencyCode">That of the store.</param>
    void SetCurrency(string isoCurrencyCode);

    void SetCustomDataForInternalEvents(string key, string? value);
}
