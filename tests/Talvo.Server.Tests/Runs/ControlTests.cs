/*
 * Plays long runs with a fixed sequence of keys, on foot, in a car or in flight, and writes down
 * what the runner meets. Two runs with the same seed must give the same text, and another seed a
 * different one. Play sets up the character and the mode, steers until the distance is reached and
 * checks on the way that the number of objects does not keep growing. Equip prepares the run's
 * data before the car or the gadget can be activated.
 */
using System.Text;
using Korvat.Core;
using Stage;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Server.Tests.Runs;

/// <summary>A player who does one thing after the other, whatever lies ahead, and cannot die.</summary>
public sealed class ControlTests : WholeRunTest
{
    /// <summary>
    /// Long enough that car and flight last for the whole run, which is checked at its end.
    /// </summary>
    private const float LongTime = 1000;
    /// <summary>
    /// Two steps to the left and two to the right cancel out, so each round of six keys ends in the
    /// lane where it began.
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
    public void A_long_run_needs_no_more_and_more_objects_and_the_same_seed_gives_the_same_run(Control control)
    {
        var first = Play(control, seed: 1);
        Assert.Equal(first, Play(control, seed: 1));
        // Without this, a text that did not depend on the seed at all would pass too.
        Assert.NotEqual(first, Play(control, seed: 2));
    }

    /// <summary>Gives all that was met, and what it brought.</summary>
    private static string Play(Control control, int seed)
    {
        var me = ServiceLocator.Find<UserService>()!.Me;
        me.Settings.SelectedCharacter = me.Inventory.GetCharaterSkin(
            (uint)(control == Control.Flight ? CharacterSkinType.Rennik2 : CharacterSkinType.Rennik1)
        )!;
        var run = Begin(seed, data => Equip(data, control));
        var runner = run._character;
        // The keys ignore obstacles, so an unprotected runner would not survive the distance.
        runner.SetCharacterProtection(true);
        if (control == Control.Car)
            run._abilityManager.Vehicle.Activate();
        else if (control == Control.Flight)
            run._abilityManager.Gadget.Activate();

        var met = new StringBuilder();
        var (road, objectsAtFirst) = (runner.GetCurrentRoad(), 0);
        for (var i = 0; runner.Distance < Distance; i++)
        {
            // Ends the test with a message if the runner gets stuck, where the loop would
            // otherwise go on forever.
            Assert.True(i < 1000, $"He stays at {runner.Distance} m.");
            Run(40);
            // The distance grows while the runner's local position stays at 0.
            Assert.Equal(0, runner.transform.LocalPosition.Z, 0.01f);
            Press(Keys[i % Keys.Length]);
            // Writes one line for each new road, not for each key.
            if (runner.GetCurrentRoad() == road)
                continue;
            road = runner.GetCurrentRoad();
            met.Append(road!.Name).Append(Read("Run")).AppendJoin(',', LaneObjectsOnTrack()).AppendLine();
            // The last count within the first third is the measure for the end, when the track has
            // been filled. It stays 0, and the test fails, if no new road comes in that time.
            if (runner.Distance < Distance / 3)
                objectsAtFirst = Count<Transform>();
        }
        Assert.Equal(
            (control == Control.OnFoot, control == Control.Car, control == Control.Flight),
            (runner.IsRunMode(), runner.IsVehicleMode(), runner.IsFlyMode())
        );
        // Allows 2 percent more: with 1000 objects at first, at most 1020 at the end.
        Assert.InRange(Count<Transform>(), 1, objectsAtFirst * 1.02);
        End(run);
        return met.ToString();
    }

    /// <summary>
    /// Changes nothing for a run on foot.
    /// </summary>
    private static void Equip(InGameData data, Control control)
    {
        if (control == Control.Flight)
            (data.AbilityData.Gadget!.HasGadget, data.AbilityData.Gadget.Duration) = (true, LongTime);
        if (control != Control.Car)
            return;
        var car = VehicleData.GetData(VehicleType.Car_01)!;
        var assets = ServiceLocator.Find<AssetManager>()!;
        data.VehicleGameModeData = new()
        {
            ID = car.UniqueID,
            Duration = LongTime,
            ClassData = VehicleClassData.GetData(car.Class),
            VehicleAsset = assets.LoadAsset<SceneObject>(car.MainPrefab),
            Camera = assets.LoadAsset<VirtualCamera>(car.Camera),
        };
    }

    private static IEnumerable<string> LaneObjectsOnTrack()
    {
        var found = new List<LaneObjectBase>();
        Objects.FindAll(found);
        // Positions are rounded to whole units and the entries sorted, so that neither tiny
        // differences nor the order of the search change the text.
        return found.Select(thing => $"{thing.Name}{thing.Transform.Position.X:0}/{thing.Transform.Position.Z:0}").Order();
    }
}
