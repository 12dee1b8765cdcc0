namespace Korvat.Core;

/// <summary>
/// The listeners of one event. Enumeration indexes the live list, so listeners added or removed by a callback affect the current raise.
/// Listeners whose owner was collected are skipped and removed afterwards.
/// </summary>
internal sealed class ListenerList<TAction>
    where TAction : Delegate
{
    private readonly List<ActionReference<TAction>> _actions = [];

    public void Add(TAction action) => _actions.Add(new(action, owner: null));

    /// <summary>A listener with a null owner is never called.</summary>
    public void Add(object? owner, TAction action) => _actions.Add(new(action, new WeakReference(owner)));

    /// <summary>Removes the first listener with this callback and moves the last listener into its slot.</summary>
    public void Remove(TAction action)
    {
        for (var i = 0; i < _actions.Count; i++)
            if (_actions[i].Action.Equals(action))
            {
                _actions[i] = _actions[^1];
                _actions.RemoveAt(_actions.Count - 1);
                return;
            }
    }

    public void Clear() => _actions.Clear();

    public Enumerator GetEnumerator() => new(_actions);

    public struct Enumerator(List<ActionReference<TAction>> actions)
    {
        private int _next;
        private bool _foundDead;

        public TAction Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (_next < actions.Count)
            {
                var listener = actions[_next++];
                if (listener.IsAlive)
                {
                    Current = listener.Action;
                    return true;
                }
                _foundDead = true;
            }
            if (_foundDead)
                actions.RemoveAll(static listener => !listener.IsAlive);
            return false;
        }
    }
}
