/*
 * Steps through boss fights and checks their course, their end and what remains of them.
 * StartFight triggers a fight directly, PickUpChargers loads the escort's shots, and WatchFight
 * records the states of a fight that begins without its help. StartNextRun replaces the run, after
 * which Logic and Boss lead to new objects, so it also renews the subscription that fills
 * _results. Prepare and Begin bring about one chosen cinematic, which the checks inherited from
 * CinematicTest then play, skip or interrupt.
 */
using System.Numerics;
using Talvo.Bosses;
using Talvo.Cinematics;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GUI;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>Fights in the scene "BossFight", where the boss has four health points and the escort four pigeons.</summary>
public sealed class BossFightTests : CinematicTest
{
    /// <summary>
    /// Outcomes of the ended fights in order, true for a win over the boss. A fight that ended
    /// twice would show up as an extra entry.
    /// </summary>
    private readonly List<bool> _results = [];

    public BossFightTests()
        : base(new GameDriver { Scene = "BossFight" })
    {
        WaitFor(() => GameState.IsRunning);
        Boss.BossFightEnd += _results.Add;
    }

    public static TheoryData<TimelineType> Cinematics =>
        [TimelineType.BossIntro, TimelineType.BossShortIntro, TimelineType.BossOutro, TimelineType.BossKilled, TimelineType.BossWin];

    /// <summary>
    /// Looked up through the current run at each access, so it must not be cached across
    /// StartNextRun.
    /// </summary>
    private static BossManager Boss => Logic._bossManager;
    private static PathTransform Runner => Logic._character.PathTransform;
    private static bool IsBarShown => Objects.Find<GUIIngame>()!.SceneObject.FindInChildren("BossHP")?.IsActiveInHierarchy == true;

    [Fact]
    public void The_auto_player_wins_a_fight_and_loses_the_next_and_the_run_leaves_nothing_behind()
    {
        // The first run differs from later ones by its long intro.
        StartNextRun();
        // The objects are counted before the first fight, as the baseline for the count in the
        // fresh run at the end.
        var (run, objects, defeats) = (Logic, CountLastingObjects(), 0);
        run.FreeRevive = true;
        EventLocator.Find<BossEvents>().BossDefeated.AddListener(_ => defeats++);
        Driver.AutoPlay.IsEnabled = true;

        var won = WatchFight();
        // Superset demands the listed states and tolerates others, since polling also records what
        // happens in between. Smoke rises as health falls: "Smoke 0" goes with "Health 4", and
        // "Smoke 3" with "Health 1".
        Assert.Superset(new HashSet<string> { "Idle", "PrimaryAttack", "SecondaryAttack", "Rocket hit", "Health 1", "Smoke 3" }, won);
        // Without chargers the escort cannot shoot, so the boss keeps its health and the pigeons
        // run out instead.
        Driver.AutoPlay.AvoidsChargers = true;
        var lost = WatchFight();
        Assert.Superset(
            new HashSet<string> { "Idle", "PrimaryAttack", "SecondaryAttack", "Health 4", "Smoke 0", "Pigeons 4", "Pigeons 1" },
            lost
        );
        Assert.Equal([true, false], _results);
        // The run must still be the same object, which proves that both fights took place in one
        // run, and only the won fight may count as a defeat of the boss.
        Assert.Equal((run, 1), (Logic, defeats));

        Driver.AutoPlay.IsEnabled = false;
        StartNextRun();
        Assert.Equal(objects, CountLastingObjects());
    }

    [Fact]
    public void The_ray_costs_a_pigeon_puts_the_runner_back_and_delays_the_escorts_shot()
    {
        StartFight();
        Driver.AutoPlay.IsEnabled = Driver.AutoPlay.AvoidsChargers = true;
        WaitFor(() => Boss._bossAttackActive);
        Driver.AutoPlay.IsEnabled = false;
        // Taken while the ray is active and before the lane change, so that the check after the
        // ray can tell whether the runner was put back.
        var position = Runner.Transform.Position;
        PickUpChargers(3);
        // From Left1 the runner goes right and from any other lane left, so the key leads to a
        // lane on the road.
        Press(Runner.Lane == Lane.Left1 ? KeyCode.Right : KeyCode.Left);
        Run(30);
        Assert.False(Boss._pigeonAttackActive);

        WaitFor(() => !Boss._bossAttackActive);
        Assert.InRange(Vector3.Distance(position, Runner.Transform.Position), 0, 1);
        Assert.Equal(3, Boss._pigeonControl.AlivePigeons);
        // The shot loaded during the ray was held back, and must start within two frames of the
        // ray's end. It then costs the boss one of its four health points.
        Run(2);
        Assert.True(Boss._pigeonAttackActive);
        Run(140);
        Assert.Equal((3, false), (Boss._control.CurrentHealt, Logic._character.IsCharacterDead()));
    }

    [Fact]
    public void The_ray_is_deployed_and_charged_anew_in_a_fight_that_follows_an_interrupted_charge()
    {
        Logic.FreeRevive = Driver.AutoPlay.IsEnabled = Driver.AutoPlay.AvoidsChargers = true;
        StartFight();
        // Interrupts the charge just before it completes, when the most progress could leak into
        // the next fight.
        WaitFor(() => Boss._control.ChargeProgress > 0.9f);
        Boss.EndBossFight(bossKilled: false);
        Run(5);
        StartFight();
        Assert.Equal((BossState.Idle, false, false), (Boss._control.State, Boss._control.IsCharging, Boss._bossAttackActive));

        WaitFor(() => Boss._control.IsCharging);
        var start = Boss._control.pathTransform.Transform.Position;
        WaitFor(() => Boss._bossAttackActive);
        // A full charge moves the boss about 150 units. Progress left over from the interrupted
        // charge would shorten that distance.
        Assert.InRange(Vector3.Distance(start, Boss._control.pathTransform.Transform.Position), 149, 151);
        Assert.Equal(1, Boss._control.View!.SecondaryWeaponSlots[0].SlotTransform.WorldScale.X, tolerance: 0.01f);
    }

    [Fact]
    public void The_final_hit_waits_for_a_dying_runner_to_be_revived()
    {
        Logic.FreeRevive = true;
        StartFight();
        // The pillar stands close ahead in the runner's lane, so that the runner dies while the
        // final shots are under way.
        Logic.Place("LO_StonePillar", 4, Lane.Middle);
        // Three chargers make one shot, so twelve make the four hits that use up the boss's
        // health.
        PickUpChargers(12);
        WaitFor(() => !Boss.BossIsAlive);
        // The boss is dead here but its fight is still active: the end is held back until the
        // runner lives again.
        Assert.Equal((true, true), (Logic._character.IsCharacterDead(), Boss.IsBossActive));
        WaitFor(() => !Boss.IsBossActive);
        Assert.False(Logic._character.IsCharacterDead());
        AssertRunning();
    }

    [Fact]
    public void Overlapping_final_shots_end_the_fight_once()
    {
        StartFight();
        // Two chargers are one short of a shot. The next sixteen bring the total to 18, or six
        // shots, two more than the boss has health points.
        PickUpChargers(2);
        Assert.False(Boss._pigeonAttackActive);
        PickUpChargers(16);
        Run(150);
        Assert.Equal([true], _results);
    }

    [Fact]
    public void A_fight_blocks_the_gadget_and_its_frames_allocate_nothing()
    {
        var gadget = Logic._abilityManager.Gadget;
        StartFight();
        // Resets the gadget so that the refusal comes from the fight. The same key has to work
        // once the fight is over.
        gadget.Reset();
        Press(KeyCode.Space);
        Assert.False(gadget.IsActive());

        PickUpChargers(3);
        // A projectile in flight and a charging boss make the measured frames cover the work of
        // both sides.
        WaitFor(() => Objects.Find<Projectile>() is not null);
        Boss._control.StartCharging();
        Run(2);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        // Calls the boss's update directly, so that allocations elsewhere in a frame do not count.
        // The loop itself must stay free of lambdas and assertions for the same reason.
        for (var frame = 0; frame < 10; frame++)
            Boss.OnUpdate(Clock.FixedDelta);
        Assert.Equal(allocated, GC.GetAllocatedBytesForCurrentThread());

        Boss.EndBossFight(bossKilled: false);
        Run(5);
        Press(KeyCode.Space);
        Assert.True(gadget.IsActive());
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(false, 65)]
    [InlineData(false, 100)]
    [InlineData(true, 10)]
    [InlineData(true, 100)]
    public void A_run_can_end_in_the_middle_of_both_sides_attacks(bool restarts, int frames)
    {
        StartFight();
        PickUpChargers(3);
        // Shortens the charge from about 150 units to 1, so that the ray starts while the escort's
        // attack is still recent.
        Boss._control.ChargeDistance = 1;
        Boss._control.StartCharging();
        WaitFor(() => Boss._bossAttackActive);
        Run(frames);
        StartNextRun(restarts);
        AssertRunning();

        // An attack that outlived its run would log an error by now.
        Run(100);
    }

    [Fact]
    public void Each_cinematic_hands_over_to_the_run_without_a_jump()
    {
        (TimelineType Type, float Seconds)[] cinematics =
        [
            (TimelineType.BossIntro, 4.4f),
            (TimelineType.BossShortIntro, 2.4f),
            (TimelineType.BossOutro, 3.4f),
            (TimelineType.BossKilled, 4.3f),
            (TimelineType.BossWin, 3.4f),
        ];
        // Prepare finishes before Watch invokes the action it returned, so the measured time
        // excludes the preparation. The tolerance of 0.06 s is three frames of 0.02 s.
        foreach (var (type, seconds) in cinematics)
            Assert.Equal(seconds, Watch(Prepare(type)), tolerance: 0.06f);
    }

    [Theory]
    [MemberData(nameof(Cinematics))]
    public void A_cinematic_refuses_a_pause_survives_a_loss_of_focus_and_can_be_skipped(TimelineType type) =>
        AssertSurvivesInterruptions(() => Begin(type));

    [Theory]
    [MemberData(nameof(Cinematics))]
    public void After_a_client_restart_during_a_cinematic_the_next_run_plays_normally(TimelineType type)
    {
        Begin(type);
        Driver.AutoPlay.SkipsCinematics = true;
        StartNextRun(restartsClient: true);
        Assert.Equal((1, 0), (Count<CameraRig>(), Count<BossView>()));
        AssertRunning();
    }

    private static void StartFight()
    {
        Logic._character.BossFightActivate!();
        WaitFor(() => Boss.IsBossActive);
        Run(5);
    }

    private static void PickUpChargers(int count)
    {
        // Calls the pickup directly and lets no frame pass between the calls, so shots can
        // overlap.
        for (var i = 0; i < count; i++)
            Boss.ChargerPickup();
    }

    /// <summary>Counts the kinds of component that a fight creates, except pooled effects, which outlive runs.</summary>
    private static (int, int, int, int, int) CountLastingObjects() =>
        (Count<PathTransform>(), Count<TalvoWeaponView>(), Count<PoolableWeaponAttack>(), Count<VirtualCamera>(), Count<Animator>());

    /// <summary>Plays through the next fight, and returns the states that occurred in it.</summary>
    private static HashSet<string> WatchFight()
    {
        HashSet<string> seen = [];
        WaitFor(() => Boss.IsBossActive);
        Run(20);
        Assert.True(IsBarShown);
        // The states are recorded before the check for the end, so the frame in which the fight
        // ends is included.
        WaitFor(() =>
        {
            var boss = Boss._control;
            seen.UnionWith([
                $"{boss.State}",
                $"Health {boss.CurrentHealt}",
                $"Smoke {boss.View!.DmgLvl}",
                $"Pigeons {Boss._pigeonControl.AlivePigeons}",
            ]);
            // The search for the obstacle stops after the first hit. With no target in the scene
            // the comparison with BossHit is false.
            if (
                boss.State == BossState.PrimaryAttack
                && !seen.Contains("Rocket hit")
                && Objects.Find<BossObstacleTarget>()?.SceneObject.Get<LaneObjectObstacle>()!.ObstacleState
                    == LaneObjectObstacle.State.BossHit
            )
                seen.Add("Rocket hit");
            return !Boss.IsBossActive;
        });
        Run(60);
        Assert.Equal((false, null, null), (IsBarShown, Objects.Find<BossView>(), Objects.Find<PoolableWeaponAttack>()));
        return seen;
    }

    private void StartNextRun(bool restartsClient = false)
    {
        var run = Logic;
        if (restartsClient)
            Bootstrapper.RestartGame();
        else
            run.EndGame(GameEnd.Aborted);
        // Waiting for a different run object matters, because the old run could still count as
        // running right after the request.
        WaitFor(() => GameState.Run != run && GameState.IsRunning);
        Boss.BossFightEnd += _results.Add;
    }

    /// <summary>Starts a cinematic and plays its first half second.</summary>
    private void Begin(TimelineType type)
    {
        Prepare(type)();
        WaitFor(() => IsPlaying);
        Run(25);
    }

    /// <summary>Skips to the moment before a cinematic, and returns the action that starts it.</summary>
    private Action Prepare(TimelineType type)
    {
        var isIntro = type is TimelineType.BossIntro or TimelineType.BossShortIntro;
        Driver.AutoPlay.SkipsCinematics = true;
        StartFight();
        // An intro needs a fight that has yet to start, so the preliminary one is ended. The other
        // cinematics need the fight to go on.
        if (isIntro)
            Boss.EndBossFight(bossKilled: false);
        Run(5);
        Driver.AutoPlay.SkipsCinematics = false;
        // BossOutro and BossKilled both follow from a killed boss, and this flag decides between
        // them. BossWin comes from an end without a kill.
        Logic._gameData.BossMode.BossInfinityLife = type == TimelineType.BossOutro;
        // Chooses the long or the short intro. It is set after the preliminary fight so that it
        // applies to the next start.
        Boss.FirstBossFight = type == TimelineType.BossIntro;
        return isIntro ? Logic._character.BossFightActivate! : () => Boss.EndBossFight(bossKilled: type != TimelineType.BossWin);
    }
}
