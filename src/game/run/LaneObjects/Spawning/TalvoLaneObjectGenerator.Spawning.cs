/*
 * Turns the entries of a scheme into pending spawners with world poses, and replaces these with
 * pooled lane objects once the runner is near. SpawnObjects converts the roots, nests the children
 * inside their parents and queues the roots in _spawners. On each update SpawnNear takes the roots
 * in range, spawns their whole trees into _laneObjects and recycles the spawners. Init has to fill
 * _settings and _pools first, and a filter affects just the roads converted while it is
 * registered.
 */
using System.Numerics;
using Korvat.Logging;
using Talvo.Pools;

namespace Talvo.Track;

/// <content>Creates spawners for each new road and spawns them when the runner is in range.</content>
public partial class TalvoLaneObjectGenerator
{
    private static readonly Spawner.Factory SpawnerFactory = new();

    private readonly ObjectPool<Spawner> _spawnerPool = new(SpawnerFactory, SpawnerFactory, 256);

    /// <summary>The root spawners.</summary>
    private readonly List<Spawner> _spawners = new(200);
    private readonly Dictionary<string, ILaneObjectFilter> _laneObjectFilters = [];

    /// <exception cref="ArgumentException">A filter for the same name is already registered.</exception>
    public void AddLaneObjectFilter(ILaneObjectFilter filter) => _laneObjectFilters.Add(filter.GetFilteredLaneObjectName(), filter);

    /// <summary>
    /// Removes by name, so the entry goes even if another filter instance was registered under that
    /// name.
    /// </summary>
    public void RemoveLaneObjectFilter(ILaneObjectFilter filter) => _laneObjectFilters.Remove(filter.GetFilteredLaneObjectName());

    public void ClearLaneObjectFilters() => _laneObjectFilters.Clear();

    public void SpawnObjects(
        Road road,
        LaneObjectScheme? scheme,
        string segmentGuid,
        float distance,
        bool cleanStartSection,
        float cleanstartRange
    )
    {
        if (scheme == null)
            return;
        SimpleTransform pose = road.Transform;
        var clearedRange = cleanStartSection ? cleanstartRange : 0;
        foreach (var source in scheme.Spawners)
        {
            // A root that Convert rejects takes its whole subtree with it, since children are
            // reached through their parent.
            if (source.IsRoot && Convert(road, pose, scheme, source, segmentGuid, distance, clearedRange) is { } spawner)
                _spawners.Add(spawner);
        }
        // The awake range can be read only from a spawned object, so objects near the origin are
        // spawned at once and tested against the cleared range there.
        if (cleanStartSection)
            SpawnNear(Vector3.Zero, cleanstartRange);
    }

    /// <summary>Returns null if a filter removes the spawner or it lies within the cleared range.</summary>
    private Spawner? Convert(
        Road road,
        SimpleTransform pose,
        LaneObjectScheme scheme,
        LaneObjectSpawner source,
        string segmentGuid,
        float distance,
        float clearedRange = 0
    )
    {
        // A road that starts at 100 with an entry at Z 25 gives 125. This is computed before
        // filtering, so a replacement with another position keeps the distance of the entry it
        // replaces.
        var distanceFromStart = distance + source.Transform.Position.Z;
        if (_laneObjectFilters.TryGetValue(source.Name, out var filter))
        {
            if (filter.Filter(source, segmentGuid, distanceFromStart) is not { } replacement)
                return null;
            // The replacement also determines which children are looked up below. Its own name is
            // not filtered again.
            source = replacement;
        }
        // Measured in road space from the road's origin. With a range of 0 the test is never true,
        // which is how children pass here; Spawn tests them later.
        if (source.Transform.Position.LengthSquared() < clearedRange * clearedRange)
            return null;
        // Init fills _settings and _pools with the same keys, so a name that passes here is also
        // found by the pool lookup in Spawn.
        if (!_settings.TryGetValue(source.Name, out var settings))
        {
            Log.Error("Settings not found for {0}. Scheme: {1}", source.Name, scheme.Name);
            return null;
        }
        var spawnDistance = _gameConfig.LaneObjectSpawnDistances[settings.SpawnDistance];
        // A reused spawner is reset only in its children and mirror flag, so the other fields must
        // be assigned here. MirrorTransform may stay stale while Mirror is false.
        var spawner = _spawnerPool.Get();
        spawner.scheme = scheme;
        spawner.Name = source.Name;
        spawner.Speed = source.Speed;
        spawner.StartMovingDistance = source.StartMovingDistance;
        spawner.DistanceFromStart = distanceFromStart;
        spawner.SpawnDistanceSqr = spawnDistance * spawnDistance;
        spawner.RoadSegment = road;
        spawner.IsBehindFork = IsBehindFork(road);
        spawner.Transform = source.Transform.RelativeTo(pose);
        spawner.Mirror = road.MirrorLanes;
        // X is negated before the conversion to world space, so an object at X 3 moves to -3
        // across the road however the road is turned. The rotation is kept.
        if (road.MirrorLanes)
            spawner.MirrorTransform = (source.Transform with { Position = source.Transform.Position * _mirrorVector }).RelativeTo(pose);
        // Roots are skipped because SpawnObjects queues them itself, and they would otherwise
        // spawn twice.
        foreach (var child in scheme.GetChildSpawners(source) ?? [])
            if (!child.IsRoot && Convert(road, pose, scheme, child, segmentGuid, distance) is { } childSpawner)
                spawner.Children.Add(childSpawner);
        return spawner;
    }

    /// <param name="clearedRange">At the start of a run, the radius around the origin that no object's awake range may reach into.</param>
    private void SpawnNear(Vector3 position, float? clearedRange = null)
    {
        // Runs backwards because Release moves the last spawner into the freed slot, and that one
        // has already been checked.
        for (var i = _spawners.Count - 1; i >= 0; i--)
        {
            var spawner = _spawners[i];
            if (spawner.SpawnDistanceSqr <= Vector3.DistanceSquared(position, spawner.Transform.Position))
                continue;
            Spawn(spawner, clearedRange);
            Release(i);
        }
    }

    /// <summary>
    /// Children are spawned even if the pool returns no object for the parent or the parent is put
    /// back.
    /// </summary>
    private void Spawn(Spawner spawner, float? clearedRange)
    {
        var pool = _pools[spawner.Name];
        if (pool.Spawn(spawner.Transform.Position, spawner.Transform.Rotation) is { } laneObject)
        {
            // DoNotMirror belongs to the object, so the choice of pose has to wait until it is
            // spawned.
            if (spawner.Mirror && !laneObject.DoNotMirror)
                Mirror(laneObject, spawner.MirrorTransform);
            // With an awake range of 10 and a cleared range of 30, an object 35 from the origin
            // goes back to the pool. In normal play clearedRange is null, which makes the
            // comparison false, so the object is kept.
            if (laneObject.Transform.Position.Length() < laneObject.GetAwakeRange() + clearedRange)
                pool.DeSpawn(laneObject);
            else
                Track(laneObject, spawner, pool);
        }
        foreach (var child in spawner.Children)
            Spawn(child, clearedRange);
    }

    private static void Mirror(LaneObjectBase laneObject, SimpleTransform pose)
    {
        laneObject.Transform.SetPose(pose.Position, pose.Rotation);
        if (laneObject.MirrorScale)
            laneObject.Transform.LocalScale = _mirrorVector;
    }

    private void Track(LaneObjectBase laneObject, Spawner spawner, SharedPoolAccessor<LaneObjectBase> pool)
    {
        if (laneObject is LaneObjectMoving moving)
        {
            moving.Speed = spawner.Speed;
            moving.StartMovingDistance = spawner.StartMovingDistance;
            moving.InitPosition(spawner.RoadSegment);
        }
        else if (laneObject is LaneObjectPickup pickup)
            pickup.DistanceFromStart = spawner.DistanceFromStart;
        // The height is read after mirroring and InitPosition. RaiseCoins lifts coins from this
        // level and lowers them back to it.
        _laneObjects.Add(new(laneObject, spawner.Name, pool, laneObject.Transform.Position.Y, spawner.IsBehindFork));
    }

    /// <summary>
    /// Starts at the parent, so objects on the fork road itself do not count as behind it.
    /// </summary>
    private static bool IsBehindFork(Road road)
    {
        for (var previous = road.parentRoad; previous != null; previous = previous.parentRoad)
            if (previous.RoadLogicInstance.UseLaneConnection)
                return true;
        return false;
    }

    /// <summary>Swap-removes the spawner and returns it to the pool.</summary>
    private void Release(int index)
    {
        // Must come before the slot is overwritten, or the spawner would be lost to the pool.
        Recycle(_spawners[index]);
        _spawners[index] = _spawners[^1];
        _spawners.RemoveAt(_spawners.Count - 1);
    }

    private void Recycle(Spawner spawner)
    {
        // Children go first, because resetting the parent empties the list that leads to them.
        foreach (var child in spawner.Children)
            Recycle(child);
        _spawnerPool.Add(spawner);
    }
}
