using Stage;

namespace Korvat.Utils;

public static class IListExtensions
{
    /// <summary>Shuffles the list in place, using the shared random number generator.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = SharedRandom.Range(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
