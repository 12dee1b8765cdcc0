using System.Collections;

namespace Stage;

/// <summary>Its routines end for good when its object is hidden or destroyed, and go on while the script is only disabled.</summary>
public abstract partial class Script
{
    private List<Routine>? _routines;

    /// <summary>The first step runs before this returns.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(steps, this);
        if (IsGone || !SceneObject.IsLive)
        {
            EngineLog.Warn($"{SceneObject.Path} is hidden, so its routine ends at once.");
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
