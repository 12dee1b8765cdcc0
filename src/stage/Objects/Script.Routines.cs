using System.Collections;

namespace Stage;

/// <summary>
/// A script's coroutines stop permanently when its object is deactivated or destroyed; they keep running while the script is only disabled.
/// </summary>
public abstract partial class Script
{
    private List<Routine>? _routines;

    /// <summary>Runs the coroutine up to its first yield before returning.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(steps, this);
        if (IsGone || !SceneObject.IsLive)
        {
            EngineLog.Warn($"{SceneObject.Path} is inactive, so its coroutine was not started.");
            routine.Stop();
            return routine;
        }
        _routines ??= [];
        _routines.RemoveAll(static old => old.IsDone);
        _routines.Add(routine);
        routine.Advance();
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (_routines is not { Count: > 0 } routines)
            return;
        _routines = null;
        foreach (var routine in routines)
            routine.Stop();
    }
}
