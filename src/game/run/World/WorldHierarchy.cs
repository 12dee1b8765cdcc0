using Korvat.Logging;

namespace Talvo.Track;

/// <summary>
/// The tree of roads on the track, by instance id. The oldest road is the root, a junction has several children, and new roads attach to
/// the leaves.
/// </summary>
public class WorldHierarchy
{
    private readonly Dictionary<uint, Node> _nodes = [];
    private readonly HashSet<Node> _leaves = [];
    private Node? _root;

    /// <summary>Clears the tree and adds a root.</summary>
    public void Reset(uint rootInstanceId, SegmentPosition position)
    {
        _nodes.Clear();
        _leaves.Clear();
        _root = Add(rootInstanceId, null, position);
    }

    /// <summary>The parent stops being a leaf even if no children are added.</summary>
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

    /// <summary>The road's position in the main part. The road must be in the tree.</summary>
    public SegmentPosition GetPosition(uint instanceId) => _nodes[instanceId].Position;

    /// <summary>Returns the ancestors, nearest first.</summary>
    public List<uint> GetParents(uint instanceId) => [.. Ancestors(instanceId).Select(node => node.InstanceId)];

    /// <summary>The ancestors of the first road up to and including the last; null if the last is not an ancestor.</summary>
    public List<uint>? GetRoadsBetween(uint first, uint last)
    {
        var roads = new List<uint>();
        if (first == last || !_nodes.ContainsKey(first))
            return roads;
        foreach (var node in Ancestors(first))
        {
            roads.Add(node.InstanceId);
            if (node.InstanceId == last)
                return roads;
        }
        return null;
    }

    public List<uint>? GetRoadsBetweenRootAnd(uint instanceId) => GetRoadsBetween(instanceId, _root!.InstanceId);

    /// <summary>The number of steps up from the leaf; -1 if the other road is not an ancestor.</summary>
    public int LeafDistance(uint leafInstanceId, uint distanceFromInstanceId) =>
        _nodes.ContainsKey(leafInstanceId) ? GetRoadsBetween(leafInstanceId, distanceFromInstanceId)?.Count ?? -1 : -1;

    public int LeafDistanceFromRoot(uint leafInstanceId) => LeafDistance(leafInstanceId, _root!.InstanceId);

    /// <summary>Makes this road the root and removes everything outside its subtree. Returns the removed ids.</summary>
    public List<uint> RemoveSubTree(uint instanceId)
    {
        var removed = new List<uint>();
        if (!_nodes.TryGetValue(instanceId, out var keep))
            return removed;
        Remove(_root!, keep, removed);
        _root = keep;
        return removed;
    }

    /// <summary>Removes the road's siblings and their subtrees.</summary>
    public List<uint> RemoveSiblings(uint instanceId)
    {
        var removed = new List<uint>();
        if (_nodes.GetValueOrDefault(instanceId) is { In: { } parent } keep)
            foreach (var sibling in parent.Out.ToArray())
                Remove(sibling, keep, removed);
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

    private IEnumerable<Node> Ancestors(uint instanceId)
    {
        for (var node = _nodes.GetValueOrDefault(instanceId)?.In; node != null; node = node.In)
            yield return node;
    }

    /// <summary>Removes children before their parents.</summary>
    private void Remove(Node node, Node keep, List<uint> removed)
    {
        if (node == keep)
            return;
        foreach (var child in node.Out.ToArray())
            Remove(child, keep, removed);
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

        /// <summary>The road's position in the main part.</summary>
        public SegmentPosition Position { get; set; }
        public List<Node> Out { get; set; } = new(3);
        public Node? In { get; internal set; }
    }
}
