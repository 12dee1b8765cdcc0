using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Stage;

namespace Korvat.Analytics;

/// <summary>
/// Adds common properties to analytics events and forwards them to each provider in registration order. The service modifies and keeps the
/// data object, so do not reuse it.
/// </summary>
public sealed class AnalyticsService : IService, IDisposable
{
    private readonly OrderedDictionary<Type, IAnalyticsProvider> _providers = [];
    private readonly Dictionary<string, string> _properties = [];
    private double _startTime = Clock.Time;
    private string _userID = "";
    private string? _installationId;
    private string? _hash;

    /// <summary>Minutes played before this service was created.</summary>
    private long _minutesPlayed;

    private long AllMinutesPlayed => _minutesPlayed + (long)((Clock.Time - _startTime) / 60);

    public void Initialize()
    {
        _minutesPlayed = GetMinutesPlayedFromPlayerPref();
        _installationId = Preferences.GetString(PlayerPrefKeys.INSTALL_KEY);
        if (_installationId.Length == 0)
        {
            _installationId = Guid.NewGuid().ToString();
            Preferences.SetString(PlayerPrefKeys.INSTALL_KEY, _installationId);
        }
        foreach (var provider in _providers.Values)
            provider.CustomUserId = _installationId;
    }

    /// <summary>Adds and initializes a provider. Only one provider of each type is allowed.</summary>
    public void AddProvider(IAnalyticsProvider provider)
    {
        _providers.Add(provider.GetType(), provider);
        provider.CustomUserId = _installationId;
        provider.Init();
    }

    public void AddProviders(List<IAnalyticsProvider> providers) => providers.ForEach(AddProvider);

    /// <summary>Sets a property sent with every event; an empty value removes it.</summary>
    public void SetProperty(string? key, string? value)
    {
        if (string.IsNullOrEmpty(key))
            return;
        if (string.IsNullOrEmpty(value))
            _properties.Remove(key);
        else
            _properties[key] = value;
        foreach (var provider in _providers.Values)
            if (provider.NeedsCustomDataForInternalEvents)
                provider.SetCustomDataForInternalEvents(key, value);
    }

    public void TrackEvent(string eventName, JObject? data)
    {
        data ??= new();
        AddCustomData(data);
        foreach (var provider in _providers.Values)
            provider.TrackEvent(eventName, data);
    }

    /// <summary>Sends the event to one provider only.</summary>
    public void TrackEvent<T>(string eventName, JObject? data)
        where T : IAnalyticsProvider
    {
        var provider = GetProvider<T>();
        data ??= new();
        AddCustomData(data);
        provider.TrackEvent(eventName, data);
    }

    /// <exception cref="ArgumentException">The data already contains one of the keys.</exception>
    public void AddCustomData(JObject data)
    {
        foreach (var (key, value) in _properties)
            data.Add(key, value);
        data.Add("PlayTimeInMinutes", AllMinutesPlayed.ToString());
    }

    /// <summary>Returns the first provider's identifier.</summary>
    public string? GetAnalyticsIdentifier() => _providers.GetAt(0).Value.GetAnalyticsIdentifier();

    public string? GetAnalyticsIdentifier<T>()
        where T : IAnalyticsProvider => GetProvider<T>().GetAnalyticsIdentifier();

    public void SetCurrencyCode(string isoCurrencyCode)
    {
        foreach (var provider in _providers.Values)
            provider.SetCurrency(isoCurrencyCode);
    }

    /// <summary>Sets the user id from which purchase hashes are derived.</summary>
    public void SetUserID(string userID) => _userID = userID;

    /// <summary>Generates a hash that links the events of one purchase.</summary>
    public string GeneratePurchaseHash() => _hash = CryptoUtils.CreateMD5($"{_userID}{Clock.UtcNow.ToLocalTime().Ticks}");

    public string? GetPurchaseHash(bool keepHash)
    {
        var hash = _hash;
        if (!keepHash)
            _hash = null;
        return hash;
    }

    public long GetMinutesPlayedFromPlayerPref()
    {
        _ = long.TryParse(Preferences.GetString(PlayerPrefKeys.MINUTES_PLAYED), out var minutes);
        return minutes;
    }

    public void SetMinutesPlayedPlayerPref(long minutes) => Preferences.SetString(PlayerPrefKeys.MINUTES_PLAYED, minutes.ToString());

    /// <summary>Adopts an externally stored play time if it is larger.</summary>
    public void SetMinutesPlayed(long minutesPlayed) => _minutesPlayed = Math.Max(_minutesPlayed, minutesPlayed);

    public void ResetMinutesPlayed()
    {
        (_minutesPlayed, _startTime) = (0, Clock.Time);
        Preferences.Delete(PlayerPrefKeys.MINUTES_PLAYED);
    }

    public void OnFocusChange(bool pause)
    {
        if (!pause)
            return;
        EngineLog.Write($"user total playtime: {AllMinutesPlayed}");
        SetMinutesPlayedPlayerPref(AllMinutesPlayed);
    }

    public void OnApplicationQuit() => SetMinutesPlayedPlayerPref(AllMinutesPlayed);

    /// <summary>Saves the play time, which the service created by a game restart continues from.</summary>
    public void Dispose() => SetMinutesPlayedPlayerPref(AllMinutesPlayed);

    private IAnalyticsProvider GetProvider<T>()
        where T : IAnalyticsProvider =>
        _providers.TryGetValue(typeof(T), out var provider)
            ? provider
            : throw new InvalidOperationException($"analytics provider not started/implemented: {typeof(T).Name}");

    public static class PlayerPrefKeys
    {
        public const string INSTALL_KEY = "AnalyticsService.InstallationId";
        public const string MINUTES_PLAYED = "minsplayed";
    }
}
