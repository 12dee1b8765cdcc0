using System.Collections;
using System.Runtime.CompilerServices;
using Stage;

namespace Korvat.Core;

/// <summary>Runs one repeating timer per object. A timer does not keep its object alive and stops when the object is collected.</summary>
internal sealed class IntervalTimers<T>(Script runner)
    where T : class
{
    private readonly ConditionalWeakTable<T, Coroutine> _routines = [];

    public IEnumerable<int> Ids => _routines.Select(timer => RuntimeHelpers.GetHashCode(timer.Key)).Order();

    /// <summary>Ticks after the first delay and then repeatedly. Does nothing if the object already has a timer.</summary>
    public void Start(T? target, Wait first, Wait repeat, Action<T> tick)
    {
        if (target is not null && !_routines.TryGetValue(target, out _))
            _routines.Add(target, runner.StartCoroutine(Run(new(target), first, repeat, tick)));
    }

    public void Stop(T? target)
    {
        if (target is not null && _routines.Remove(target, out var routine))
            runner.StopCoroutine(routine);
    }

    private static IEnumerator Run(Utils.WeakReference<T> target, Wait first, Wait repeat, Action<T> tick)
    {
        yield return first;
        while (TryTick(target, tick))
            yield return repeat;
    }

    /// <summary>A separate method, because a coroutine local would keep the target alive while waiting.</summary>
    private static bool TryTick(Utils.WeakReference<T> target, Action<T> tick)
    {
        if (target.Target is not { } alive)
            return false;
        tick(alive);
        return true;
    }
}
