namespace Korvat.Utils;

public static class ListUtils
{
    public static void AddUnique<T>(this IList<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    /// <summary>Puts the last element in the place of the removed one, so the order changes.</summary>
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
