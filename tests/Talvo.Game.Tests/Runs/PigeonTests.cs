/*
 * Follows the support pigeons from pickup to departure in runs whose lanes are usually emptied, so
 * that only placed objects matter. The constructor registers listeners that log pigeon events and
 * count coins and revives. Start creates the run, PickUp places a pigeon and waits for its event,
 * and Die forces one death and waits long enough for a revive. Times are given in game steps, 50
 * to the second, and many checks depend on the exact number of steps.
 */
using System.Numerics;
using Talvo.Bosses;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Track;
using static Talvo.Definitions.PigeonType;

namespace Talvo.Game.Tests.Runs;

/// <summary>The support pigeons in real runs.</summary>
public sealed class PigeonTests : GameTest
{
    /// <summary>
    /// Steps of the game in one second at the default step length.
    /// </summary>
    private const int Second = 50;

    private readonly List<string> _events = [];
    private GameLogicBase _run = null!;
    private int _coins;
    private int _revives;

    /// <summary>
    /// xUnit creates a new instance for each test, so the log and the counters start empty and the
    /// listeners are registered before any run begins.
    /// </summary>
    public PigeonTests()
    {
        WaitUntilIdle();
        var pigeons = EventLocator.Find<PigeonEvents>();
        pigeons.PigeonActivated.AddListener(id => _events.Add($"+{(PigeonType)id}"));
        pigeons.PigeonDeactivated.AddListener(id => _events.Add($"-{(PigeonType)id}"));
        pigeons.PigeonPicked.AddListener(id => _events.Add($"picked {(PigeonType)id}"));
        EventLocator.Find<CharacterEvents>().CoinPickup.AddListener(() => _coins++);
        EventLocator.Find<CharacterEvents>().Revive.AddListener(() => _revives++);
    }

    /// <summary>
    /// Null when no pigeon is in the scene.
    /// </summary>
    private static PigeonView? ShownPigeon => Objects.Find<PigeonView>();
    /// <summary>
    /// Null once the timer is no longer shown, which the tests use as the sign that the time is up.
    /// </summary>
    private static string? ShownSeconds => Objects.Find<PigeonProgress>()?.progress!.PlainText;

    [Fact]
    public void Murtle_pulls_in_coins_until_her_timer_runs_out()
    {
        Start();
        PickUp(PigeonMurtle);
        Assert.Equal("10", ShownSeconds);
        _run.Place("LO_Coin", ahead: 25, Lane.Left1);
        _run.Place("LO_Coin", ahead: 27, Lane.Right1, height: 2);
        // 145 steps are 2.9 seconds, which leaves 7.1 of the 10. The display rounds up and shows
        // 8.
        Run(3 * Second - 5);
        Assert.Equal((2, "8"), (_coins, ShownSeconds));

        // A coin that is in flight when the time runs out still arrives; a later one stays.
        _run._character.CanUpdateControllers(false);
        // Brings the total to 485 steps or 9.7 seconds, so the next coin is placed just before the
        // time runs out.
        Run(7 * Second - 10);
        _run.Place("LO_Coin", ahead: 20, Lane.Left1);
        // Now 505 steps or 10.1 seconds have passed: the timer is gone, but the coin is still on
        // its way and not yet counted.
        Run(20);
        Assert.Equal((2, null), (_coins, ShownSeconds));
        _run.Place("LO_Coin", ahead: 10, Lane.Left1);
        Run(3 * Second);

        // The third coin is the one that was in flight. The one placed after the end would make it
        // four.
        Assert.Equal((3, null), (_coins, ShownPigeon));
        EndFreeRun(_run);
    }

    [Fact]
    public void Coins_reach_Murtle_while_the_agent_flies()
    {
        FreeRuns.SelectEquippedAgent(CharacterSkinType.Rennik2);
        Start();
        PickUp(PigeonMurtle);
        _run._abilityManager.Gadget.Activate();
        WaitFor(_run._character.IsFlyMode);
        Run(2 * Second);
        var coin = _run.Place("LO_Coin", ahead: 30, Lane.Left1);
        // Measures the visible mesh, because it can move apart from the object that carries it.
        var mesh = coin.SceneObject.GetInChildren<MeshRenderer>()!.Transform;
        var target = Objects.Find<Vacuum>()!.Transform;
        var closest = float.MaxValue;

        // Coins met before this point are discarded. The distance is taken before each step, so
        // the last value is from just before the pickup.
        for (_coins = 0; _coins == 0; Run())
            closest = MathF.Min(closest, Vector3.Distance(mesh.Position, target.Position));

        // The coin must be seen to arrive at the vacuum and not vanish halfway.
        Assert.InRange(closest, 0, 1);
        EndFreeRun(_run);
    }

    [Fact]
    public void Skellow_breaks_the_breakable_obstacles_in_all_lanes_ahead_of_the_runner()
    {
        Start();
        var disarmed = 0;
        EventLocator.Find<CharacterEvents>().DisarmEnemies.AddListener(() => disarmed++);
        PickUp(PigeonSkellow);
        // The stack is in the runner's own lane and close by; the others stand in the side lanes.
        // The pillar is the one that must hold.
        LaneObjectBase[] objects =
        [
            _run.Place("LO_CargoStack", ahead: 6),
            _run.Place("LO_Guard", ahead: 25, Lane.Left1),
            _run.Place("LO_JumpBarrier", ahead: 25, Lane.Right1),
            _run.Place("LO_StonePillar", ahead: 28, Lane.Right1),
        ];

        Run(2 * Second);

        Assert.Equal([true, true, true, false], objects.Select(IsBroken));
        // A looping clip would play the breaking over and over.
        Assert.False(objects[0].SceneObject.GetInChildren<ClipPlayer>()!.DefaultClip!.Loops);
        // One guard gives one disarm event, and the runner survives only if the stack at 6 was
        // broken in time.
        Assert.Equal((1, false), (disarmed, _run._character.IsCharacterDead()));
        EndFreeRun(_run);

        static bool IsBroken(LaneObjectBase obstacle) => ((LaneObjectObstacle)obstacle).ObstacleState == LaneObjectObstacle.State.Broken;
    }

    /// <summary>
    /// Each case prepares a situation after the pickup and then lets the agent die once more. The
    /// expected number includes revives during the preparation: "used up" dies twice but is revived
    /// once, and a second pickup in between makes it two.
    /// </summary>
    [Fact]
    public void Pipsa_undoes_one_death_and_only_while_she_flies_along()
    {
        (string Situation, Action Prepare, int Revives)[] cases =
        [
            ("flying along", () => { }, 1),
            ("used up", Die, 1),
            ("picked up again during her effect", DieAndPickUpAgain, 2),
            ("replaced", () => PickUp(PigeonMurtle), 0),
            ("sent away", () => _run._pigeonManager.DeactivatePigeons(animate: false, null), 0),
            ("out of time", () => WaitFor(() => ShownSeconds == null), 0),
        ];
        foreach (var (situation, prepare, revives) in cases)
        {
            Start();
            // Reset before the preparation, whose own revives count.
            _revives = 0;
            PickUp(PigeonPipsa);
            prepare();
            Die();
            // The situation is part of both tuples only so that a failure names the case.
            Assert.Equal((situation, revives), (situation, _revives));
            EndFreeRun(_run);
        }

        void DieAndPickUpAgain()
        {
            Die();
            PickUp(PigeonPipsa);
        }
    }

    [Fact]
    public void A_pigeon_comes_down_from_above_and_stays_above_the_obstacles()
    {
        Start();
        PickUp(PigeonPipsa);
        var lowest = float.MaxValue;
        for (var i = 0; i < 2 * Second; i++)
        {
            Run();
            // Read after each step over two seconds, which cover the descent and some of the
            // flight beside the runner.
            lowest = MathF.Min(lowest, ShownPigeon!.BodyTransform.Position.Y);
        }

        // Below 2.6 the pigeon would come too near the obstacles; a lowest point above 3 would
        // mean that it never came down.
        Assert.InRange(lowest, 2.6f, 3);
        EndFreeRun(_run);
    }

    [Fact]
    public void A_second_pigeon_replaces_the_first_and_the_run_leaves_nothing_behind()
    {
        Start();
        PickUp(PigeonMurtle);
        Run(Second / 2);
        PickUp(PigeonSkellow);
        Assert.IsType<SkellowView>(ShownPigeon);
        _run.Place("LO_Coin", ahead: 15, Lane.Left1);
        Run(3 * Second);
        // Murtle would have pulled this coin in from the side lane, so zero shows that her effect
        // ended with the replacement.
        Assert.Equal(0, _coins);
        PickUp(PigeonMurtle);

        // Fixes the order at a change: the old pigeon is deactivated before the new one is
        // activated, and the pickup is reported last.
        Assert.Equal(
            "+PigeonMurtle, picked PigeonMurtle, -PigeonMurtle, +PigeonSkellow, picked PigeonSkellow, -PigeonSkellow, +PigeonMurtle, picked PigeonMurtle",
            string.Join(", ", _events)
        );
        // The new timer starts in full. Two views exist for a moment, because the replaced pigeon
        // is still leaving.
        Assert.Equal(("10", 2), (ShownSeconds, Count<PigeonView>()));
        EndFreeRun(_run);
        Run(Second);
        // Checked a second after the end, so that the views, callouts and paths have had time to
        // be removed.
        Assert.Equal((0, 0, 0), (Count<PigeonView>(), Count<Talvo.GUI.Callout>(), Count<PathTransform>()));
    }

    [Theory]
    [InlineData(GameEnvironmentType.Venice, "LO_StonePillar")]
    [InlineData(GameEnvironmentType.Washington, "LO_StonePillar_Capital")]
    [InlineData(GameEnvironmentType.Mayan, "LO_StonePillar_Jungle")]
    public void A_pickup_is_due_every_40_seconds_and_a_destroyer_makes_pillars_breakable(GameEnvironmentType environment, string pillar)
    {
        // With a single type left, the pigeon that becomes due is known.
        Start(environment, data => KeepOnly(data, PigeonSkellow));
        _run._character.CanUpdateControllers(false);
        LaneObjectSpawner placeholder = new(1, 0, 0, 40, "LO_PigeonGeneral", SimpleTransform.Identity);
        // 395 steps of 0.1 are 39.5 seconds, just too early. The 10 steps below bring it to 40.5.
        Run(395, seconds: 0.1f);
        Assert.Null(_run._pigeonManager.GetNextPigeon(placeholder, distance: 0));
        Run(10, seconds: 0.1f);

        // Placing the general placeholder yields the pigeon that is due and uses it up, so the
        // next request gets null again.
        Assert.IsType<LaneObjectPigeon>(_run.Place(placeholder.Name, ahead: 20));
        Assert.Null(_run._pigeonManager.GetNextPigeon(placeholder, distance: 0));
        Assert.True(((LaneObjectObstacle)_run.Place(pillar, ahead: 40)).IsBreakable);
        EndFreeRun(_run);
    }

    [Fact]
    public void An_ordinary_endless_run_offers_a_pigeon_within_a_minute_and_a_half()
    {
        // The lanes stay as generated, because the pickup has to come from the generator itself.
        Start(clearsLanes: false);

        // Also stops after 90 seconds, so a missing pigeon fails the assertion instead of running
        // on.
        AutoPlay(_run, until: () => Objects.Find<LaneObjectPigeon>() is not null || _run._statistics.PlayTime > 90);

        Assert.NotNull(Objects.Find<LaneObjectPigeon>());
        EndFreeRun(_run);
    }

    [Fact]
    public void A_start_pigeon_stays_beside_the_runner_through_bends_and_a_fork_without_allocating()
    {
        // The start pigeon lasts 1000 seconds, so it cannot leave during the run.
        Start(change: data => KeepOnly(data, PigeonSkellow, startSeconds: 1000), clearsLanes: false);
        Assert.Equal(["+PigeonSkellow"], _events);
        // Gives the pigeon two seconds to arrive, since its way in would count as a large
        // distance.
        Run(2 * Second);
        var (pigeon, runner) = (ShownPigeon!.Transform, _run._character);
        // The maximum value keeps the stop condition false until a fork has been met.
        var (farthest, forkEnd) = (0f, float.MaxValue);

        AutoPlay(
            _run,
            until: () =>
            {
                farthest = MathF.Max(farthest, Vector3.Distance(pigeon.Position, runner.PathTransform.Transform.Position));
                // Renewed at each check on the fork, so it ends up as the last distance there. If
                // that is 340, the run stops beyond 360 and includes the way out of the fork.
                if (runner.GetCurrentRoad()!.Type == RoadType.Split2WaysLong)
                    forkEnd = runner.Distance;
                return runner.Distance - 20 > forkEnd;
            }
        );

        Assert.False(runner.IsCharacterDead());
        // The lower bound guards against a measurement that never saw the pigeon at its usual
        // distance.
        Assert.InRange(farthest, 3, 5.5f);
        // Only the manager's own update lies between the two readings, and the counter covers just
        // this thread.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        _run._pigeonManager.OnUpdate(Clock.FixedDelta);
        Assert.Equal(allocated, GC.GetAllocatedBytesForCurrentThread());
        EndFreeRun(_run);
    }

    /// <summary>
    /// Must be used while the run's data is being prepared. The wanted pigeon is fetched before the
    /// provider is replaced, because the new one starts empty. With zero seconds the start pigeon
    /// is switched off, even though one is still set.
    /// </summary>
    private static void KeepOnly(InGameData data, PigeonType type, float startSeconds = 0)
    {
        var pigeon = data.LevelData.PigeonProvider.Get(type)!;
        var provider = data.LevelData.PigeonProvider = new();
        provider.Add(pigeon);
        provider.SetHasStartPigeon(startSeconds > 0);
        provider.SetStartPigeon(SupportPigeon.GetBuilder().Prototype(pigeon).Duration(startSeconds).Build());
    }

    private void Start(
        GameEnvironmentType environment = GameEnvironmentType.Venice,
        Action<InGameData>? change = null,
        bool clearsLanes = true
    )
    {
        _run = StartFreeRun(seed: 1, change, FreeRuns.Endless(environment));
        // Without this, a death that is not undone could wait for an answer from the player.
        _run.NeverShowRevivePopup = true;
        if (clearsLanes)
            _run.ClearLanes();
    }

    private void PickUp(PigeonType type)
    {
        // Only events after this point count, so an earlier pickup of the same type cannot satisfy
        // the wait.
        var before = _events.Count;
        _run.Place($"LO_{type}", ahead: 3);
        WaitFor(() => _events.Skip(before).Contains($"picked {type}"));
    }

    /// <summary>Runs into a pillar without the protection of an earlier revive, and returns at the revive or at the run's end.</summary>
    private void Die()
    {
        // A revived runner is protected for a while and would pass the pillar unharmed.
        _run._character.SetCharacterProtection(false);
        // Runs 1.2 seconds first, so that effects still under way from an earlier revive can end.
        Run(Second + 10);
        _run.Place("LO_StonePillar", ahead: 4);
        WaitFor(_run._character.IsCharacterDead);
        // 2.1 seconds, enough for a revive to be raised and counted if there is one.
        Run(2 * Second + 5);
        // Otherwise a revived runner would still have the pillar in the way.
        _run.ClearLanes();
    }
}
