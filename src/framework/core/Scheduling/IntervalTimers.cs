using System.Collections;
using System.Runtime.CompilerServices;
using Stage;

namespace Korvat.Core;

/// <summary>One running timer an object, which neither keeps the object nor outlives it.</summary>
internal sealed class IntervalTimers<T>(Script runner)
    where T : class
{
    private readonly ConditionalWeakTable<T, Routine> _routines = [];

    public IEnumerable<int> Ids => _routines.Select(timer => RuntimeHelpers.GetHashCode(timer.Key)).Order();

    /// <summary>Ticks after the first wait and then after every further one. An object that has a timer keeps it as it is.</summary>
    public void Start(T? target, Wait first, Wait further, Action<T> tick)
    {
        if (target is not null && !_routines.TryGetValue(target, out _))
            _routines.Add(target, runner.StartRoutine(Run(new(target), first, further, tick)));
    }

    public void Stop(T? target)
    {
        if (target is not null && _routines.Remove(target, out var routine))
            runner.StopRoutine(routine);
    }

    private static IEnumerator Run(Utils.WeakReference<T> target, Wait first, Wait further, Action<T> tick)
    {
        yield return first;
        while (TryTick(target, tick))
            yield return further;
    }

    /// <summary>A call of its own, because a routine would hold the object in its state while it waits.</summary>
    private static bool TryTick(Utils.WeakReference<T> target, Action<T> tick)
    {
        if (target.Target is not { } alive)
            return false;
        tick(alive);
        return true;
    }
}
