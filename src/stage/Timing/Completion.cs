namespace Stage;

/// <summary>
/// A thread-safe task source. The first completion wins and later ones return false. Continuations never run inside the completing call; on
/// the main thread they run in step 4 of a frame.
/// </summary>
public sealed class Completion<T>
{
    private readonly TaskCompletionSource<T> _source = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task<T> Task => _source.Task;

    public bool TrySet(T value) => _source.TrySetResult(value);
}

/// <summary>A <see cref="Completion{T}"/> without a value.</summary>
public sealed class Completion
{
    private readonly TaskCompletionSource _source = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task Task => _source.Task;

    public bool TrySet() => _source.TrySetResult();

    public bool TryFail(Exception exception) => _source.TrySetException(exception);
}
