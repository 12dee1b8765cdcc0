using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Events;

namespace Talvo;

/// <content>Handles focus changes. After a long time in the background the game restarts, because its data may be stale.</content>
public partial class TalvoAppContext
{
    private PauseEvents? _pauseEvents;
    private TimeService? _timeService;
    private bool _paused = true;

    /// <summary>Device time at which the application lost focus; <see cref="DateTime.MaxValue"/> while it has focus.</summary>
    private DateTime _lastServerTime = DateTime.MaxValue;

    /// <summary>Seconds in the background after which the game restarts.</summary>
    public int RestartDelay { get; set; } = 1800;

    protected override void OnFocusChanged(bool hasFocus)
    {
        Log.Debug("Application has focus: {0}", hasFocus);
        HandleApplicationPause(!hasFocus);
    }

    protected override void OnQuit()
    {
        OnApplicationExit.Raise();
        ResetPauseTime();
    }

    private void HandleApplicationPause(bool pause)
    {
        if (pause == _paused)
            return;
        _paused = pause;
        UpdateServerTime(pause);
        OnFocusChange.Raise(pause);
        _pauseEvents?.OnAppPausedOrLostFocus.Raise(pause);
    }

    private void UpdateServerTime(bool paused)
    {
        if (_timeService is null)
            return;
        if (!paused)
        {
            TaskRunner.Run(RefreshServerTime(), continueOnCapturedContext: true);
            return;
        }
        _lastServerTime = Clock.UtcNow;
        _timeService.InvalidateServerTime();
    }

    private async Task RefreshServerTime()
    {
        var lastActive = _lastServerTime;
        ResetPauseTime();
        await _timeService!.GetServerTimeAsync();
        if ((Clock.UtcNow - lastActive).TotalSeconds > RestartDelay)
            Bootstrapper.RestartGame();
    }

    private void ResetPauseTime() => _lastServerTime = DateTime.MaxValue;
}
