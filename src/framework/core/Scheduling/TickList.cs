namespace Korvat.Core;

/// <summary>
/// Weakly held objects in the order of their registration. Enumerating is the walk that ticks them: it drops those that are gone,
/// and the ticks may add and remove entries.
/// </summary>
internal sealed class TickList<T>
    where T : class
{
    private static readonly Utils.WeakReference<T> Removed = new(null);

    private readonly LinkedList<Utils.WeakReference<T>> _entries = [];

    public void Add(T? target)
    {
        if (target is not null)
            _entries.AddLast(new Utils.WeakReference<T>(target));
    }

    /// <summary>Empties the first entry of the object; only the walk takes entries out, so a running one loses no place.</summary>
    public void Remove(T? target)
    {
        for (var node = _entries.First; node is not null && target is not null; node = node.Next)
            if (node.Value.Target == target)
            {
                node.Value = Removed;
                return;
            }
    }

    public void Clear()
    {
        for (var node = _entries.First; node is not null; node = node.Next)
            node.Value = Removed;
    }

    public Enumerator GetEnumerator() => new(_entries);

    /// <summary>Looks one entry ahead: what the last entry's tick adds is ticked from the next walk on.</summary>
    public struct Enumerator(LinkedList<Utils.WeakReference<T>> entries)
    {
        private LinkedListNode<Utils.WeakReference<T>>? _next = entries.First;

        public T Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (_next is { } node)
            {
                _next = node.Next;
                if (node.Value.Target is { } target)
                {
                    Current = target;
                    return true;
                }
                entries.Remove(node);
            }
            return false;
        }
    }
}
