using System.Diagnostics;
using Korvat.GUI.Engine;
using Korvat.Json;
using Korvat.Logging;
using Stage;

namespace Korvat.Analytics;

/// <content>A session lasts from launch to quit and survives short periods in the background.</content>
public sealed partial class KorvatAnalytics
{
    private Guid _sessionId;
    private DateTime _backgroundTime;

    /// <summary>Seconds in the background after which a new session starts.</summary>
    public long TimeoutSecondsForNewSession { get; set; } = 360;

    /// <summary>Whether a long time in the background ends the session. False during purchases and ads.</summary>
    public bool RequiresNewSession { get; set; } = true;

    private void OnAppLaunch(JObject data)
    {
        TrackEvent("AppOpen", data);
        OpenSession();
    }

    private void OnAppBackground()
    {
        _backgroundTime = Clock.UtcNow;
        StopWorkerThread();
        _events.WriteDataFile(DataPath);
    }

    private void OnAppForeground()
    {
        _events.ReadDataFile(DataPath);
        if (RequiresNewSession && (Clock.UtcNow - _backgroundTime).TotalSeconds > TimeoutSecondsForNewSession)
        {
            CloseSession(_backgroundTime);
            OpenSession();
        }
        else
            TrackEvent("ResumeSession", null);
        StartWorkerThread();
    }

    /// <summary>Events that cannot be sent now are sent after the next launch.</summary>
    private void OnAppQuit()
    {
        StopWorkerThread();
        _events.ReadDataFile(DataPath);
        TrackEvent("AppClose", null);
        SendData(CancellationToken.None);
        _events.WriteDataFile(DataPath);
    }

    private void OpenSession()
    {
        if (_sessionId != Guid.Empty)
        {
            Log.Error("trying to call OpenSession twice! {0}", new StackTrace());
            return;
        }
        _sessionId = Guid.NewGuid();
        TrackEvent("OpenSession", null);
    }

    private void CloseSession(DateTime eventTime)
    {
        InternalTrackEvent("CloseSession", null, eventTime);
        _sessionId = Guid.Empty;
        GUIAnalyticsTracker.SharedInstance.ResetCounters();
    }
}
