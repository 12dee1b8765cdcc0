/*
 * Tests a car ride through GameplaySessionManager: its tachometer, its closing bonus and the
 * pickups it spawns. The constructor links session, objectives and car without a real level and
 * listens to the events that report performance and bonus. Handing the car to SetCurrentInGameRun
 * starts a ride, and handing over a character control ends it. Time and metres come from the tests
 * alone, through Drive or raised distance events.
 */
using Talvo.Character;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Objectives;
using Talvo.Powerups;
using Talvo.Score;
using Talvo.Tests.Player;
using Talvo.Timing;
using Talvo.Track;

namespace Talvo.Tests.RunLogic;

/// <summary>Tests a ride within a run. A crash costs a fifth of the tachometer.</summary>
public class VehicleRunTests : PlayerTest
{
    private readonly InGameData _data = new();
    private readonly ObjectiveManager _objectives;
    private readonly GameplaySessionManager _session;
    private readonly CarControl _car;
    /// <summary>
    /// Each bonus appends two numbers, score first and then distance.
    /// </summary>
    private readonly List<float> _bonus = [];
    private float _performance;

    public VehicleRunTests()
        : base(
            """
            {"General": {"kind": 27, "prototypes": [
                {"id": 27.9.1.1}, {"id": 27.9.1.2, "value": 2}, {"id": 27.9.1.18, "value": 0.5}, {"id": 27.9.1.19, "value": 20},
                {"id": 27.6.1.5}, {"id": 27.6.1.6}, {"id": 27.6.1.7, "value": 100}, {"id": 27.6.1.8, "value": 2},
                {"id": 27.9.1.20, "value": 0.1}, {"id": 27.9.1.21, "value": 0.1}]}}
            """
        )
    {
        _data.CharacterSkin = Agent;
        _data.LevelData.Environment = GameEnvironmentType.Venice;
        _data.GameMode.LevelData = new(0, 0, 0, 0, "", 0, 0, new Objective?[2, 3], new Objective?[2, 3], 0, 0, 0, 1, SetType.Common);
        // The objectives are initialised before the session, which receives them as a finished
        // object.
        _objectives = new() { _gameData = _data };
        _objectives.Init();
        _session = new() { _objectiveManager = _objectives, _loGenerator = new() };
        _session.Init();
        _car = new(new() { Speed = 10 }, new TimeManager());
        // Keeps only the latest performance, so a test has to drive at least a step before reading
        // it.
        EventLocator.Find<CharacterEvents>().VehicleModeUpdate.AddListener((performance, _) => _performance = performance);
        EventLocator.Find<ScoreEvents>().BonusGained.AddListener((score, distance) => _bonus.AddRange([score, distance]));
    }

    [Fact]
    public void The_tachometer_rises_until_the_car_touches_something()
    {
        _session.SetCurrentInGameRun(_car);
        Drive(3);
        // Fits a start at 0.5 and a rise of 1/15 per second: 0.5 + 3/15 = 0.7.
        Assert.Equal(0.7f, _performance, 0.001f);
        Assert.Equal(10.5f, _car.Speed, 0.01f);

        EventLocator.Find<CharacterEvents>().CarCrash.Raise(LaneObjectType.MovingObstacle);
        Drive(1);
        // The crash takes 0.2, from 0.7 to 0.5, and the second driven afterwards adds 1/15 again.
        Assert.Equal(0.5f + 1 / 15f, _performance, 0.001f);
        Drive(10);
        // About 0.57 plus 10/15 would be 1.23, so this also shows the upper limit of 1.
        Assert.Equal(1, _performance);
    }

    [Fact]
    public void A_ride_ends_with_a_bonus_for_its_metres()
    {
        _session.SetCurrentInGameRun(_car);
        Drive(10, metres: 20);
        // Picked up while the ride is still on, so the booster is already there when the bonus is
        // worked out.
        _session.BoostersManager.PickupBooster(BoostersType.ScoreBooster);
        // Switching to a character control is what ends the ride and raises the bonus.
        _session.SetCurrentInGameRun(new TalvoCharacterControl(new(), new(null), new TimeManager()));

        Assert.IsType<RunningRun>(_session.CurrentInGameRun);
        Assert.Equal([40, 100], _bonus);
        // 10 s at 20 m make 200 m driven, and the bonus adds its 100 m.
        Assert.Equal(300, _objectives.ScoreController.GetVehicleDistance());
    }

    [Fact]
    public void The_distance_to_the_next_big_suitcase_doubles()
    {
        _session.SetCurrentInGameRun(_car);
        // The cast holds only after the car has been set, as the session picks the kind of run by
        // the control it gets.
        var ride = (VehicleRun)_session.CurrentInGameRun;
        var spawner = new LaneObjectSpawner(4, 2, 0, 40, "LO_PowerupGeneralCarMode", default);
        var suitcases = new List<int>();
        for (var metres = 10; metres <= 450; metres += 10)
        {
            EventLocator.Find<CharacterEvents>().VehicleDistanceTaken.Raise(10);
            var pickup = ride.GetNextPickupToSpawn(spawner, "", 0);
            // Compares by value: the pickup must keep the spawner's position and differ in nothing
            // but the name.
            if (pickup == spawner with { Name = "LO_Suitcase_Big" })
                suitcases.Add(metres);
            else
                Assert.Equal(spawner with { Name = "LO_CoinEpic00" }, pickup);
        }
        // The marks lie at 100, 200 and 400 m, and a suitcase comes at the first 10 m step beyond
        // each. The next would be at 800 m, past the end of the loop.
        Assert.Equal([110, 210, 410], suitcases);
    }

    /// <summary>
    /// Metres are per second: each of the ten steps of 0.1 s reports a tenth of them. The frame
    /// runs first, then the distance is raised, then the run is updated.
    /// </summary>
    private void Drive(int seconds, float metres = 0)
    {
        for (var i = 0; i < seconds * 10; i++)
        {
            Run(1, 0.1f);
            EventLocator.Find<CharacterEvents>().VehicleDistanceTaken.Raise(metres / 10);
            _session.CurrentInGameRun.Update(0.1f);
        }
    }
}
