using System.Numerics;
using Korvat.Core.Modular;
using Talvo.GameLogic;
using Talvo.Pools;

namespace Talvo.Track;

/// <summary>
/// Spawns lane objects as the runner approaches, updates them, and despawns them behind the runner. Filters replace placeholder names in
/// schemes.
/// </summary>
public partial class TalvoLaneObjectGenerator : LaneObjectGenerator, IUpdateableModule, IGameLogicModule
{
    /// <summary>
    /// Objects behind a fork are culled while they are farther than this to the side of the runner, who is then not on their branch.
    /// </summary>
    private const float BranchViewWidth = 11;

    /// <summary>
    /// Metres behind the runner at which a drone counts as passed. A slow frame can carry the runner this far into a drone before the
    /// collision is resolved.
    /// </summary>
    private const float PassedDistance = 2;

    private static readonly Vector3 _mirrorVector = new(-1, 1, 1);

    [Inject]
    internal IInGameConfig _gameConfig = null!;

    [Inject]
    internal InGameData _ingameData = null!;

    [Inject]
    internal IRunner _characterManager = null!;

    private readonly Dictionary<string, SharedPoolAccessor<LaneObjectBase>> _pools = [];
    private readonly Dictionary<string, LaneObjectSettings> _settings = [];
    private readonly List<LaneObjectWrapper> _laneObjects = new(256);
    private float _removeDistanceSqr;

    public void Init()
    {
        _removeDistanceSqr = _gameConfig.LaneObjectRemoveDistance * _gameConfig.LaneObjectRemoveDistance;
        foreach (var (pool, settings) in _ingameData.LevelData.LaneObjects)
        {
            _pools.Add(pool.Name, pool);
            _settings.Add(pool.Name, settings);
        }
    }

    public void OnUpdate(float deltatime)
    {
        var runner = _characterManager.transform;
        var position = runner.Position;
        DeSpawnObjects(position, runner.Forward);
        SpawnNear(position);
        RaiseCoins(deltatime, position.Y);
        UpdateLaneObjects(deltatime, position, runner.Forward);
    }

    public void ReviveReset()
    {
        foreach (var wrapper in _laneObjects)
            (wrapper.LaneObject as LaneObjectMoving)?.ReviveReset(_characterManager.PathTransform);
    }

    /// <summary>Silently breaks the breakable obstacles and removes the pickups in front of the runner, on all lanes.</summary>
    public void ClearAhead(float distance)
    {
        var runner = _characterManager.transform;
        for (var i = _laneObjects.Count - 1; i >= 0; i--)
        {
            var laneObject = _laneObjects[i].LaneObject;
            var offset = laneObject.Transform.Position - runner.Position;
            if (offset.Length() > distance || Vector3.Dot(offset, runner.Forward) < 0)
                continue;
            if (laneObject is LaneObjectObstacle { IsBreakable: true } obstacle)
                obstacle.BreakSilently();
            else if (laneObject is LaneObjectPickup)
                DeSpawn(i);
        }
    }

    public void DespawnLaneObjectsByName(string name)
    {
        for (var i = _spawners.Count - 1; i >= 0; i--)
            if (_spawners[i].Name == name)
                Release(i);
        for (var i = _laneObjects.Count - 1; i >= 0; i--)
            if (_laneObjects[i].Name == name)
                DeSpawn(i);
    }

    public void DeSpawnAllObjects()
    {
        for (var i = _spawners.Count - 1; i >= 0; i--)
            Release(i);
        for (var i = _laneObjects.Count - 1; i >= 0; i--)
            DeSpawn(i);
    }

    /// <summary>Does nothing: lane objects pause through the time scale.</summary>
    public void OnPause() { }

    /// <inheritdoc cref="OnPause"/>
    public void OnResume() { }

    public void Destroy()
    {
        foreach (var pool in _pools.Values)
            pool.Destroy();
        _pools.Clear();
        _laneObjects.Clear();
    }

    private void DeSpawnObjects(Vector3 runner, Vector3 forward)
    {
        for (var i = _laneObjects.Count - 1; i >= 0; i--)
            if (IsBehinde(_laneObjects[i].LaneObject.Transform.Position, runner, forward))
                DeSpawn(i);
        for (var i = _spawners.Count - 1; i >= 0; i--)
            if (IsBehinde(_spawners[i].Transform.Position, runner, forward))
                Release(i);
    }

    /// <summary>True if the position is beyond the remove distance and not ahead of the runner.</summary>
    private bool IsBehinde(Vector3 position, Vector3 runner, Vector3 forward)
    {
        var delta = position - runner;
        return delta.LengthSquared() > _removeDistanceSqr && Vector3.Dot(delta, forward) < 0.5f;
    }

    private void UpdateLaneObjects(float deltaTime, Vector3 runner, Vector3 forward)
    {
        for (var i = 0; i < _laneObjects.Count; i++)
        {
            var laneObject = _laneObjects[i].LaneObject;
            if (laneObject.NeedDespawn)
            {
                DeSpawn(i--);
                continue;
            }
            laneObject.UpdateCharacterPosition(deltaTime, runner);
            var sideways = MathF.Abs(laneObject.Transform.Position.X - runner.X);
            laneObject.SceneObject.SetCulled(_laneObjects[i].IsBehindFork && sideways > BranchViewWidth);
            if (Vector3.Dot(runner - laneObject.Transform.Position, forward) > PassedDistance)
                OnPassed(laneObject);
        }
    }

    private static void OnPassed(LaneObjectBase laneObject)
    {
        // Culled objects are on the branch that the runner did not take.
        if (
            laneObject is LaneObjectObstacle
            {
                IsDrone: true,
                ObstacleState: LaneObjectObstacle.State.Normal,
                SceneObject.IsCulled: false
            } drone
        )
            drone.End(LaneObjectObstacle.Ending.Passed);
    }

    private void DeSpawn(int index)
    {
        _laneObjects[index].DeSpawn();
        _laneObjects.RemoveAt(index);
    }
}
