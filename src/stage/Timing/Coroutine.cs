using System.Collections;

namespace Stage;

/// <summary>
/// An iterator that runs across frames; each yielded value says when to resume. It runs up to its first yield immediately, and an exception
/// ends only this coroutine. Its finally blocks always run, so complete there whatever others wait for.
/// </summary>
public sealed class Coroutine
{
    /// <summary>A yielded enumerator runs to completion before its parent resumes.</summary>
    private readonly Stack<IEnumerator> _steps = new();
    private readonly Script? _owner;
    private Wait? _wait;
    private bool _isInStep;

    internal Coroutine(IEnumerator steps, Script? owner)
    {
        _steps.Push(steps);
        _owner = owner;
    }

    public bool IsDone { get; private set; }

    /// <summary>Starts a coroutine without an owner; it runs until it finishes or <see cref="Stop"/> is called.</summary>
    public static Coroutine Run(IEnumerator steps)
    {
        var routine = new Coroutine(steps, null);
        routine.Advance();
        return routine;
    }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        if (!_isInStep)
            End();
    }

    internal void Advance()
    {
        if (IsDone)
            return;
        _isInStep = true;
        try
        {
            _wait?.ThrowIfFailed();
            while (!IsDone && Step()) { }
        }
        catch (Exception exception)
        {
            IsDone = true;
            Report(exception);
        }
        _isInStep = false;
        if (IsDone)
            End();
    }

    /// <summary>Returns true if the next step should run immediately.</summary>
    private bool Step()
    {
        var steps = _steps.Peek();
        if (!steps.MoveNext())
        {
            _steps.Pop();
            IsDone |= _steps.Count == 0;
            return true;
        }
        if (IsDone)
            return true;
        if (steps.Current is IEnumerator inner)
        {
            _steps.Push(inner);
            return true;
        }
        _wait = steps.Current switch
        {
            null => Wait.NextFrame,
            Wait wait => wait,
            var other => ToWait(other),
        };
        if (_wait.GetAwaiter().IsCompleted)
        {
            _wait.ThrowIfFailed();
            return true;
        }
        Waiters.Add(new(_wait, this));
        return false;
    }

    private static Wait ToWait(object yielded) =>
        yielded switch
        {
            WaitCondition condition => Wait.Until(() => !condition.KeepWaiting),
            Coroutine routine => Wait.Until(() => routine.IsDone),
            Operation operation => Wait.Until(() => operation.IsDone),
            Task task => Wait.Until(() => task.IsCompleted),
            _ => Wait.NextFrame,
        };

    private void End()
    {
        while (_steps.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception exception)
            {
                Report(exception);
            }
        }
    }

    private void Report(Exception exception)
    {
        if (_owner != null)
            _owner.LogException("coroutine", exception);
        else
            EngineLog.Error("A coroutine failed", exception);
    }
}
