namespace Korvat.Core;

/// <summary>
/// A typed event. Listeners are called in the order they were added, though removal changes the order. An exception from a listener
/// propagates to the caller of Raise. A listener with an owner is dropped when the owner is garbage collected, provided the callback does
/// not capture the owner.
/// </summary>
public class Dispatch : BaseDispatch
{
    private readonly ListenerList<Action> _actions = new();
    private readonly DispatchListener _listener;

    public Dispatch() => _listener = new(this);

    public virtual void AddListener(Action action) => _actions.Add(action);

    public virtual void AddListener(object? owner, Action action) => _actions.Add(owner, action);

    public virtual void RemoveListener(Action action) => _actions.Remove(action);

    public override void RemoveAllListeners() => _actions.Clear();

    public virtual void Raise()
    {
        foreach (var action in _actions)
            action();
    }

    /// <summary>Returns a subscribe-only view of this event.</summary>
    public virtual DispatchListener GetDispatchListener() => _listener;
}

/// <inheritdoc cref="Dispatch"/>
public class Dispatch<T> : BaseDispatch
{
    private readonly ListenerList<Action<T>> _actions = new();
    private readonly DispatchListener<T> _listener;

    public Dispatch() => _listener = new(this);

    public void AddListener(Action<T> action) => _actions.Add(action);

    public void AddListener(object? owner, Action<T> action) => _actions.Add(owner, action);

    public void RemoveListener(Action<T> action) => _actions.Remove(action);

    public override void RemoveAllListeners() => _actions.Clear();

    public void Raise(T argument)
    {
        foreach (var action in _actions)
            action(argument);
    }

    public DispatchListener<T> GetDispatchListener() => _listener;
}

/// <inheritdoc cref="Dispatch"/>
public class Dispatch<T, U> : BaseDispatch
{
    private readonly ListenerList<Action<T, U>> _actions = new();
    private readonly DispatchListener<T, U> _listener;

    public Dispatch() => _listener = new(this);

    public void AddListener(Action<T, U> action) => _actions.Add(action);

    public void AddListener(object? owner, Action<T, U> action) => _actions.Add(owner, action);

    public void RemoveListener(Action<T, U> action) => _actions.Remove(action);

    public override void RemoveAllListeners() => _actions.Clear();

    public void Raise(T first, U second)
    {
        foreach (var action in _actions)
            action(first, second);
    }

    public DispatchListener<T, U> GetDispatchListener() => _listener;
}

/// <inheritdoc cref="Dispatch"/>
public class Dispatch<T, U, V> : BaseDispatch
{
    private readonly ListenerList<Action<T, U, V>> _actions = new();
    private readonly DispatchListener<T, U, V> _listener;

    public Dispatch() => _listener = new(this);

    public void AddListener(Action<T, U, V> action) => _actions.Add(action);

    public void AddListener(object? owner, Action<T, U, V> action) => _actions.Add(owner, action);

    public void RemoveListener(Action<T, U, V> action) => _actions.Remove(action);

    public override void RemoveAllListeners() => _actions.Clear();

    public void Raise(T first, U second, V third)
    {
        foreach (var action in _actions)
            action(first, second, third);
    }

    public DispatchListener<T, U, V> GetDispatchListener() => _listener;
}
