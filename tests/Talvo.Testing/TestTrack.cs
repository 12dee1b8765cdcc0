/*
 * Assembles a playable track out of the real generators, world and pools, with this class standing
 * in as both runner and difficulty manager. Tests first register content, which collects in
 * private lists, in the pool and in Data. Start then builds one data set from the lists, wires it
 * into the generators and the world, and puts the runner on the first road. After that, Advance or
 * RunTo moves the runner and lets the world and lane objects react, and End tears everything down.
 * Content belongs before Start, because the data set and pools are built there.
 */
using System.Numerics;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.Pools;
using Talvo.Track;

namespace Talvo.Testing;

/// <summary>
/// A complete track with a runner that only moves forward. Add roads, schemes and lane objects, then call <see cref="Start"/>. By default
/// any road and scheme may be selected.
/// </summary>
internal sealed class TestTrack : IRunner, DifficultyManager
{
    private readonly StandardSharedPool _pool = new();
    private readonly List<Road> _roads = [];
    private readonly List<LaneObjectScheme> _schemes = [];
    private readonly List<RoadTypeData> _roadTypes = [];

    public StandardLevelSetup Level { get; set; } = new() { MainPart = new StandardLevelPartSetup { LoopSegments = [Any()] } };
    public InGameData Data { get; } = new();
    public RoadGeneratorBase Roads { get; } = new();
    public TalvoLaneObjectGenerator LaneObjects { get; } = new();
    public TalvoWorld World { get; } = new();
    public PathTransform PathTransform { get; } = PathTransform.Create("Runner", null, Lane.Middle, 0);
    public Transform transform => PathTransform.Transform;
    public float Distance { get; private set; }
    public bool IsFlying { get; set; }
    public float Difficulty { get; set; } = 1;

    public static SegmentSetup Any(params SegmentRestriction[] restrictions) =>
        new TalvoSegmentSetupManual(100, restrictions, false, 0, [], []);

    public static SegmentSetup Only(RoadType type) => Any(new SegmentRestriction { IsOneOfRoadTypes = [type] });

    public Road AddRoad(string name, float length = 70, RoadType type = RoadType.StraightNormal3Lanes)
    {
        var road = TestRoads.MakeTemplate(name, length);
        road.Type = type;
        AddRoad(road, name);
        // Registers settings that hold only the type. As the first settings for a type win, a test
        // that wants its own must call AddRoadType before this method.
        AddRoadType(new() { roadType = type });
        return road;
    }

    public void AddRoad(Road template, string key)
    {
        // Changes the template passed in: its PrefabId becomes the key.
        template.PrefabId = key;
        _roads.Add(template);
    }

    /// <summary>The first settings added for a type are used.</summary>
    public void AddRoadType(RoadTypeData settings)
    {
        if (!_roadTypes.Exists(known => known.roadType == settings.roadType))
            _roadTypes.Add(settings);
    }

    public LaneObjectScheme AddScheme(string name, string text, RoadType type = RoadType.StraightNormal3Lanes, int difficulty = 1)
    {
        var scheme = LaneObjectScheme.Parse(type, text);
        (scheme.Name, scheme.PrefabId, scheme.Layout, scheme.Difficulty) = (name, name, name, difficulty);
        _schemes.Add(scheme);
        return scheme;
    }

    public T AddLaneObject<T>(
        string name,
        int poolSize = 10,
        int max = 100,
        LaneObjectSpawnDistance distance = LaneObjectSpawnDistance.Medium
    )
        where T : LaneObjectBase, new()
    {
        var template = SceneObject.Template(name);
        template.Layer = Layers.Number("LaneObject");
        template.Add<BoxCollider>();
        _ = new SceneObject("root", template.Transform);
        var laneObject = template.Add<T>();
        // The pool must exist under this name before AddPool runs, because AddPool looks its
        // accessor up by the same key and assumes that it is found.
        _pool.AddPool<LaneObjectBase>(name, [laneObject], poolSize, max, _pool.DefaultGroup);
        AddPool(name, poolSize, distance);
        return laneObject;
    }

    public void AddLaneObject(LaneObjectData laneObject)
    {
        _pool.AddPool<LaneObjectBase>(laneObject.Prefab, laneObject.PoolInstance, laneObject.MaxPoolInstances, _pool.DefaultGroup);
        AddPool(laneObject.Prefab.PrefabID, laneObject.PoolInstance, laneObject.SpawnDistance);
    }

    /// <param name="level">A level setup from the game's content, or null to use <see cref="Level"/>.</param>
    public Road Start(LevelSetup? level = null)
    {
        _pool.SpawnMissingPools();
        // The same data set instance goes to the level data, the road generator, the world and the
        // navigator factory, so they agree on which roads and schemes exist.
        var roads = Data.LevelData.WorldDataSet = new(_schemes, _roads, _roadTypes);
        Roads._dataSet = roads;
        Roads.Init();
        (LaneObjects._gameConfig, LaneObjects._ingameData, LaneObjects._characterManager) = (new TalvoIngameConfig(), Data, this);
        LaneObjects.Init();
        (World._level, World._dataset, World._navigatorFactory) = (level ?? Level, roads, new TalvoNavigatorFactory(roads));
        (World._roadGenerator, World._laneObjectGenerator) = (Roads, LaneObjects);
        (World._difficultyManager, World._gameData, World._runner) = (this, Data, this);
        World.Init();
        var first = World.SpawnStart(Vector3.Zero, Quaternion.Identity, null, 25);
        // The runner can only be placed once SpawnStart has returned the first road. Advance
        // relies on this position.
        PathTransform.SetPosition(first, Lane.Middle, 0);
        return first;
    }

    public void End()
    {
        // The generators are destroyed before the pool that supplies the lane objects.
        LaneObjects.Destroy();
        Roads.Destroy();
        _pool.Destroy();
    }

    /// <summary>Advances the runner by one frame.</summary>
    public void Advance(float step)
    {
        // Remembered before the move, so that a step onto another road can be noticed below.
        var road = PathTransform.Road;
        PathTransform.Move(step);
        PathTransform.RecalculateWorldPosition(true);
        Distance += step;
        // Roads are refreshed only on a change of road. The second argument is the distance at
        // which the new road begins: with 75 run in total and 5 of it on this road, that is 70.
        if (PathTransform.Road != road)
            World.RefreshRoads(PathTransform.Road!, Distance - PathTransform.GetDistanceOnRoad());
        // Lane objects get one fixed time step per call, however long the distance step is.
        LaneObjects.OnUpdate(Clock.FixedDelta);
    }

    /// <summary>
    /// Moves in steps of at most 0.25 and shortens the last one to stop at the target: from 0 to
    /// 0.6 the steps are 0.25, 0.25 and 0.1. Does nothing if the target is already reached.
    /// </summary>
    public void RunTo(float distance)
    {
        while (Distance < distance)
            Advance(Math.Min(0.25f, distance - Distance));
    }

    bool IRunner.IsFlyMode() => IsFlying;

    /// <summary>
    /// Pause, Start and Reset do nothing, so Difficulty keeps the value that the test has set.
    /// </summary>
    void DifficultyManager.Pause() { }

    void DifficultyManager.Start() { }

    void DifficultyManager.Reset() { }

    private void AddPool(string key, int poolSize, LaneObjectSpawnDistance distance) =>
        Data.LevelData.LaneObjects.Add(_pool.GetAccessor<LaneObjectBase>(key)!, new() { PoolSize = poolSize, SpawnDistance = distance });
}
