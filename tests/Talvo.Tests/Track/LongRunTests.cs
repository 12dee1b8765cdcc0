/*
 * Runs a seeded track over a distance of 3000 with pooled coins, barriers and boats, and logs each
 * new road together with the lane objects present at that moment. Equal seeds must give equal logs
 * and the two different seeds different ones, while the number of transforms must be the same
 * before and after the run.
 */
using System.Text;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class LongRunTests : StageTest
{
    [Fact]
    public void A_long_run_stays_within_its_pools_and_is_deterministic_for_a_seed()
    {
        var first = RunFar(7);
        var again = RunFar(7);
        Assert.Equal(first, again);
        Assert.NotEqual(first, RunFar(8));
    }

    /// <summary>Returns a log of the roads and lane objects passed.</summary>
    private static string RunFar(int seed)
    {
        // Seeding comes before the track is built, so that random draws made during setup repeat
        // as well.
        SharedRandom.Seed(seed);
        var track = new TestTrack();
        foreach (var name in (string[])["Canal", "Square", "Bridge"])
            track.AddRoad(name);
        track.AddScheme("Coins", Lines("Coin", 12));
        track.AddScheme("Barriers", Lines("Barrier", 5));
        track.AddScheme("Boats", Lines("Boat", 3), difficulty: 2);
        track.AddLaneObject<LaneObjectPickup>("Coin", poolSize: 40, max: 40);
        track.AddLaneObject<LaneObjectObstacle>("Barrier", poolSize: 20, max: 20);
        track.AddLaneObject<LaneObjectMoving>("Boat", poolSize: 12, max: 12);
        track.Start();
        // Counted after Start, so that objects created by the setup are included and a difference
        // at the end can only come from the run.
        var objects = CountObjects();

        var log = new StringBuilder();
        var road = track.PathTransform.Road;
        while (track.Distance < 3000)
        {
            track.Advance(0.25f);
            if (track.PathTransform.Road == road)
                continue;
            road = track.PathTransform.Road!;
            log.Append(road.Name).Append(' ').AppendJoin(',', LaneObjectsOnTrack()).AppendLine();
        }
        Assert.Equal(objects, CountObjects());
        track.End();
        return log.ToString();
    }

    /// <summary>
    /// Spreads the objects over three lanes and along 70 units: ids 1, 2 and 3 get x 0, 1.4 and
    /// -1.4, and for 12 objects the integer division gives 5, 10, 16 and so on up to 64.
    /// </summary>
    private static string Lines(string name, int count) =>
        string.Join(
            '\n',
            Enumerable.Range(1, count).Select(id => $"{id}|0|-4|{name}|{id % 3 * 1.4f - 1.4f};0;{id * 70 / (count + 1)};0;0;0;1|40")
        );

    private static IEnumerable<string> LaneObjectsOnTrack()
    {
        var found = new List<LaneObjectBase>();
        Objects.FindAll(found);
        return found.Select(thing => $"{thing.Name}{thing.Transform.Position.Z:0}");
    }

    /// <summary>
    /// Inactive objects count too; otherwise the number would change whenever an object goes into
    /// its pool or leaves it.
    /// </summary>
    private static int CountObjects()
    {
        var found = new List<Transform>();
        Objects.FindAll(found, includeInactive: true);
        return found.Count;
    }
}
