/*
 * Plays real runs and checks what the player sees and hears, reading the live camera, fog and
 * audio sources instead of mocks. Tests start a run with a fixed seed or with autoplay, set up a
 * situation with placed objects or key presses, then step the game and sample its state between
 * steps. Anything short-lived, such as a shake or a clip, is therefore caught only if a sample
 * falls within it. Tests that open a free run also end it.
 */
using System.Numerics;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.Events;
using Talvo.Sounds;
using Talvo.Track;
using static Talvo.Cameras.CameraEventNode.ECharacterAction;

namespace Talvo.Game.Tests.Runs;

/// <summary>The camera and the sounds of real runs.</summary>
public sealed class PresentationTests : GameTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each one starts from an idle game.
    /// </summary>
    public PresentationTests() => WaitUntilIdle();

    [Fact]
    public void The_death_camera_keeps_the_whole_runner_in_view_in_every_lane()
    {
        foreach (var lane in (Lane[])[Lane.Left1, Lane.Middle, Lane.Right1])
        foreach (var death in Enum.GetValues<LaneObjectObstacle.DeathAnimation>())
        {
            var run = StartFreeRun(seed: 1);
            run._character.PathTransform.SwapLane(lane);
            // The lane swap needs time to play out before the death starts, otherwise the camera
            // would be judged in the middle of the swap.
            Run(60);
            ((TalvoCharacterControl)run._character.CharacterControl!).SwitchState(CharacterStateType.Die, (int)death);
            var bones = run._character.transform.SceneObject.GetInChildren<SkinnedMeshRenderer>()!.Bones;
            for (var frame = 0; frame < 45; frame++)
            {
                Run();
                foreach (var bone in bones)
                {
                    // Dividing by the screen size turns pixels into fractions, so the 3% margin
                    // holds at any resolution: at a width of 1000, X must lie between 30 and 970.
                    // Z is divided by 1 and plays no part in the check.
                    var point = run._cameraManager.Camera.WorldToScreen(bone.Position) / new Vector3(Screen.Width, Screen.Height, 1);
                    Assert.True(
                        point is { X: > 0.03f and < 0.97f, Y: > 0.03f and < 0.97f },
                        $"{lane}, {death}: {bone.Name} is at {point}."
                    );
                }
            }
            EndFreeRun(run);
        }
    }

    [Theory]
    [InlineData("LO_Guard", Lane.Middle, KeyCode.Down, 4)]
    [InlineData("LO_CargoStack", Lane.Left1, KeyCode.Left, 0.3f)]
    public void A_kick_and_a_side_hit_shake_the_camera(string laneObject, Lane lane, KeyCode key, float pressedAhead)
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Venice));
        run.ClearLanes();
        var obstacle = run.Place(laneObject, ahead: 14, lane);
        // The gap starts at 14 and shrinks as the runner approaches, so the key is pressed just
        // under 4 units before the guard but only 0.3 before the cargo stack.
        WaitFor(() => obstacle.Transform.Position.Z - run._character.transform.Position.Z < pressedAhead);
        Press(key);
        var shake = 0f;
        // The shake rises and fades, so its peak over 25 steps is kept. The step is in the loop's
        // increment, which means the first sample is taken before the game moves on.
        for (var frame = 0; frame < 25; frame++, Run())
            shake = MathF.Max(shake, run._cameraManager.CameraEventNode.AmplitudeGain);

        Assert.False(run._character.IsCharacterDead());
        Assert.InRange(shake, 2, 6);
        EndFreeRun(run);
    }

    [Fact]
    public void Coins_climb_in_pitch_then_wander_and_start_near_the_bottom_after_a_long_gap()
    {
        Finish(FreeRuns.Start(GameEnvironmentType.Venice, mood: 0, CharacterSkinType.Rennik1));
        Driver.AutoPlay.IsEnabled = true;
        var streaks = new List<List<int>>();
        // The minimal start time makes the first gap exceed any limit, so the first coin opens a
        // streak and streaks[^1] has something to refer to.
        var (coins, lastCoinTime) = (0, double.MinValue);
        EventLocator.Find<CharacterEvents>().CoinPickup.AddListener(() => coins++);
        HashSet<SoundPlayer> playing = [];
        for (var frame = 0; frame < 1500; frame++)
        {
            Run();
            var now = FindAll<SoundPlayer>().Where(player => player.CurrentPlaying!.IsPlaying).ToHashSet();
            // Only players that were silent at the previous step count as new. A player that stays
            // busy across two steps is not counted again.
            foreach (var clip in now.Except(playing).Select(player => player.CurrentPlaying!.Clip!.Name))
            {
                if (Clock.Time - lastCoinTime > 1.5f)
                    streaks.Add([]);
                // The clip name carries the pitch step after "Coin", and the number may be
                // negative: "Coin-3" gives -3.
                streaks[^1].Add(int.Parse(clip["Coin".Length..]));
                lastCoinTime = Clock.Time;
            }
            playing = now;
        }

        Assert.Contains(streaks, streak => streak.Count > 9);
        Assert.All(streaks, streak => Assert.InRange(streak[0], -5, 0));
        // Comparing the first three steps with their sorted copy proves that they do not fall: -4,
        // -3, -1 passes, while -4, -1, -3 fails.
        Assert.All(streaks, streak => Assert.Equal(streak.Take(3).Order(), streak.Take(3)));
        // Zipping a streak with itself shifted by one pairs the neighbours, so -2, -2 in a row
        // would fail.
        Assert.All(streaks, streak => Assert.DoesNotContain(streak.Zip(streak.Skip(1)), pair => pair.First == pair.Second));
        // Coins that are collected together sound like one.
        Assert.InRange(streaks.Sum(streak => streak.Count), coins * 95 / 100, coins);
    }

    [Theory]
    [InlineData(KeyCode.Up, "Jump")]
    [InlineData(KeyCode.Left, "LaneChange")]
    public void Jumps_and_lane_changes_are_heard(KeyCode key, string sound)
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Venice));
        run.ClearLanes();
        Press(key);
        WaitFor(() => FindAll<AudioSource>().Exists(source => source.IsPlaying && source.Clip!.Name == sound), sound);
        EndFreeRun(run);
    }

    [Fact]
    public void Of_the_vans_that_set_off_every_second_only_some_honk()
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Washington));
        run._character.CollideToLaneObjects = false;
        run.ClearLanes();
        Run(250);
        List<bool> honks = [];
        for (var van = 0; van < 5; van++)
        {
            run.Place("LO_DeliveryVan", ahead: 30, speed: -7);
            Run(10);
            // Each round lasts 72 steps and is sampled once, 10 steps after the van is placed, so
            // a honk counts only if it is playing at that moment.
            honks.Add(SoundWorld.Playing.Exists(source => source.Clip?.Name == "Horn"));
            Run(62);
        }

        Assert.Equal(2, honks.Count(isHeard => isHeard));
        EndFreeRun(run);
    }

    [Fact]
    public void The_agent_calls_out_at_the_start_at_a_crash_and_at_a_revive()
    {
        var run = StartFreeRun(seed: 1);
        run.FreeRevive = true;
        var voice = Objects.Find<SpeechEventHandler>()!._audioSource!;
        // The waits run one after another, so the calls must come in this order.
        foreach (var call in (string[])["Tenor Ready", "Tenor Hurt", "Tenor Relief"])
            WaitFor(() => voice.IsPlaying && voice.Clip!.Name == call, call);
        EndFreeRun(run);
    }

    [Fact]
    public void Bends_and_slopes_move_the_camera_and_tunnels_have_their_own_mood_and_ambience()
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Venice));
        run._character.CollideToLaneObjects = false;
        run._character.SetCharacterProtection(true);
        var moves = new Dictionary<RoadType, List<CameraEventNode.ECharacterAction>>();
        EventLocator.Find<CharacterEvents>().CameraTriggerEntered.AddListener(move => moves.GetValueOrDefault(CurrentRoad())?.Add(move));
        // Both wavy road types share one list, so a bend is recorded whichever of them it uses.
        // Moves on roads without an entry are dropped by the null check in the listener.
        var (bend, hill) = (moves[RoadType.Wavy1] = moves[RoadType.Wavy] = [], moves[RoadType.StraightNormal3LanesStrairs] = []);
        var outside = Surroundings();

        WaitFor(() => CurrentRoad() == RoadType.CorridorEnd);
        var inside = Surroundings();
        WaitFor(() => CurrentRoad() != RoadType.CorridorEnd);
        // Fog and ambience need time to return after the tunnel, because they are later compared
        // for exact equality with the values from before it.
        Run(70);

        Assert.Equal([TurnStart, TurnMid, TurnEnd], bend.Take(3));
        Assert.Equal([MoveUpwardStart, MoveUpwardEnd, MoveDownwardStart, MoveDownwardEnd], hill.Take(4));
        Assert.Equal("TunnelAmbience", inside.Ambience);
        Assert.True(inside.FogEnd < outside.FogEnd / 2);
        Assert.Equal(outside, Surroundings());
        EndFreeRun(run);

        RoadType CurrentRoad() => run._character.GetCurrentRoad()!.Type;

        // Single throws unless exactly one ambience clip is playing, so two overlapping ambiences
        // fail the test as well.
        static (float FogEnd, string Ambience) Surroundings() =>
            (
                Graphics.FogEnd,
                FindAll<AudioSource>().Single(source => source.IsPlaying && source.Clip?.Name.EndsWith("Ambience") == true).Clip!.Name
            );
    }

    private static List<T> FindAll<T>()
        where T : Component
    {
        List<T> found = [];
        Objects.FindAll(found);
        return found;
    }
}
