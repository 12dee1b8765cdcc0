/*
 * Stands in for the runner's modules with a single object, so that calls to different modules land
 * in one list in the order they were made. Tests steer the answers through the settable properties
 * and fields, and read Calls and CurrentControl afterwards. Members that these tests do not expect
 * to be reached throw, which makes an unexpected call visible.
 */
using System.Numerics;
using Talvo.Bosses;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.GameLogic;
using Talvo.Player;
using Talvo.Powerups;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Tests.Run;

/// <summary>Fakes the modules that the runner depends on and records the calls made to them.</summary>
internal sealed class FakeRunModules
    : World,
        IBossManager,
        IPigeonManager,
        ICameraManager,
        IGameLogic,
        IPowerupManager,
        IGameplaySessionManager,
        IBoostersManager,
        ITutorialServiceIngame
{
    public readonly List<string> Calls = [];
    /// <summary>
    /// Has to be set before the runner asks for the first road's transform, which is read without a
    /// null check.
    /// </summary>
    public Road? FirstRoad;
    public bool CanFightBoss { get; set; }
    public IngameTutorialStep.Events RequestedEvent { get; set; }

    public bool NeedRevive { get; set; }
    public bool FreeRevive { get; set; }
    public IControl? CurrentControl { get; private set; }
    /// <summary>
    /// Returns this object, so boosters are recorded in the same list as all other calls.
    /// </summary>
    public IBoostersManager BoostersManager => this;

    public int RoadsBehindOfCharacter { get; set; }
    public int RoadsInFrontOfCharacter { get; set; }

    public Road? GetFirstRoad() => FirstRoad;

    public Road? GetCurrentRoad() => null;

    public SimpleTransform GetFirstRoadTransform() => FirstRoad!.Transform;

    public void ChangeEnvironment(WorldPartType gameMode) => throw new NotSupportedException();

    public void Clear() => throw new NotSupportedException();

    public Road EndSubEnvironment() => throw new NotSupportedException();

    public Road SpawnStart(Vector3 position, Quaternion rotation, WorldPartType? gameMode, float cleanLaneObjectsAtRange) =>
        throw new NotSupportedException();

    /// <summary>
    /// The distance is rounded to whole metres so that tests can compare exact strings despite
    /// small differences between frames.
    /// </summary>
    public void RefreshRoads(Road characterAt, float distanceTakenToRoad) =>
        Calls.Add($"{characterAt.Name} begins at {distanceTakenToRoad:0}");

    public LaneObjectSpawner? GetNextPigeon(LaneObjectSpawner spawner, float distance) => null;

    public bool CanSpawnBoss() => CanFightBoss;

    public void ChargerPickup() => Calls.Add("charge");

    public void PickUpPigeon(LaneObjectPigeon pigeon, Road road, Transform character) => Calls.Add("pigeon");

    public void EnadbleDefaultCamera() => Calls.Add("cut to run camera");

    public Task SwitchBackFromFlyMode()
    {
        Calls.Add("blend to run camera");
        // A completed task lets a caller that awaits it go on at once, within the same frame.
        return Task.CompletedTask;
    }

    public void DeSpawnPowerups() => Calls.Add("no more suitcases");

    /// <summary>
    /// Kept so that tests can read values of the active control, such as its speed.
    /// </summary>
    public void SetCurrentInGameRun(IControl control) => CurrentControl = control;

    public void PickupBooster(BoostersType type) => Calls.Add(type.ToString());

    public CharacterSkin GetTutorialCharacter() => throw new NotSupportedException();

    public void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent) => Calls.Add($"show {tutorialEvent}");

    /// <summary>
    /// Answers true for one event only. Until a test sets RequestedEvent, that is the event with
    /// the enum value zero.
    /// </summary>
    public bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent) => tutorialEvent == RequestedEvent;
}
