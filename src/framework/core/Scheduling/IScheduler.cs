namespace Korvat.Core;

/// <summary>
/// Runs updates for objects that are not scripts. Scheduled objects are held by weak references; unschedule them on teardown, because a
/// destroyed object is ticked for as long as anything references it.
/// </summary>
public interface IScheduler : IService, IDisposable
{
    /// <summary>Ticks the object every frame; an object added twice ticks twice.</summary>
    void Schedule(IUpdatable? updatable);
    void Unschedule(IUpdatable? updatable);
    void ScheduleLate(ILateUpdatable? updatable);
    void UnscheduleLate(ILateUpdatable? updatable);
    void ScheduleFixed(IFixedUpdatable? updatable);

    /// <summary>Runs the action after the given seconds of game time, or immediately if the time is negative.</summary>
    void ScheduleExecution(float time, Action? action);

    /// <summary>Queues the action for the main thread's next frame. Thread-safe.</summary>
    void ExecuteOnMain(Action? action);
    void UnscheduleFixed(IFixedUpdatable? updatable);

    /// <summary>Ticks first when the caller's clock reaches <paramref name="nextRun"/>, then at every interval of real time.</summary>
    void ScheduleFixedInterval(DateTime now, DateTime nextRun, TimeSpan interval, IFixedIntervalUpdatable? updatable);
    void UnscheduleFixedInterval(IFixedIntervalUpdatable? updatable);

    /// <summary>
    /// Ticks first after one interval. An object that is already scheduled keeps its interval; unschedule it first to change it.
    /// </summary>
    void ScheduleInterval(float time, IIntervalUpdatable? updatable, bool isRealTimeUpdateable);
    void UnscheduleInterval(IIntervalUpdatable? updatable);
}
