using Korvat.Analytics.Internal;
using Korvat.Json;
using Stage;

namespace Korvat.Analytics;

/// <summary>
/// Client of the analytics collector. It adds the session, user and time to events and sends them in batches from a worker thread. Without
/// an access token, no events are stored or sent.
/// </summary>
public sealed partial class KorvatAnalytics
{
    private readonly JObject _properties = new();
    private readonly AnalyticsEventQueue _events = new();
    private AnalyticsListener? _listener;

    internal KorvatAnalytics() { }

    public static KorvatAnalytics SharedInstance { get; } = new();

    /// <summary>The file that stores unsent events.</summary>
    public static string DataPath => Path.Combine(Folders.Data, "analytics.data");

    /// <summary>The collector's base URI, ending in "/".</summary>
    public Uri? CollectionUri { get; set; } = new("http://localhost:5000/");

    /// <summary>Set from the local configuration before <see cref="Init"/>.</summary>
    public string? AccessToken { get; set; }

    public string? CustomUserId { get; set; }

    private bool IsEnabled => !string.IsNullOrEmpty(AccessToken);

    public void Init()
    {
        // A restart of the game during a purchase or an ad leaves it false.
        RequiresNewSession = true;
        SetProperty(AnalyticsKeys.APPVERSION, Application.Version);
        SetProperty(AnalyticsKeys.PLATFORM, Application.Platform);
        SetProperty(AnalyticsKeys.OSVERSION, Device.OperatingSystem);
        SetProperty(AnalyticsKeys.DEVICELANGUAGE, Device.Language.ToString());
        SetProperty(AnalyticsKeys.DEVICEMODEL, Device.Model);
        if (CollectionUri is null)
            throw new KorvatAnalyticsException("Missing a required CollectionUri");
        if (!IsEnabled)
            return;
        if (!_listener.Exists())
            _listener = CreateListener();
        _events.ReadDataFile(DataPath);
        StartWorkerThread();
    }

    /// <summary>Sets a default parameter for events that do not define it.</summary>
    public void SetProperty(string key, string? value) => _properties[key] = value ?? "";

    public void TrackEvent(string eventName, JObject? parameters) => InternalTrackEvent(eventName, parameters, Clock.UtcNow);

    private void InternalTrackEvent(string eventName, JObject? parameters, DateTime eventTime)
    {
        parameters ??= new();
        JObject.MergeObjects(parameters, _properties, overwriteExistingKeys: false);
        if (_sessionId != Guid.Empty)
            parameters["SessionId"] = _sessionId.ToString();
        if (!string.IsNullOrEmpty(CustomUserId))
            parameters["CustomUserId"] = CustomUserId;
        parameters["Date"] = eventTime.ToString("yyyy-MM-ddTHH:mm:ss");
        if (IsEnabled)
            _events.Enqueue(new(eventName, parameters));
    }

    private AnalyticsListener CreateListener()
    {
        var sceneObject = new SceneObject("KorvatAnalytics");
        Objects.KeepAcrossScenes(sceneObject);
        var listener = sceneObject.Add<AnalyticsListener>();
        listener.AppLaunch += OnAppLaunch;
        listener.AppQuit += OnAppQuit;
        listener.AppBackground += OnAppBackground;
        listener.AppForeground += OnAppForeground;
        return listener;
    }
}
