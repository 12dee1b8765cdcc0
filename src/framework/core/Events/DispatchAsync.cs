namespace Korvat.Core;

/// <summary>
/// An event whose listeners return tasks and are awaited in sequence. An exception stops the sequence and faults the returned task.
/// </summary>
public class DispatchAsync<T> : BaseDispatch
{
    private readonly ListenerList<Func<T, Task>> _actions = new();

    public void AddListener(Func<T, Task> action) => _actions.Add(action);

    public void AddListener(object? owner, Func<T, Task> action) => _actions.Add(owner, action);

    public void RemoveListener(Func<T, Task> action) => _actions.Remove(action);

    public override void RemoveAllListeners() => _actions.Clear();

    public async Task RaiseAsync(T argument)
    {
        foreach (var action in _actions)
            await action(argument);
    }
}
