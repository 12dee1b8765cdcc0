namespace Korvat.Core;

/// <summary>
/// Weakly held objects in the order of their registration. A walk with <see cref="First"/> and <see cref="Next"/> drops those that
/// are gone and allows the ticks to add and remove entries.
/// </summary>
internal sealed class TickList<T>
    where T : class
{
    private readonly LinkedList<Utils.WeakReference<T>> _entries = [];
    private LinkedListNode<Utils.WeakReference<T>>? _next;

    public IEnumerable<T> Alive => _entries.Select(entry => entry.Target).OfType<T>();

    public void Add(T? target)
    {
        if (target is not null)
            _entries.AddLast(new Utils.WeakReference<T>(target));
    }

    public void Remove(T? target)
    {
        for (var node = _entries.First; node is not null && target is not null; node = node.Next)
            if (node.Value.Target == target)
            {
                Remove(node);
                return;
            }
    }

    public T? First()
    {
        _next = _entries.First;
        return Next();
    }

    /// <summary>Looks one entry ahead: what the last entry's tick adds is ticked from the next walk on.</summary>
    public T? Next()
    {
        while (_next is { } node)
        {
            _next = node.Next;
            if (node.Value.Target is { } target)
                return target;
            _entries.Remove(node);
        }
        return null;
    }

    private void Remove(LinkedListNode<Utils.WeakReference<T>> node)
    {
        if (node == _next)
            _next = node.Next;
        _entries.Remove(node);
    }
}
