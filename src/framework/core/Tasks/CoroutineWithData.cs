using System.Collections;
using Stage;

namespace Korvat.Utils;

/// <summary>Runs a coroutine and keeps the last value it yielded.</summary>
public sealed class CoroutineWithData<T>
{
    private readonly IEnumerator _target;

    public CoroutineWithData(Script owner, IEnumerator target)
    {
        _target = target;
        Coroutine = owner.StartCoroutine(Run());
    }

    public T? Result { get; private set; }

    public Coroutine Coroutine { get; }

    private IEnumerator Run()
    {
        while (_target.MoveNext())
        {
            Result = (T?)_target.Current;
            yield return _target.Current;
        }
    }
}
