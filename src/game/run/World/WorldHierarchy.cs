using Korvat.Logging;

namespace Talvo.Track;

/// <summary>
/// The tree of the roads that lie on the track, by their instance ids. The oldest is its root, a junction has several children, and
/// the track grows at the leaves.
/// </summary>
public class WorldHierarchy
{
    private readonly Dictionary<uint, Node> _nodes = [];
    private readonly HashSet<Node> _leaves = [];
    private Node? _root;

    /// <summary>Begins anew with one road.</summary>
    public void Reset(uint rootInstanceId, SegmentPosition position)
    {
        _nodes.Clear();
        _leaves.Clear();
        _root = Add(rootInstanceId, null, position);
    }

    /// <summary>The parent is no leaf from now on, even if it gets no children.</summary>
    public void AddNodes(IEnumerable<uint> instanceIds, uint parentInstanceId, SegmentPosition position)
    {
        if (!_nodes.TryGetValue(parentInstanceId, out var parent))
        {
            Log.Error("[WorldHierarchy] Parent road not exists!");
            return;
        }
        _leaves.Remove(parent);
        foreach (var instanceId in instanceIds)
        {
            if (_nodes.ContainsKey(instanceId))
            {
                Log.Error("[WorldHierarchy] Road with instanceId exists!");
                return;
            }
            Add(instanceId, parent, position);
        }
    }

    public void AddNode(uint instanceId, uint parentInstanceId, SegmentPosition position)
    {
        if (_nodes.ContainsKey(instanceId))
            Log.Error("[WorldHierarchy] Road with instanceId exists!");
        else
            AddNodes([instanceId], parentInstanceId, position);
    }

    public uint[] GetLeaves() => [.. _leaves.Select(leaf => leaf.InstanceId)];

    /// <summary>Where in the main part the road was drawn. It must be in the tree.</summary>
    public SegmentPosition GetPosition(uint instanceId) => _nodes[instanceId].Position;

    /// <summary>The nearest first.</summary>
    public List<uint> GetParents(uint instanceId) => [.. Above(instanceId).Select(node => node.InstanceId)];

    /// <summary>The roads above the first one, up to the last one; null when that does not lie above it.</summary>
    public List<uint>? GetRoadsBetween(uint first, uint last)
    {
        var roads = new List<uint>();
        if (first == last || !_nodes.ContainsKey(first))
            return roads;
        foreach (var node in Above(first))
        {
            roads.Add(node.InstanceId);
            if (node.InstanceId == last)
                return roads;
        }
        return null;
    }

    public List<uint>? GetRoadsBetweenRootAnd(uint instanceId) => GetRoadsBetween(instanceId, _root!.InstanceId);

    /// <summary>How many steps up; -1 when the other road does not lie above the leaf.</summary>
    public int LeafDistance(uint leafInstanceId, uint distanceFromInstanceId) =>
        _nodes.ContainsKey(leafInstanceId) ? GetRoadsBetween(leafInstanceId, distanceFromInstanceId)?.Count ?? -1 : -1;

    public int LeafDistanceFromRoot(uint leafInstanceId) => LeafDistance(leafInstanceId, _root!.InstanceId);

    /// <summary>Keeps only this road and what lies behind it on the track. Gives the removed ones.</summary>
    public List<uint> RemoveSubTree(uint instanceId)
    {
        var removed = new List<uint>();
        if (!_nodes.TryGetValue(instanceId, out var kept))
            return removed;
        Remove(_root!, kept, removed);
        _root = kept;
        return removed;
    }

    /// <summary>Removes the other branches of the junction before this road, with all that lies behind them.</summary>
    public List<uint> RemoveSiblings(uint instanceId)
    {
        var removed = new List<uint>();
        if (_nodes.GetValueOrDefault(instanceId) is { In: { } parent } kept)
            foreach (var sibling in parent.Out.ToArray())
                Remove(sibling, kept, removed);
        return removed;
    }

    public uint[] GetAllNodes() => [.. _nodes.Keys];

    private Node Add(uint instanceId, Node? parent, SegmentPosition position)
    {
        var node = new Node
        {
            InstanceId = instanceId,
            Position = position,
            In = parent,
        };
        _nodes.Add(instanceId, node);
        _leaves.Add(node);
        parent?.Out.Add(node);
        return node;
    }

    private IEnumerable<Node> Above(uint instanceId)
    {
        for (var node = _nodes.GetValueOrDefault(instanceId)?.In; node != null; node = node.In)
            yield return node;
    }

    /// <summary>Children go before their parents.</summary>
    private void Remove(Node node, Node kept, List<uint> removed)
    {
        if (node == kept)
            return;
        foreach (var child in node.Out.ToArray())
            Remove(child, kept, removed);
        node.In?.Out.Remove(node);
        foreach (var child in node.Out)
            child.In = null;
        _leaves.Remove(node);
        _nodes.Remove(node.InstanceId);
        removed.Add(node.InstanceId);
    }

    public class Node
    {
        public uint InstanceId { get; set; }

        /// <summary>Where in the main part the road was drawn.</summary>
        public SegmentPosition Position { get; set; }
        public List<Node> Out { get; set; } = new(3);
        public Node? In { get; internal set; }
    }
}
