/*
 * Runs a protected runner on foot, in the car or in flight, and checks that input, object counts
 * and the generated track behave reliably. Start picks the agent, has Equip add the equipment to
 * the run's data before the start, and activates it afterwards. Play steers with a fixed key
 * sequence and returns a text trace, so that two runs can be compared as strings.
 */
using System.Text;
using Talvo.GameLogic;
using Talvo.Score;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>Runs with an invulnerable runner and scripted input.</summary>
public sealed class ControlTests : GameTest
{
    private const float Distance = 3000;
    /// <summary>
    /// One left, two right and one left return the runner to the lane where the cycle began, so
    /// repeating it does not drift to one side.
    /// </summary>
    private static readonly KeyCode[] Keys = [KeyCode.Left, KeyCode.Up, KeyCode.Right, KeyCode.Right, KeyCode.Down, KeyCode.Left];

    public enum Control
    {
        OnFoot,
        Car,
        Flight,
    }

    [Theory]
    [InlineData(Control.OnFoot)]
    [InlineData(Control.Car)]
    [InlineData(Control.Flight)]
    public void A_long_run_leaks_no_objects_and_is_determined_by_its_seed(Control control)
    {
        WaitUntilIdle();
        var first = Play(control, seed: 1);
        Assert.Equal(first, Play(control, seed: 1));
        // A different seed must change the trace, or the equality above would prove nothing.
        Assert.NotEqual(first, Play(control, seed: 2));
    }

    [Theory]
    [InlineData(Control.OnFoot, 144)]
    [InlineData(Control.OnFoot, 60)]
    [InlineData(Control.OnFoot, 30)]
    [InlineData(Control.Car, 144)]
    [InlineData(Control.Car, 60)]
    [InlineData(Control.Car, 30)]
    public void Two_swipes_a_tenth_of_a_second_apart_cross_two_lanes(Control control, int frameRate)
    {
        WaitUntilIdle();
        var run = Start(control, seed: 1);
        Run(40);
        Swipe(() => Driver.Input.Press(KeyCode.Left));
        Assert.Equal(Lane.Left1, run._character.PathTransform.Lane);
        Swipe(() => Driver.Input.Press(KeyCode.Right));
        Swipe(() => Driver.Input.Press(KeyCode.Right));
        Assert.Equal(Lane.Right1, run._character.PathTransform.Lane);
        Swipe(() => Driver.Input.Drag(new(300, 400), new(200, 400), frames: 2));
        Swipe(() => Driver.Input.Drag(new(300, 400), new(200, 400), frames: 2));
        Assert.Equal(Lane.Left1, run._character.PathTransform.Lane);
        EndFreeRun(run);

        void Swipe(Action swipe)
        {
            swipe();
            // Integer division gives 14 frames at 144 per second, 6 at 60 and 3 at 30, each about
            // 0.1 s of game time.
            Run(frameRate / 10, 1f / frameRate);
        }
    }

    /// <summary>Returns a trace of the roads, scores and lane objects along the way.</summary>
    private string Play(Control control, int seed)
    {
        var run = Start(control, seed);
        var runner = run._character;
        var trace = new StringBuilder();
        var (road, objectsAtFirst) = (runner.GetCurrentRoad(), 0);
        for (var i = 0; runner.Distance < Distance; i++)
        {
            // Stops a loop whose distance no longer grows, after 1000 rounds of 40 frames.
            Assert.True(i < 1000, $"The runner is stuck at {runner.Distance} m.");
            Run(40);
            Assert.Equal(0, runner.transform.LocalPosition.Z, 0.01f);
            Press(Keys[i % Keys.Length]);
            // The trace gets a line only when the runner enters another road.
            if (runner.GetCurrentRoad() == road)
                continue;
            road = runner.GetCurrentRoad();
            trace
                .Append(road!.Name)
                .Append(ScoreController.GetScore(run.ScoreController.Stats, 1))
                .AppendJoin(',', LaneObjectsOnTrack())
                .AppendLine();
            // Keeps the count from the last road change within the first 1000 m, once the track
            // has filled up. The final count may exceed it by 2 %.
            if (runner.Distance < Distance / 3)
                objectsAtFirst = Count<Transform>();
        }
        // The mode must have lasted to the end, or the trace would cover a mixture of controls.
        Assert.Equal(
            (control == Control.OnFoot, control == Control.Car, control == Control.Flight),
            (runner.IsRunMode(), runner.IsVehicleMode(), runner.IsFlyMode())
        );
        Assert.InRange(Count<Transform>(), 1, objectsAtFirst * 1.02);
        EndFreeRun(run);
        return trace.ToString();
    }

    private GameLogicBase Start(Control control, int seed)
    {
        var me = GameState.Me;
        // Selected before the run starts, since the run is created for the selected agent.
        me.Settings.SelectedCharacter = me.Inventory.GetCharaterSkin(
            (uint)(control == Control.Flight ? CharacterSkinType.Rennik2 : CharacterSkinType.Rennik1)
        )!;
        var run = StartFreeRun(
            seed,
            data => Equip(data, control),
            control == Control.Car ? FreeRuns.Endless(GameEnvironmentType.Washington) : null
        );
        run._character.SetCharacterProtection(true);
        if (control == Control.Car)
            run._abilityManager.Vehicle.Activate();
        else if (control == Control.Flight)
            run._abilityManager.Gadget.Activate();
        return run;
    }

    private static void Equip(InGameData data, Control control)
    {
        if (control == Control.Flight)
            data.GiveGadget();
        else if (control == Control.Car)
            data.GiveCar();
    }

    private static IEnumerable<string> LaneObjectsOnTrack()
    {
        var found = new List<LaneObjectBase>();
        Objects.FindAll(found);
        // Sorting makes the trace independent of the order in which objects are found, and
        // rounding to whole units hides tiny differences in position.
        return found
            .Select(laneObject => $"{laneObject.Name}{laneObject.Transform.Position.X:0}/{laneObject.Transform.Position.Z:0}")
            .Order();
    }
}
