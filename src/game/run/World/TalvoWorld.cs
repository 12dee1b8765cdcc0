/*
 * Builds the track and keeps it filled around the runner. Init comes first, because it creates the
 * navigator and provider manager that the other steps share. SpawnStart then clears the old track,
 * places a first road and fills the stretch ahead, and RefreshRoads moves that window each time
 * the runner enters a road. The hierarchy stores a main-part position per road, so a rebuild can
 * resume from where the runner is instead of from where the navigator has got to.
 */
using System.Numerics;
using Korvat.Core.Modular;
using Talvo.GameLogic;

namespace Talvo.Track;

/// <inheritdoc cref="World"/>
public partial class TalvoWorld : World, IModule
{
    /// <summary>Metres at the start of a track that are kept free of obstacles.</summary>
    internal const float ClearedStart = 25;

    [Inject]
    internal LevelSetup _level = null!;

    [Inject]
    internal TalvoWorldDataSet _dataset = null!;

    [Inject]
    internal NavigatorFactory _navigatorFactory = null!;

    [Inject]
    internal RoadGenerator _roadGenerator = null!;

    [Inject]
    internal LaneObjectGenerator _laneObjectGenerator = null!;

    [Inject]
    internal DifficultyManager _difficultyManager = null!;

    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal IRunner _runner = null!;

    private readonly WorldHierarchy _worldHierarchy = new();
    private WorldNavigator _navigator = null!;
    private TalvoSegmentProviderManager _segmentProviderManager = null!;
    /// <summary>
    /// Set by RefreshRoads and cleared when a start road is spawned; while it is null, the runner's
    /// position is taken from the first road.
    /// </summary>
    private Road? _roadOnCharacter;
    private Road? _firstRoad;
    private SimpleTransform _firstRoadTransform;

    public int RoadsBehindOfCharacter { get; set; } = 1;
    public int RoadsInFrontOfCharacter { get; set; } = 2;

    public void Init()
    {
        _segmentProviderManager = new() { RewardingSchemeFrequency = _gameData.LevelData.RewardingSchemeFrequency };
        // A starting value only: GetSegment overwrites it with the current difficulty before each
        // pick.
        _segmentProviderManager.SetDifficulty(1);
        _segmentProviderManager.SetWorldDataSet(_dataset);
        _navigator = _navigatorFactory.CreateWorldNavigator(_level, _segmentProviderManager);
    }

    public Road? GetCurrentRoad() => _roadOnCharacter;

    public Road? GetFirstRoad() => _firstRoad;

    public SimpleTransform GetFirstRoadTransform() => _firstRoadTransform;

    /// <summary>
    /// Roads already spawned stay on the track, so the return point is the navigator's position,
    /// not the runner's.
    /// </summary>
    public void ChangeEnvironment(WorldPartType gameMode) => ChangeWorldPart(gameMode, _navigator.GetCurrentMainPosition());

    public void Clear() => _roadGenerator.Clear();

    public Road EndSubEnvironment()
    {
        _navigator.EndWorldPart();
        // The mode is null because EndWorldPart has already moved the navigator; a type here would
        // switch parts again.
        return SpawnStart(Vector3.Zero, Quaternion.Identity, null, ClearedStart);
    }

    public Road SpawnStart(Vector3 position, Quaternion rotation, WorldPartType? gameMode, float cleanLaneObjectsAtRange)
    {
        // Roads ahead of the runner are about to be discarded, so the main part must resume after
        // the runner's own road: on index 4, it resumes from 5 even if the navigator has reached
        // 7. This has to precede SpawnStartRoad, which resets the hierarchy that the position is
        // read from.
        if (gameMode != null)
            ChangeWorldPart(gameMode, GetPositionOfCharacter());
        _roadGenerator.Clear();
        _laneObjectGenerator.DeSpawnAllObjects();
        _firstRoad = SpawnStartRoad(position, rotation, cleanLaneObjectsAtRange);
        // With the default of 2, this asks for 3 roads, where RefreshRoads asks for 2.
        UpdateFrontRoads(RoadsInFrontOfCharacter + 1, _runner.Distance);
        _firstRoadTransform = _firstRoad.Transform;
        return _firstRoad;
    }

    public void RefreshRoads(Road characterAt, float distanceTakenToRoad)
    {
        RemoveRoadsBehind(characterAt);
        _roadOnCharacter = characterAt;
        UpdateFrontRoads(RoadsInFrontOfCharacter, distanceTakenToRoad);
    }

    public void Destroy() { }

    /// <summary>The main part later resumes after the given position.</summary>
    private void ChangeWorldPart(WorldPartType kind, SegmentPosition position) => _navigator.ChangeWorldPart(kind, ++position);

    /// <summary>The main-part position of the runner's current road.</summary>
    private SegmentPosition GetPositionOfCharacter() =>
        (_roadOnCharacter ?? _firstRoad) is { } road ? _worldHierarchy.GetPosition(road.InstanceId) : default;

    private Road SpawnStartRoad(Vector3 position, Quaternion rotation, float cleanLaneObjectsAtRange)
    {
        var segment = GetSegment();
        // Read before Advance moves the navigator, so that the hierarchy stores the position this
        // road came from and not that of the next one.
        var mainPosition = _navigator.GetCurrentMainPosition();
        Advance(segment, mainPosition);
        var road = _roadGenerator.Spawn(segment.RoadId, position, rotation)!;
        SpawnObjects(road, segment, Guid.NewGuid().ToString(), _runner.Distance, true, cleanLaneObjectsAtRange);
        // The new road becomes both the root and the only leaf, so following roads attach to it.
        _worldHierarchy.Reset(road.InstanceId, mainPosition);
        _roadOnCharacter = null;
        return road;
    }

    private void SpawnObjects(Road road, Segment segment, string segmentGuid, float distance, bool isStart = false, float cleanRange = 0)
    {
        _laneObjectGenerator.SpawnObjects(road, _dataset.GetScheme(segment.SchemeId), segmentGuid, distance, isStart, cleanRange);
        // The extension scheme is laid on the same road with the same guid, start flag and cleared
        // range as the main one.
        if (segment.HasExtension)
            _laneObjectGenerator.SpawnObjects(
                road,
                _dataset.GetScheme(segment.ExtensionSchemeId),
                segmentGuid,
                distance,
                isStart,
                cleanRange
            );
    }
}
