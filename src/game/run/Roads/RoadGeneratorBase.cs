/*
 * Keeps one pool of prepared road copies per template and a map of the roads now on the track.
 * Init fills the pools; Spawn takes a road from its pool and registers it, and Attach also links
 * it to its parent, either at the end or once per junction lane. RemoveRoads and Clear unlink
 * roads and return them to their pools. The links set here are what path movement and distance
 * queries follow.
 */
using System.Numerics;
using Korvat.Core.Modular;
using Stage;
using Talvo.Pools;

namespace Talvo.Track;

/// <inheritdoc cref="RoadGenerator"/>
public class RoadGeneratorBase : RoadGenerator, IModule
{
    private const int InitialPoolSize = 3;
    private const int MaxRoads = 10;

    [Inject]
    internal WorldDataSet _dataSet = null!;

    private readonly List<RoadFilter> _filters = [];
    private readonly Dictionary<uint, PrototypePool<Road>> _pools = [];
    /// <summary>
    /// Keyed by the pooled object's InstanceId, which is the id that GetRoad, Attach and
    /// RemoveRoads expect.
    /// </summary>
    private readonly Dictionary<uint, Road> _activeRoads = [];
    private SceneObject? _roadParent;

    /// <summary>Must be called after the filters are added.</summary>
    public void Init()
    {
        _roadParent = new("Roads");
        InitPools();
    }

    public void AddFilter(RoadFilter filter) => _filters.Add(filter);

    public void ClearFilters() => _filters.Clear();

    public void RemoveFilter(RoadFilter filter) => _filters.Remove(filter);

    public Road? GetRoad(uint instanceId) => _activeRoads.GetValueOrDefault(instanceId);

    /// <summary>
    /// Returns null if the template has no pool or the pool yields no road; nothing is registered
    /// then.
    /// </summary>
    public Road? Spawn(uint roadId, Vector3 position, Quaternion rotation)
    {
        if (_pools.GetValueOrDefault(roadId)?.Spawn(position, rotation) is not { } road)
            return null;
        road.SetRoadGenerator(this);
        _activeRoads.Add(road.InstanceId, road);
        return road;
    }

    public Road[] Attach(uint roadId, uint roadParent)
    {
        if (GetRoad(roadParent) is not { } parent)
            return [];
        return parent.RoadLogicInstance.UseLaneConnection ? AttachToLanes(roadId, parent) : AttachToEnd(roadId, parent);
    }

    /// <summary>
    /// Unknown or repeated ids are skipped, because a road is pooled only if it was still in the
    /// map.
    /// </summary>
    public void RemoveRoads(IReadOnlyList<uint> roadInstanceIds)
    {
        for (var i = 0; i < roadInstanceIds.Count; i++)
            if (_activeRoads.Remove(roadInstanceIds[i], out var road))
                DeSpawnIntoPool(road);
    }

    public void Clear()
    {
        foreach (var road in _activeRoads.Values)
            DeSpawnIntoPool(road);
        _activeRoads.Clear();
    }

    public void Destroy()
    {
        foreach (var pool in _pools.Values)
            pool.Destroy();
        _pools.Clear();
        _activeRoads.Clear();
        Objects.Destroy(_roadParent);
    }

    /// <summary>Prepares each template once; the pooled roads are copies of the prepared one.</summary>
    private void InitPools()
    {
        var idGenerator = new BasePoolIdGenerator();
        foreach (var descriptor in _dataSet.Roads)
        {
            var road = Objects.Instantiate(descriptor.RoadPrefab);
            // Filters run in the order added, each receiving the previous result. They must
            // precede InitRoadLogic, which instantiates the lanes from whatever template and
            // constraint the road holds by then.
            foreach (var filter in _filters)
                road = filter.Filter(road);
            road.InitRoadLogic();
            _pools.Add(descriptor.Id, PrototypePool<Road>.GetPool(road, InitialPoolSize, MaxRoads, _roadParent!.Transform, idGenerator));
        }
    }

    private Road[] AttachToEnd(uint roadId, Road parent)
    {
        var end = parent.RoadLogicInstance.GetConnectionPointAbsPosition();
        if (Spawn(roadId, end.Position, end.Rotation) is not { } road)
            return [];
        // Both directions are needed: childRoad leads movement forward, while parentRoad serves
        // backward movement and distance queries. Road.Activate clears both, so linking has to
        // follow activation.
        parent.childRoad = road;
        road.parentRoad = parent;
        return [road];
    }

    private Road[] AttachToLanes(uint roadId, Road parent)
    {
        var roads = new List<Road>();
        foreach (var connection in parent.RoadLogicInstance.LaneConnections)
        {
            // Each connection gets its own road from the same template. A failed spawn leaves that
            // lane unconnected, and the result is then shorter than the list of connections.
            if (SpawnLaneConnected(roadId, connection.To, parent.RoadLogicInstance.GetEndOfLane(connection.From)) is not { } road)
                continue;
            parent.laneConnectchildren[connection.From] = road;
            // Must equal the key used in laneConnectchildren, since Disconnect finds the parent's
            // entry through it.
            road.parentLane = connection.From;
            road.parentRoad = parent;
            roads.Add(road);
        }
        return [.. roads];
    }

    /// <summary>Spawns a road so that the given lane starts at the given pose.</summary>
    private Road? SpawnLaneConnected(uint roadId, Lane connectedLane, SimpleTransform pend)
    {
        if (Spawn(roadId, pend.Position, pend.Rotation) is not { } road)
            return null;
        // The spawned road is already rotated, so the gap between its lane start and the target
        // can be closed by shifting alone: a lane start at x = 12 with a target of x = 10 moves
        // the road by -2.
        road.Transform.Position += pend.Position - road.RoadLogicInstance.GetStartOfLane(connectedLane).Position;
        road.RoadLogicInstance.UpdatePosition();
        return road;
    }

    /// <summary>
    /// Leaves _activeRoads to the callers. RoadDescriptorId must match the id the pool was created
    /// under, or the lookup throws.
    /// </summary>
    private void DeSpawnIntoPool(Road road)
    {
        road.Disconnect();
        road.Transform.SetPose(default, Quaternion.Identity);
        _pools[road.RoadDescriptorId].DeSpawn(road);
    }
}
