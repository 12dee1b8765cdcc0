namespace Stage;

/// <summary>
/// A result that comes later, from any thread. The first of the three calls wins, later ones give false.
/// Whoever waits goes on when frames resume what is due, never inside the completing call.
/// </summary>
public sealed class Completion<T>
{
    private readonly TaskCompletionSource<T> _source = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task<T> Task => _source.Task;

    public bool TrySet(T value) => _source.TrySetResult(value);

    public bool TryFail(Exception fault) => _source.TrySetException(fault);

    public bool TryCancel() => _source.TrySetCanceled();
}

/// <summary>A <see cref="Completion{T}"/> without a value.</summary>
public sealed class Completion
{
    private readonly TaskCompletionSource _source = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task Task => _source.Task;

    public bool TrySet() => _source.TrySetResult();

    public bool TryFail(Exception fault) => _source.TrySetException(fault);

    public bool TryCancel() => _source.TrySetCanceled();
}
