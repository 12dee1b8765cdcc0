namespace Korvat.Core;

/// <summary>
/// Drives work outside the callbacks of scene objects. What it ticks it holds only weakly; users take themselves off when they close,
/// because a destroyed object is ticked for as long as something holds it.
/// </summary>
public interface IScheduler : IService, IDisposable
{
    /// <summary>Adds to the ticks of each frame; what is added twice ticks twice.</summary>
    void Schedule(IUpdatable? updatable);
    void Unschedule(IUpdatable? updatable);
    void ScheduleLate(ILateUpdatable? updatable);
    void UnscheduleLate(ILateUpdatable? updatable);
    void ScheduleFixed(IFixedUpdatable? updatable);

    /// <summary>Runs the action after this many seconds of game time; at once when they are negative.</summary>
    void ScheduleExecution(float time, Action? action);

    /// <summary>Hands the action to the main thread, which runs it in its next frame. Any thread may call this.</summary>
    void ExecuteOnMain(Action? action);
    void UnscheduleFixed(IFixedUpdatable? updatable);

    /// <summary>Ticks first when the caller's clock shows <paramref name="nextRun"/>, then at every interval of real time.</summary>
    void ScheduleFixedInterval(DateTime now, DateTime nextRun, TimeSpan interval, IFixedIntervalUpdatable? updatable);
    void UnscheduleFixedInterval(IFixedIntervalUpdatable? updatable);

    /// <summary>Ticks first after one interval. An object that already has one keeps it: take it off first to change it.</summary>
    void ScheduleInterval(float time, IIntervalUpdatable? updatable, bool isRealTimeUpdateable);
    void UnscheduleInterval(IIntervalUpdatable? updatable);
}
