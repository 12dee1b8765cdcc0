namespace Korvat.Core;

/// <summary>A subscribe-only view of an event.</summary>
public sealed class DispatchListener(Dispatch listener)
{
    public void AddListener(Action action) => listener.AddListener(action);

    public void AddListener(object? owner, Action action) => listener.AddListener(owner, action);

    public void RemoveListener(Action action) => listener.RemoveListener(action);
}

/// <inheritdoc cref="DispatchListener"/>
public sealed class DispatchListener<T>(Dispatch<T> listener)
{
    public void AddListener(Action<T> action) => listener.AddListener(action);

    public void AddListener(object? owner, Action<T> action) => listener.AddListener(owner, action);

    public void RemoveListener(Action<T> action) => listener.RemoveListener(action);
}

/// <inheritdoc cref="DispatchListener"/>
public sealed class DispatchListener<T, U>(Dispatch<T, U> listener)
{
    public void AddListener(Action<T, U> action) => listener.AddListener(action);

    public void AddListener(object? owner, Action<T, U> action) => listener.AddListener(owner, action);

    public void RemoveListener(Action<T, U> action) => listener.RemoveListener(action);
}

/// <inheritdoc cref="DispatchListener"/>
public sealed class DispatchListener<T, U, V>(Dispatch<T, U, V> listener)
{
    public void AddListener(Action<T, U, V> action) => listener.AddListener(action);

    public void AddListener(object? owner, Action<T, U, V> action) => listener.AddListener(owner, action);

    public void RemoveListener(Action<T, U, V> action) => listener.RemoveListener(action);
}
