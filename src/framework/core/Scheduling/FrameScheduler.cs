using System.Collections;
using System.Collections.Concurrent;
using Stage;

namespace Korvat.Core;

/// <summary>
/// The game's scheduler, driven by a scene object that persists across scenes. Disposing it drops all pending work and makes later calls
/// no-ops.
/// </summary>
public sealed class FrameScheduler : IScheduler
{
    private SceneObject? _gameObject;
    private ScheduleUpdater? _updater;

    private ScheduleUpdater? Updater => _updater.Exists() ? _updater : null;

    public void Initialize()
    {
        _gameObject = new SceneObject("Scheduler");
        _updater = _gameObject.Add<ScheduleUpdater>();
        Objects.KeepAcrossScenes(_gameObject);
    }

    public void Dispose()
    {
        Updater?.Clear();
        Objects.Destroy(_gameObject);
        _gameObject = null;
    }

    public void Schedule(IUpdatable? updatable) => Updater?.Updatables.Add(updatable);

    public void Unschedule(IUpdatable? updatable) => Updater?.Updatables.Remove(updatable);

    public void ScheduleLate(ILateUpdatable? updatable) => Updater?.LateUpdatables.Add(updatable);

    public void UnscheduleLate(ILateUpdatable? updatable) => Updater?.LateUpdatables.Remove(updatable);

    public void ScheduleFixed(IFixedUpdatable? updatable) => Updater?.FixedUpdatables.Add(updatable);

    public void UnscheduleFixed(IFixedUpdatable? updatable) => Updater?.FixedUpdatables.Remove(updatable);

    public void ScheduleExecution(float time, Action? action)
    {
        if (action is not null)
            Updater?.StartCoroutine(Execute(time, action));
    }

    public void ExecuteOnMain(Action? action)
    {
        if (action is not null)
            Updater?.Actions.Enqueue(action);
    }

    public void ScheduleInterval(float time, IIntervalUpdatable? updatable, bool isRealTimeUpdateable)
    {
        var wait = isRealTimeUpdateable ? Wait.RealSeconds(time) : Wait.Seconds(time);
        Updater?.IntervalUpdatables.Start(updatable, wait, wait, target => target.IntervalTick(time));
    }

    public void UnscheduleInterval(IIntervalUpdatable? updatable) => Updater?.IntervalUpdatables.Stop(updatable);

    public void ScheduleFixedInterval(DateTime now, DateTime nextRun, TimeSpan interval, IFixedIntervalUpdatable? updatable) =>
        Updater?.FixedIntervalUpdatables.Start(
            updatable,
            Wait.RealSeconds((float)(nextRun - now).TotalSeconds),
            Wait.RealSeconds((float)interval.TotalSeconds),
            target => target.FixedIntervalTick()
        );

    public void UnscheduleFixedInterval(IFixedIntervalUpdatable? updatable) => Updater?.FixedIntervalUpdatables.Stop(updatable);

    private static IEnumerator Execute(float time, Action action)
    {
        if (time >= 0)
            yield return Wait.Seconds(time);
        action();
    }

    /// <summary>Runs the scheduled work. An exception from a tick skips the rest of that list for the frame.</summary>
    [FrameOrder(-1000)]
    internal sealed class ScheduleUpdater : Script
    {
        public ScheduleUpdater()
        {
            IntervalUpdatables = new(this);
            FixedIntervalUpdatables = new(this);
        }

        public TickList<IUpdatable> Updatables { get; } = new();

        public TickList<ILateUpdatable> LateUpdatables { get; } = new();

        public TickList<IFixedUpdatable> FixedUpdatables { get; } = new();

        public IntervalTimers<IIntervalUpdatable> IntervalUpdatables { get; }

        public IntervalTimers<IFixedIntervalUpdatable> FixedIntervalUpdatables { get; }

        /// <summary>Actions to run on the main thread; any thread may enqueue.</summary>
        public ConcurrentQueue<Action> Actions { get; } = new();

        /// <summary>For debugging tools.</summary>
        public IEnumerable<int> IntervalUpdatableIds => IntervalUpdatables.Ids;

        /// <summary>Also stops an iteration in progress.</summary>
        public void Clear()
        {
            Updatables.Clear();
            LateUpdatables.Clear();
            FixedUpdatables.Clear();
            Actions.Clear();
        }

        protected override void OnFrame()
        {
            foreach (var updatable in Updatables)
                updatable.Tick(Clock.Delta);
            while (Actions.TryDequeue(out var action))
                action();
        }

        protected override void OnLateFrame()
        {
            foreach (var updatable in LateUpdatables)
                updatable.LateTick(Clock.Delta);
        }

        protected override void OnFixedStep()
        {
            foreach (var updatable in FixedUpdatables)
                updatable.FixedTick(Clock.FixedDelta);
        }
    }
}
