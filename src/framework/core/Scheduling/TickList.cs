namespace Korvat.Core;

/// <summary>
/// Weak references in registration order. Enumeration removes collected entries and allows entries to be added and removed meanwhile.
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

    /// <summary>Clears the object's first entry. Only the enumerator unlinks nodes, so an iteration in progress stays valid.</summary>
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

    /// <summary>Reads one entry ahead, so entries added by the last entry's tick are visited in the next iteration.</summary>
    public struct Enumerator(LinkedList<Utils.WeakReference<T>> entries)
    {
        private LinkedListNode<Utils.WeakReference<T>>? _next = entries.First;

        public T Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (_next is { } node)
            {
                while (node.Next is { } removed && removed.Value == Removed)
                    entries.Remove(removed);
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
