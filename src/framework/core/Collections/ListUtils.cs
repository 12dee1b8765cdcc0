namespace Korvat.Utils;

public static class ListUtils
{
    public static void AddUnique<T>(this IList<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    /// <summary>Removes an element by moving the last element into its slot, which changes the order.</summary>
    public static void RemoveFast<T>(this IList<T> list, T target)
    {
        var index = list.IndexOf(target);
        if (index < 0)
            return;
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (var item in sequence)
            action(item);
    }
}
