namespace Korvat.Model;

/// <summary>A min-priority queue; values of equal priority leave in insertion order.</summary>
public sealed class PriorityQueue<Priority, Value>
    where Priority : notnull
{
    private readonly SortedDictionary<Priority, LinkedList<Value>> list = [];

    public bool IsEmpty => list.Count == 0;

    public void Enqueue(Value value, Priority priority)
    {
        if (!list.TryGetValue(priority, out var values))
            list[priority] = values = [];
        values.AddLast(value);
    }

    public Value Dequeue()
    {
        var (priority, values) = list.First();
        var value = values.First!.Value;
        values.RemoveFirst();
        RemoveIfEmpty(priority);
        return value;
    }

    public Value Peek() => list.First().Value.First!.Value;

    /// <summary>Changes a value's priority and puts it behind the values that already have that priority.</summary>
    public void Replace(Value value, Priority oldPriority, Priority newPriority)
    {
        list[oldPriority].Remove(value);
        RemoveIfEmpty(oldPriority);
        Enqueue(value, newPriority);
    }

    public override string ToString() => string.Concat(list.Values.SelectMany(values => values).Select(value => $"{value}, "));

    private void RemoveIfEmpty(Priority priority)
    {
        if (list[priority].Count == 0)
            list.Remove(priority);
    }
}
