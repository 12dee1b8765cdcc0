/*
 * Wires a real runner, with its input, speed, ability and time managers, to fake modules and steps
 * it frame by frame. The constructor builds the roads and data, a test may then change _data, and
 * StartRun passes everything on and starts the run. From then on RunTo, RunFor and Press advance
 * the frames, in which Tick updates the managers and the runner. Events end up as names in
 * _raised, which tests compare in order.
 */
using System.Numerics;
using Talvo.Abilities.Ingame;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Revive;
using Talvo.Timing;
using Talvo.Track;

namespace Talvo.Tests.Run;

/// <summary>
/// Base class for tests that steer a runner by keyboard along two straight 100 m roads. The runner moves at 10 m/s; jumps and slides cover
/// 8 m.
/// </summary>
public abstract class RunnerTest : StageTest
{
    private protected readonly FakeInputDevice _device;
    private protected readonly FakeRunModules _run = new();
    private protected readonly InGameData _data = new();
    private protected readonly TimeManager _time = new();
    private protected readonly GameSpeedManager _speed;
    private protected readonly InputManager _input = new();
    private protected readonly TalvoIngameAbilityManager _abilities;
    private protected readonly CharacterManager _runner = new();
    private protected readonly CharacterEvents _events;
    private protected readonly List<string> _raised = [];
    private protected readonly Road _firstRoad;
    private protected readonly Road _secondRoad;
    private protected readonly SceneObject _agent = SceneObject.Template("Agent");

    /// <summary>
    /// The device is needed twice, by the base constructor and by the field, so a second
    /// constructor receives the one instance.
    /// </summary>
    protected RunnerTest()
        : this(new FakeInputDevice()) { }

    private RunnerTest(FakeInputDevice device)
        : base(new() { TestClock = DateTime.UnixEpoch, Input = device })
    {
        _device = device;
        // Emptied before CharacterEvents is looked up below. The other way round, _events would
        // belong to a discarded set and hear nothing.
        EventLocator.Destroy();
        EffectRecorder.Played.Clear();
        _events = EventLocator.Find<CharacterEvents>();
        _firstRoad = MakeRoad("First");
        _secondRoad = MakeRoad("Second");
        TestRoads.Join(_firstRoad, _secondRoad);
        _run.FirstRoad = _firstRoad;

        _agent.Add<Animator>();
        EffectRecorder.AddTo(_agent);
        _data.CharacterData.CharacterPrefab = _agent;
        _data.CharacterData.CharacterClass = new()
        {
            Speed = 10,
            JumpHeight = 1.7f,
            JumpDistance = 8,
            SwipeSpeed = 18,
            SlideDistance = 8,
            FallingSpeed = 12,
            JumpCurve = Curve.Smooth((0, 0), (0.45f, 1), (0.9f, 0), (1, -0.6f)),
        };
        _data.SpeedChanges = [new(1000, 2)];
        _speed = new()
        {
            _gameData = _data,
            _statistics = new(),
            _timeManager = _time,
        };
        _abilities = new() { _gameData = _data, _reviveManager = new ReviveManager() };
    }

    private protected Vector3 Position => _runner.transform.Position;

    /// <summary>
    /// Measured on the current road, so it starts again at zero on the second one: at Z = 105 it is
    /// about 5, while Position keeps counting.
    /// </summary>
    private protected float Distance => _runner.PathTransform.GetDistanceOnRoad();

    public override void Dispose()
    {
        _speed.Destroy();
        base.Dispose();
    }

    /// <summary>Places the runner on the road and starts the run.</summary>
    private protected void StartRun()
    {
        // Speed and abilities are initialised first because the control providers and the runner
        // receive them. Changes to _data belong before this call.
        _speed.Init();
        _abilities.Init();
        var onFoot = new TalvoCharacterControlProvider
        {
            _gameData = _data,
            _timeManager = _time,
            _abilityManager = _abilities,
        };
        var vehicle = new TalvoVehicleControlProvider { _gameData = _data, _timeManager = _time };
        onFoot.Init();
        vehicle.Init();
        _runner._inputManager = _input;
        _runner._ingameData = _data;
        _runner._abilityManager = _abilities;
        _runner._gameSpeedManager = _speed;
        _runner._characterControlProvider = onFoot;
        _runner._vehicleControlProvider = vehicle;
        _runner._world = _run;
        _runner._pigeonManager = _run;
        _runner._bossManager = _run;
        _runner._cameraManager = _run;
        _runner._gameLogic = _run;
        _runner._powerupManager = _run;
        _runner._gameplaySessionManager = _run;
        _runner.Init();
        // Subscribed before a test can add its own handlers, so "dead" is recorded before a Revive
        // subscribed after StartRun is called.
        _runner.CharacterPreDie += () => _raised.Add("dies");
        _runner.CharacterDied += () => _raised.Add("dead");
        _runner.Start();

        var frames = new SceneObject("Frames").Add<FrameCallbacks>();
        frames.OnEach = Tick;
        // The time scale is applied late in the frame, after Tick has let the managers and the
        // runner make their requests.
        frames.OnLate = () => _time.LateTick(Clock.Delta);
        Run(2);
    }

    /// <summary>Steps frames until the runner reaches the distance on the current road.</summary>
    private protected void RunTo(float distance)
    {
        // Returns at once if the runner is already beyond the distance. The distance must lie
        // within the current road, as the value starts again on the next one; the frame limit
        // turns an endless wait into a failure.
        for (var frame = 0; Distance < distance; frame++)
        {
            Assert.True(frame < 10000, $"The runner is stuck at {Distance}.");
            Run();
        }
    }

    /// <summary>
    /// Rounded rather than cut off, so that a quotient just below a whole number does not lose a
    /// frame.
    /// </summary>
    private protected void RunFor(float seconds) => Run((int)MathF.Round(seconds / Clock.FixedDelta));

    /// <summary>
    /// Holds the key for one frame. The release is read only in the next frame, so two presses of
    /// the same key need a frame between them to count as two.
    /// </summary>
    private protected void Press(KeyCode key)
    {
        _device.Press(key);
        Run();
        _device.Press();
    }

    /// <summary>Records the given name whenever its event is raised.</summary>
    private protected void Listen(params (string Name, Korvat.Core.Dispatch Event)[] events)
    {
        // The names share _raised with "dies" and "dead", so a test can check the order across
        // different events.
        foreach (var (name, dispatch) in events)
            dispatch.AddListener(() => _raised.Add(name));
    }

    private protected LaneObjectObstacle PutObstacle(
        LaneObjectObstacle.ObstacleObjectType type,
        Lane lane,
        float distance,
        float bottom = 0,
        float top = 2,
        float length = 0.4f
    )
    {
        // Turns the edges into a size and a centre: bottom 0 and top 2 give a height of 2 centred
        // at 1.
        var obstacle = Put<LaneObjectObstacle>(lane, distance, "LaneObject", new(1.2f, top - bottom, length), (top + bottom) / 2);
        obstacle.ObstacleType = type;
        return obstacle;
    }

    private protected LaneObjectPickup PutPickup(LaneObjectPickup.PickupObjectType type, float distance)
    {
        // A cube of 0.5 m centred at 0.6, so it reaches from 0.35 to 0.85 above the road.
        var pickup = Put<LaneObjectPickup>(Lane.Middle, distance, "Pickupable", new(0.5f), 0.6f);
        pickup.PickupType = type;
        return pickup;
    }

    /// <summary>Places a box-shaped lane object on the first road.</summary>
    private protected T Put<T>(Lane lane, float distance, string layer, Vector3 size, float height)
        where T : LaneObjectBase, new()
    {
        var sceneObject = new SceneObject(typeof(T).Name);
        // Lanes are 1.4 m apart around the middle, so Left1 is at -1.4 and Right1 at 1.4.
        sceneObject.Transform.Position = new(lane.ToInt() * 1.4f, 0, distance);
        EffectRecorder.AddTo(sceneObject);
        var root = new SceneObject("root", sceneObject.Transform);
        root.Add<MeshRenderer>();
        // The collider sits on a child of its own because its layer is what tells obstacles from
        // pickups.
        var part = new SceneObject("part", sceneObject.Transform) { Layer = Layers.Number(layer) };
        var box = part.Add<BoxCollider>();
        box.Center = new(0, height, 0);
        box.Size = size;
        var laneObject = sceneObject.Add<T>();
        laneObject.Init();
        laneObject.Activate();
        return laneObject;
    }

    private protected RoadTrigger PutTrigger(RoadTrigger.TriggerType type, float distance)
    {
        var trigger = new SceneObject("Trigger").Add<RoadTrigger>();
        trigger.Transform.Position = new(0, 0, distance);
        // Wide enough to be hit from any lane used here, and high enough to reach a runner flying
        // at 4 m.
        trigger.SceneObject.Add<BoxCollider>().Size = new(6, 20, 0.5f);
        trigger.Type = type;
        return trigger;
    }

    private static Road MakeRoad(string name)
    {
        var road = TestRoads.MakeTemplate(name, 100);
        road.InitRoadLogic();
        TestRoads.AddGround(road, 0, 100, 0);
        return road;
    }

    /// <summary>
    /// The runner comes last so that it acts on the input, abilities and speed of the same frame.
    /// </summary>
    private void Tick()
    {
        _abilities.OnUpdate(Clock.Delta);
        _input.OnUpdate(Clock.Delta);
        _speed.OnUpdate(Clock.Delta);
        _runner.OnUpdate(Clock.Delta);
    }
}
