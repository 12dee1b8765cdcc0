using System.Collections;

namespace Stage;

/// <content>
/// A script's coroutines stop permanently when its object is deactivated or destroyed; they keep running while the script is only disabled.
/// </content>
public abstract partial class Script
{
    private List<Coroutine>? _coroutines;

    /// <summary>Runs the coroutine up to its first yield before returning.</summary>
    public Coroutine StartCoroutine(IEnumerator steps)
    {
        var routine = new Coroutine(steps, this);
        if (IsDestroyed || !SceneObject.IsLive)
        {
            EngineLog.Warn($"{SceneObject.Path} is inactive, so its coroutine was not started.");
            routine.Stop();
            return routine;
        }
        _coroutines ??= [];
        _coroutines.RemoveAll(static old => old.IsDone);
        _coroutines.Add(routine);
        routine.Advance();
        return routine;
    }

    public void StopCoroutine(Coroutine? routine) => routine?.Stop();

    public void StopAllCoroutines()
    {
        if (_coroutines is not { Count: > 0 } routines)
            return;
        _coroutines = null;
        foreach (var routine in routines)
            routine.Stop();
    }
}
