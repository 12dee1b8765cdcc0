/*
 * Searches scene hierarchies level by level, so the match nearest the roots wins, and within a
 * level the first in list order.
 */
using Stage;

namespace Talvo.Effects;

public static class FxUtils
{
    /// <summary>Breadth-first search for a component in the given hierarchies.</summary>
    public static K? FindManager<K>(IReadOnlyList<Transform> roots)
        where K : Component
    {
        while (roots.Count > 0)
        {
            foreach (var root in roots)
                if (root.SceneObject.Get<K>() is { } manager)
                    return manager;
            // A level without children leaves an empty list, which ends the loop.
            roots = [.. roots.SelectMany(root => root.Children)];
        }
        return null;
    }
}
