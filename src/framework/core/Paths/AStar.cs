/*
 * Finds a cheapest path through a graph that is known only through two delegates, both of which
 * must be set before Search. Search takes nodes from a queue ordered by estimated total cost, and
 * records the best known route to each as a parent link. When the end is taken out, Path follows
 * those links back to the start. The queue, the open dictionary and the closed set are local to a
 * call.
 */
namespace Korvat.Model;

public interface IPathFinder<Domain>
{
    /// <summary>Returns the path from start to end inclusive, or null if there is none.</summary>
    List<Domain>? Search(Domain start, Domain end);
}

/// <summary>A* shortest-path search over an arbitrary graph.</summary>
public sealed class AStar<Domain> : IPathFinder<Domain>
    where Domain : notnull
{
    /// <summary>Returns the neighbours of a node. The list may be reused between calls.</summary>
    public Func<Domain, List<Domain>>? StepFunction { get; set; }

    /// <summary>The cost of a step, also used as the heuristic.</summary>
    public Func<Domain, Domain, float>? DistanceFunction { get; set; }

    /// <summary>
    /// Decides which values count as the same node in the open and closed lookups; null means
    /// default equality.
    /// </summary>
    public IEqualityComparer<Domain>? Comparer { get; set; }

    public List<Domain>? Search(Domain start, Domain end)
    {
        var step = StepFunction ?? throw new ApplicationException("Requires StepFunction");
        var distance = DistanceFunction ?? throw new ApplicationException("Requires DistanceFunction");
        var first = new Node { Value = start };
        var queue = new PriorityQueue<float, Node>();
        // Open mirrors the queue by value, so a node that is already waiting can be found and
        // improved.
        var open = new Dictionary<Domain, Node>(Comparer) { [start] = first };
        var closed = new HashSet<Domain>(Comparer);
        queue.Enqueue(first, 0);
        while (!queue.IsEmpty)
        {
            var node = queue.Dequeue();
            open.Remove(node.Value);
            // Tested on removal, not on discovery, because a cheaper route to the end may turn up
            // while it waits. If start equals end, the path is that single node.
            if (node.Value.Equals(end))
                return node.Path();
            // Closed nodes are not revisited, so the path is sure to be the cheapest only if the
            // distance obeys the triangle inequality. Closing before the loop also skips a node
            // listed as its own neighbour.
            closed.Add(node.Value);
            foreach (var next in step(node.Value))
            {
                if (closed.Contains(next))
                    continue;
                var cost = node.Cost + distance(node.Value, next);
                // Cost so far plus the direct distance left: cost 3, a step of 1 and 4 remaining
                // give 8.
                var estimate = cost + distance(next, end);
                if (!open.TryGetValue(next, out var known))
                {
                    open[next] = known = new Node { Value = next };
                    queue.Enqueue(known, estimate);
                }
                else if (estimate < known.Estimate)
                    queue.Replace(known, known.Estimate, estimate);
                else
                    continue;
                (known.Parent, known.Cost, known.Estimate) = (node, cost, estimate);
            }
        }
        // The queue ran dry: everything reachable was visited without meeting the end.
        return null;
    }

    private sealed class Node
    {
        public Node? Parent;
        public float Cost;
        public float Estimate;
        public required Domain Value;

        public List<Domain> Path()
        {
            var path = new List<Domain>();
            // The start has no parent, which ends the walk. Values are gathered from end to start,
            // hence the reversal.
            for (var node = this; node is not null; node = node.Parent)
                path.Add(node.Value);
            path.Reverse();
            return path;
        }
    }
}
