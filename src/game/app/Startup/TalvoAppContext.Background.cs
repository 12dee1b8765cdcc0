using Korvat.Core;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo;

/// <content>
/// Handles focus changes and jumps of the device clock. After a long time in the background or asleep, the game restarts, because its data
/// may be outdated.
/// </content>
public partial class TalvoAppContext
{
    /// <summary>
    /// Maximum drift between the device clock and <see cref="Clock.RealTime"/>. A larger difference means that the clock was set or the
    /// computer slept.
    /// </summary>
    private static readonly TimeSpan ClockTolerance = TimeSpan.FromSeconds(5);

    private PauseEvents? _pauseEvents;
    private TimeService? _timeService;
    private bool _paused = true;

    /// <summary>Device time at which the application lost focus; <see cref="DateTime.MaxValue"/> while it has focus.</summary>
    private DateTime _lastServerTime = DateTime.MaxValue;

    /// <summary>Device time at which <see cref="Clock.RealTime"/> was zero. Changes only when the device clock jumps.</summary>
    private DateTime _clockStart = ReadClockStart();

    /// <summary>Seconds in the background after which the game restarts.</summary>
    public int RestartDelay { get; set; } = 1800;

    protected override void OnFocusChanged(bool hasFocus)
    {
        Log.Debug("Application has focus: {0}", hasFocus);
        HandleApplicationPause(!hasFocus);
    }

    protected override void OnFrame()
    {
        var jump = ReadClockStart() - _clockStart;
        if (jump.Duration() < ClockTolerance)
            return;
        _clockStart += jump;
        if (_paused || _timeService is null)
            return;
        UpdateServerTime(paused: true);
        _lastServerTime -= jump;
        UpdateServerTime(paused: false);
    }

    protected override void OnQuit()
    {
        OnApplicationExit.Raise();
        ResetPauseTime();
    }

    private static DateTime ReadClockStart() => Clock.UtcNow.AddSeconds(-Clock.RealTime);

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
            TaskRunner.Run(RefreshServerTime());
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
        // Without a server, a restarted game could not load.
        if (!_timeService.HasValidTime || (Clock.UtcNow - lastActive).TotalSeconds <= RestartDelay)
            return;
        // Waits for the end of a run, because a restart would lose it. During loading there is no run, and the menus may never open.
        var (game, gui) = (ServiceLocator.Get<GameService>(), ServiceLocator.Get<GUIService>());
        await Wait.Until(() => !game.IsInitialized() || gui.IsInMenus);
        Bootstrapper.RestartGame();
    }

    private void ResetPauseTime() => _lastServerTime = DateTime.MaxValue;
}
