/*
 * Hands out timers by name and writes their time to the context's logger at the level chosen when
 * they were started. A timer reports through its Stopped event, so stopping it directly, disposing
 * it or calling StopTimer all end in OnTimerStopped. That handler also drops the timer, so the
 * next StartTimer with the name makes a new one.
 */
using Korvat.Logging;

namespace Talvo.DevTools;

/// <summary>A log channel with its own logger and named timers, which log their time when they stop. It is not thread-safe.</summary>
public class DeveloperContext : DiagnosticContext, ILog
{
    private readonly ILog _log;
    private readonly Dictionary<string, ProfileTimer> _timers = [];
    private readonly Dictionary<string, LogLevel> _levels = [];

    public DeveloperContext(string name)
        : base(name) => _log = LogSystem.GetLogger(name, this);

    public void Fatal(string format, params object?[] values) => _log.Fatal(format, values);

    public void Error(string format, params object?[] values) => _log.Error(format, values);

    public void Warn(string format, params object?[] values) => _log.Warn(format, values);

    public void Info(string format, params object?[] values) => _log.Info(format, values);

    public void Debug(string format, params object?[] values) => _log.Debug(format, values);

    /// <summary>A timer of that name that is running continues, and keeps its level.</summary>
    public ProfileTimer StartTimer(string name, LogLevel logLevel)
    {
        if (_timers.TryGetValue(name, out var timer))
        {
            timer.Start();
            return timer;
        }
        // A new timer is already running, so it needs no Start.
        timer = new(name);
        timer.Stopped.AddListener(OnTimerStopped);
        (_timers[name], _levels[name]) = (timer, logLevel);
        return timer;
    }

    public void StopTimer(string name)
    {
        // Disposing raises Stopped, which logs the time. An unknown name does nothing.
        if (_timers.Remove(name, out var timer))
            timer.Dispose();
    }

    private void OnTimerStopped(ProfileTimer timer)
    {
        // Looks the level up by the timer's present name, with Info if none is stored. A level
        // outside these five logs nothing.
        Action<string, object?[]>? write = _levels.GetValueOrDefault(timer.Name, LogLevel.Info) switch
        {
            LogLevel.Fatal => Fatal,
            LogLevel.Error => Error,
            LogLevel.Warn => Warn,
            LogLevel.Info => Info,
            LogLevel.Debug => Debug,
            _ => null,
        };
        write?.Invoke("{0}: {1}ms", [Name, timer.ElapsedMilliseconds]);
        _timers.Remove(timer.Name);
    }
}
