/*
 * Turns each touch of a lane object into a line of text and compares it with the expected one.
 * Start prepares a run with the agent, car or protection that a case asks for and empties the
 * lanes. Play then places the object, presses the key in time and gathers the events from Listen,
 * the state of the runner and the look of the object from AppearanceOf. The remaining tests use
 * the same Start but make their own checks for coins in the air, waving guards and the clearing of
 * the road.
 */
using Talvo.Character;
using Talvo.Data;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Game.Tests.Runs;

/// <summary>Places each pickup and each kind of obstacle in front of the runner and checks the effect of touching it.</summary>
public sealed class LaneObjectEffectTests : GameTest
{
    /// <summary>
    /// Far enough for the key press, which comes when less than 4 is left.
    /// </summary>
    private const float Ahead = 14;
    private const int TimeLimit = 100;
    private const CharacterSkinType Gunner = CharacterSkinType.Yarla1;
    private const CharacterSkinType UmbrellaCarrier = CharacterSkinType.Dravel1;

    /// <summary>
    /// Outcomes are compared as whole strings, so the order counts: events as they were raised,
    /// then death or height, lane, boost, longer ride and the look of the object. The ramp followed
    /// by LO_RampDown expects nothing, because the runner is down again by the end and the second
    /// ramp is unchanged.
    /// </summary>
    private static readonly Case[] Cases =
    [
        new("LO_Coin", "coin, gone"),
        new("LO_Suitcase", "suitcase, gone"),
        new("LO_Time_Extension", "more time, gone"),
        new("LO_JumpBarrier", "jumped over") { Key = KeyCode.Up },
        new("LO_JumpBarrier", "DeathJumpOver") { Key = KeyCode.Down },
        new("LO_SlideGate", "slid under") { Key = KeyCode.Down },
        new("LO_SlideGate", "DeathBack"),
        new("LO_HalfGate", "jumped over") { Key = KeyCode.Up },
        new("LO_HalfGate", "slid under") { Key = KeyCode.Down },
        new("LO_CargoStack", "DeathAvoid") { Key = KeyCode.Up },
        new("LO_PorterCart", "DeathAvoid") { Speed = -5, Key = KeyCode.Down },
        new("LO_Guard", "kicked, enemy disarmed, flies off") { Key = KeyCode.Down },
        new("LO_Guard", "DeathBack") { Key = KeyCode.Up },
        new("LO_Patrol", "kicked, enemy disarmed, flies off") { Speed = -3, Key = KeyCode.Down },
        new("LO_HighDrone", "slid under, drone survived") { Key = KeyCode.Down },
        new("LO_LowDrone", "jumped over, drone survived") { Key = KeyCode.Up },
        new("LO_LowLaserRight", "jumped over") { Lane = Lane.Left1, Key = KeyCode.Up },
        new("LO_LowLaserRight", "DeathElectric") { Lane = Lane.Left1, Key = KeyCode.Down },
        new("LO_HighLaserLeft", "slid under") { Lane = Lane.Right1, Key = KeyCode.Down },
        new("LO_HighLaserLeft", "DeathElectric") { Lane = Lane.Right1 },
        new("LO_HighLaserLeft", "DeathAvoid") { Key = KeyCode.Down },
        new("LO_DeflectorLeft", "in lane Left1"),
        new("LO_DeflectorRight", "in lane Right1"),
        new("LO_Springboard", "launched, lifted"),
        new("LO_Springboard", "launched, lifted") { Key = KeyCode.Up },
        new("LO_RampUp", "lifted") { Then = "LO_CargoDeck" },
        new("LO_RampUp", "") { Then = "LO_RampDown" },
        new("LO_CargoDeckFront", "DeathAvoid"),
        new("LO_CargoDeckFront", "lifted") { Key = KeyCode.Up },
        new("LO_SpeedUp", "dash, destroyed, flies apart") { Then = "LO_CargoStack" },
        new("LO_SpeedUp", "dash, destroyed, enemy disarmed, flies off") { Then = "LO_Guard" },
        new("LO_CargoStack", "destroyed, flies apart") { Agent = Gunner },
        new("LO_Guard", "enemy disarmed, destroyed, flies apart") { Agent = Gunner },
        new("LO_HighDrone", "drone survived, flies apart") { Agent = Gunner },
        new("LO_LowLaserRight", "destroyed, flies apart") { Agent = Gunner, Lane = Lane.Left1 },
        new("LO_CargoStack", "destroyed, flies apart") { Agent = UmbrellaCarrier },
        new("LO_Guard", "destroyed, enemy disarmed, flies off") { Agent = UmbrellaCarrier },
        new("LO_HighDrone", "destroyed, drone survived, flies apart") { Agent = UmbrellaCarrier },
        new("LO_CargoStack", "destroyed, flies apart") { IsProtected = true },
        new("LO_Guard", "destroyed, enemy disarmed, flies off") { IsProtected = true },
        new("LO_Guard", "kicked, enemy disarmed, flies off") { IsProtected = true, Key = KeyCode.Down },
        new("LO_HighDrone", "destroyed, drone survived, flies apart") { IsProtected = true },
        new("LO_DeliveryVan", "crash, flies off") { IsRide = true, Speed = -7 },
        new("LO_Suitcase_Big", "suitcase, gone") { IsRide = true },
        new("LO_CoinEpic00", "coin bundle, gone") { IsRide = true },
        new("LO_ScoreBooster", "boosted, gone") { IsRide = true },
        new("LO_Time_Extension", "longer ride, gone") { IsRide = true },
    ];

    /// <param name="Outcome">The events raised, followed by what is seen of the runner and of the object afterwards.</param>
    private sealed record Case(string LaneObject, string Outcome)
    {
        /// <summary>
        /// The lane of the first object only. The runner stays in the middle, so a laser placed in
        /// a side lane tests the beam that reaches across.
        /// </summary>
        public Lane Lane { get; init; } = Lane.Middle;
        public float Speed { get; init; }

        /// <summary>Pressed shortly before the runner reaches the object.</summary>
        public KeyCode? Key { get; init; }

        /// <summary>A second object directly behind the first, which is then the one observed.</summary>
        public string? Then { get; init; }

        /// <summary>An agent whose gadget is active.</summary>
        public CharacterSkinType? Agent { get; init; }
        /// <summary>
        /// Gives the runner a car and moves the run to Washington.
        /// </summary>
        public bool IsRide { get; init; }

        /// <summary>True for a runner who has just been revived.</summary>
        public bool IsProtected { get; init; }
    }

    [Fact]
    public void Every_pickup_and_every_kind_of_obstacle_has_its_effect()
    {
        WaitUntilIdle();

        // The list is completed before anything is asserted, so one failing case does not hide the
        // results of the others.
        var outcomes = Cases.Select(test => (test, Outcome: Play(test))).ToList();

        Assert.All(outcomes, result => Assert.Equal(result.test.Outcome, result.Outcome));
    }

    [Theory]
    [InlineData(CharacterSkinType.Rennik2)]
    [InlineData(CharacterSkinType.Yarla2)]
    public void A_flyer_collects_the_coins_that_schemes_put_in_the_air(CharacterSkinType agent)
    {
        WaitUntilIdle();
        // Start reads only the agent, ride and protection of a case, so the outcome has no effect
        // here.
        var run = Start(new("LO_Coin", "") { Agent = agent });
        // The greatest height of any spawner in the schemes for flying roads. Schemes that the
        // world's data set does not have add nothing. If the flyer reaches a coin at this height,
        // the lower ones are the easier case.
        var height = AssetDataBase
            .All<SetData>(DataBaseType.Schemes)
            .SelectMany(set => set.Schemes)
            .Where(scheme => scheme.RoadType == RoadType.Fly)
            .SelectMany(scheme => run._gameData.LevelData.WorldDataSet.GetScheme(scheme.SchemeText.PrefabID)?.Spawners ?? [])
            .Max(spawner => spawner.Transform.Position.Y);
        var coins = 0;
        // Registered after Start has cleared the lanes, so only the coin placed below should
        // count.
        EventLocator.Find<CharacterEvents>().CoinPickup.AddListener(() => coins++);

        run.Place("LO_Coin", ahead: 30, height: height);
        WaitFor(() => run._character.Distance > 40);

        Assert.Equal(1, coins);
        EndFreeRun(run);
    }

    [Fact]
    public void Guards_in_a_row_do_not_wave_in_step()
    {
        WaitUntilIdle();
        var run = Start(new("LO_Guard", ""));
        // Takes the arm of three guards at the same distance, one per lane, so that only their own
        // animation can make them differ.
        var arms = new[] { Lane.Left1, Lane.Middle, Lane.Right1 }
            .Select(lane => run.Place("LO_Guard", ahead: 30, lane).SceneObject.FindInChildren("Arm")!.Transform)
            .ToList();

        Run(60);

        // Three distinct rotations mean that no two arms are in the same pose at this moment.
        Assert.Equal(3, arms.Select(arm => arm.LocalRotation).Distinct().Count());
        EndFreeRun(run);
    }

    [Fact]
    public void The_road_is_cleared_for_a_winner_without_a_crash()
    {
        WaitUntilIdle();
        var run = Start(new("LO_CargoStack", ""));
        var obstacle = run.Place("LO_CargoStack", Ahead);

        // Reaches 28 ahead, twice the distance of the obstacle.
        run._laneObjectGenerator.ClearAhead(2 * Ahead);
        // The pieces need a few steps to move, since AppearanceOf wants them at least 0.3 beyond
        // the object's place.
        Run(10);

        Assert.Equal("flies apart", AppearanceOf(obstacle));
        Assert.DoesNotContain("Crash", SoundWorld.Playing.Select(source => source.Clip!.Name));
        EndFreeRun(run);
    }

    private GameLogicBase Start(Case test)
    {
        var me = GameState.Me;
        // Must come before the start of the run. Cases without an agent use Rennik1, and their
        // gadget is not activated.
        me.Settings.SelectedCharacter = me.Inventory.GetCharaterSkin((uint)(test.Agent ?? CharacterSkinType.Rennik1))!;
        var run = StartFreeRun(
            seed: 1,
            data =>
            {
                data.LevelData.Time = TimeLimit;
                // Gadget and car have to be in the data when the run is created; they are
                // activated only after it has started.
                if (test.Agent is not null)
                    data.GiveGadget();
                if (test.IsRide)
                    data.GiveCar();
            },
            FreeRuns.Endless(test.IsRide ? GameEnvironmentType.Washington : GameEnvironmentType.Venice)
        );
        if (test.Agent is not null)
            run._abilityManager.Gadget.Activate();
        if (test.IsRide)
        {
            run._abilityManager.Vehicle.Activate();
            // The object is placed relative to the runner, so the change to the car has to be over
            // first.
            WaitFor(run._character.IsVehicleMode);
        }
        // Set in both cases, so protection does not depend on how the run started.
        run._character.SetCharacterProtection(test.IsProtected);
        // Removes what the generator has placed, so that the runner meets only the objects of the
        // test.
        run.ClearLanes();
        return run;
    }

    /// <summary>
    /// Plays one case and returns its outcome in the fixed order that the expected strings rely on.
    /// </summary>
    private string Play(Case test)
    {
        // The second object stands at 14 + 3.6 = 17.6, where the ramp ends.
        const float rampLength = 3.6f;
        var run = Start(test);
        var runner = run._character;
        // Read before the pickup, for the comparison below that detects a longer ride.
        var rideDuration = run._abilityManager.Vehicle.Duration;
        List<string> outcome = [];
        // Listening begins after Start, so events from activating the gadget or the car are not
        // recorded.
        var stopListening = Listen(outcome);
        var observed = run.Place(test.LaneObject, Ahead, test.Lane, speed: test.Speed);
        if (test.Then is not null)
            observed = run.Place(test.Then, Ahead + rampLength);

        // A pickup that is already gone counts as infinitely far behind, which ends both waits at
        // once.
        WaitFor(() => DistanceLeft() < 4);
        if (test.Key is { } key)
            Press(key);
        // Waits until the object is 4.2 behind the runner, which also lies beyond a ramp of 3.6. A
        // dead runner never gets there and ends the wait as well.
        WaitFor(() => DistanceLeft() < -4.2f || runner.IsCharacterDead());

        Run(2);
        // Death is checked first, so a runner who dies high up is reported by the death animation
        // and not as lifted. The animator holds the number of that animation.
        if (runner.IsCharacterDead())
            outcome.Add($"{(DeathAnimation)runner.GetCharacterAnimator()!.GetInt("Control_ID")}");
        else if (runner.transform.LocalPosition.Y > 1.2f)
            outcome.Add("lifted");
        // No case steers sideways, so another lane means that the object pushed the runner there.
        if (runner.PathTransform.Lane != Lane.Middle)
            outcome.Add($"in lane {runner.PathTransform.Lane}");
        if (run._gameplaySessionManager.BoostersManager.CollectedBoosters.Count > 0)
            outcome.Add("boosted");
        if (run._abilityManager.Vehicle.Duration > rideDuration)
            outcome.Add("longer ride");
        if (AppearanceOf(observed) is { } appearance)
            outcome.Add(appearance);
        // Has to come before the run is ended, because the list is joined only afterwards and
        // would take in events raised by the ending.
        stopListening();
        EndFreeRun(run);
        return string.Join(", ", outcome);

        // A collected pickup has gone back to its pool, which may move it.
        float DistanceLeft() => observed.IsAlive ? observed.Transform.Position.Z - runner.transform.Position.Z : float.MinValue;
    }

    /// <summary>Returns null if the object is unchanged and still in its place.</summary>
    private static string? AppearanceOf(LaneObjectBase laneObject)
    {
        // Asked first, because the position of an object that is back in its pool means nothing.
        if (!laneObject.IsAlive)
            return "gone";
        // While the root is shown, the object is whole: it has either been knocked forward by more
        // than 0.3 or stands where it was.
        if (laneObject.Root!.IsActive)
            return laneObject.Root.Transform.Position.Z > laneObject.Transform.Position.Z + 0.3f ? "flies off" : null;
        // With the root hidden, whatever is still visible has taken its place, such as the broken
        // pieces.
        List<MeshRenderer> shown = [];
        laneObject.SceneObject.GetAllInChildren(shown);
        // One piece that has not moved on by 0.3 is enough. No case expects this text, so it makes
        // the case fail and says why.
        if (shown.Exists(part => part.Transform.Position.Z < laneObject.Transform.Position.Z + 0.3f))
            return "replaced, but still in its place";
        // A single part that moved is a body thrown as a whole; several are fragments.
        return shown.Count switch
        {
            0 => "invisible",
            1 => "flies off",
            _ => "flies apart",
        };
    }

    /// <summary>Records the runner's events until the returned action is called.</summary>
    private static Action Listen(List<string> raised)
    {
        var events = EventLocator.Find<CharacterEvents>();
        // The listeners stay registered. Clearing this flag only makes them ignore later events.
        var isListening = true;
        (Dispatch Event, string Name)[] names =
        [
            (events.CoinPickup, "coin"),
            (events.CoinBundlePickup, "coin bundle"),
            (events.SuitcasePickup, "suitcase"),
            (events.JumpOverObstacle, "jumped over"),
            (events.SlideUnderObstacle, "slid under"),
            (events.SlideKick, "kicked"),
            (events.DisarmEnemies, "enemy disarmed"),
            (events.SurviveDrones, "drone survived"),
            (events.DestroyedObstacle, "destroyed"),
            (events.SpringBoard, "launched"),
            (events.SpeedUp, "dash"),
        ];
        foreach (var (dispatch, name) in names)
            dispatch.AddListener(() => Record(name));
        // Registered apart from the table, since this event passes an argument.
        events.CarCrash.AddListener(_ => Record("crash"));
        // The event reports a time that normally grows. A value below the last one means that time
        // was given back: 3.0 and then 3.1 records nothing, but 3.1 and then 0.5 records "more
        // time".
        var elapsed = 0f;
        events.StaminaChanged.AddListener(
            (time, _) =>
            {
                if (time < elapsed)
                    Record("more time");
                elapsed = time;
            }
        );
        return () => isListening = false;

        void Record(string name)
        {
            if (isListening)
                raised.Add(name);
        }
    }
}
