namespace Korvat.Core;

/// <summary>
/// The listeners of one event. Enumeration indexes the live list, so listeners added or removed by a callback affect the current raise.
/// Listeners that are removed during a raise, and those whose owner was garbage-collected, are skipped and leave the list after the raise.
/// Thread-safe, because logging raises an event on any thread.
/// </summary>
internal sealed class ListenerList<TAction>
    where TAction : Delegate
{
    private static readonly ActionReference<TAction> Removed = new(null!, new WeakReference(null));

    private readonly List<ActionReference<TAction>> _actions = [];

    /// <summary>
    /// Number of enumerations in progress. While there are any, <see cref="Remove"/> keeps the list's length, because enumerators store an
    /// index.
    /// </summary>
    private int _raises;
    private bool _hasDead;

    public void Add(TAction action) => Add(new ActionReference<TAction>(action, owner: null));

    /// <summary>A listener with a null owner is never called.</summary>
    public void Add(object? owner, TAction action) => Add(new ActionReference<TAction>(action, new WeakReference(owner)));

    /// <summary>Removes the first listener with this callback. Outside a raise, the last listener moves into its slot.</summary>
    public void Remove(TAction action)
    {
        lock (_actions)
            for (var i = 0; i < _actions.Count; i++)
            {
                if (!action.Equals(_actions[i].Action))
                    continue;
                if (_raises > 0)
                {
                    _actions[i] = Removed;
                    _hasDead = true;
                    return;
                }
                _actions[i] = _actions[^1];
                _actions.RemoveAt(_actions.Count - 1);
                return;
            }
    }

    public void Clear()
    {
        lock (_actions)
            _actions.Clear();
    }

    public Enumerator GetEnumerator()
    {
        lock (_actions)
            _raises++;
        return new(this);
    }

    private void Add(ActionReference<TAction> listener)
    {
        lock (_actions)
            _actions.Add(listener);
    }

    /// <summary>Returns the next living listener and advances the index, or returns null at the end.</summary>
    private TAction? Next(ref int index)
    {
        lock (_actions)
            while (index < _actions.Count)
            {
                var listener = _actions[index++];
                if (listener.IsAlive)
                    return listener.Action;
                _hasDead = true;
            }
        return null;
    }

    private void EndRaise()
    {
        lock (_actions)
        {
            if (--_raises > 0 || !_hasDead)
                return;
            _actions.RemoveAll(static listener => !listener.IsAlive);
            _hasDead = false;
        }
    }

    public struct Enumerator(ListenerList<TAction> list) : IDisposable
    {
        private int _next;

        public TAction Current { get; private set; } = null!;

        public bool MoveNext() => (Current = list.Next(ref _next)!) != null;

        public readonly void Dispose() => list.EndRaise();
    }
}
