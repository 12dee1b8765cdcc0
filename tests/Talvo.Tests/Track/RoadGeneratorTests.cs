/*
 * Tests how the road generator spawns, attaches, removes and reuses roads made from templates. A
 * test first adds its templates and filters, then calls the local Init, which builds the data set
 * from the template list, and spawns only after that. The first argument of Spawn and Attach is
 * the template's index in this list, and spawned roads are then addressed by their InstanceId.
 */
using System.Numerics;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class RoadGeneratorTests : StageTest
{
    private readonly RoadGeneratorBase _roads = new();
    private readonly List<Road> _templates = [];

    [Fact]
    public void Roads_are_attached_end_to_end_and_unlinked_when_removed()
    {
        Add("Straight");
        Init();
        // Turned by 90 degrees, the road runs along x, so with roads of 20 the third one starts at
        // x 40.
        var first = _roads.Spawn(0, new(0, 5, 0), Geometry.FromEuler(new(0, 90, 0)))!;
        var second = _roads.Attach(0, first.InstanceId).Single();
        var third = _roads.Attach(0, second.InstanceId).Single();
        Assert.True(Vector3.Distance(new(40, 5, 0), third.Transform.Position) < 0.001f);
        Assert.Equal((first, second, third), (second.parentRoad!, first.childRoad!, second.childRoad!));

        // The unknown id 99 is passed over. Removing the middle road also clears the links in both
        // neighbours, which would otherwise lead to a road that can be handed out again.
        _roads.RemoveRoads([second.InstanceId, 99]);
        Assert.Null(_roads.GetRoad(second.InstanceId));
        Assert.Equal((null, null), (first.childRoad, third.parentRoad));
        // Attaching to an id that has been removed gives an empty list.
        Assert.Empty(_roads.Attach(0, second.InstanceId));

        _roads.Clear();
        // Three new spawns have to return the same three instances, including the one removed
        // earlier. Sorting by id leaves open the order in which they come back.
        Assert.Equal([first, second, third], ((Road[])[Spawn(), Spawn(), Spawn()]).OrderBy(road => road.InstanceId));
    }

    [Fact]
    public void Each_lane_of_a_junction_meets_a_lane_of_a_road_of_its_own()
    {
        var junction = Add("Junction");
        var logic = junction._roadLogic!;
        logic.UseLaneConnection = true;
        // A branch is shifted sideways until the connected lanes meet. Left1 at -1.4 meets Right1,
        // which is 1.4 right of its branch's middle, so that branch stands at -2.8. Right1 at 1.4
        // meets Middle, so the other one stands at 1.4.
        logic.LaneConnections = [new() { From = Lane.Left1, To = Lane.Right1 }, new() { From = Lane.Right1, To = Lane.Middle }];
        Add("Straight");
        Init();

        var start = _roads.Spawn(0, default, Quaternion.Identity)!;
        var branches = _roads.Attach(1, start.InstanceId);
        Assert.Equal([-2.8f, 1.4f], branches.Select(branch => branch.Transform.Position.X));
        Assert.Equal(branches, [start.laneConnectchildren[Lane.Left1], start.laneConnectchildren[Lane.Right1]]);
        // A junction keeps its branches by lane, so the single link of an ordinary road stays
        // empty.
        Assert.Null(start.childRoad);

        var runner = PathTransform.Create("Runner", start, Lane.Left1, 19);
        // 19 + 2 passes the end at 20. The runner changes from Left1 to Right1 of the branch, yet
        // x stays at -1.4, because -2.8 + 1.4 is the same place.
        runner.Move(2);
        runner.RecalculateWorldPosition(true);
        Assert.Equal((branches[0], new(-1.4f, 0, 21)), (runner.Road!, runner.Transform.Position));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_vehicle_waits_on_the_road_where_rides_begin(bool hasVehicle)
    {
        var template = TestRoads.MakeTemplate<RoadVehicleIntro>("Intro", 20);
        template.VehicleEnter = new("Enter", template.Transform);
        template.VehicleBlocker = new("Blocker", template.Transform);
        var trigger = template.VehicleEnter.Add<RoadTrigger>();
        trigger.Type = RoadTrigger.TriggerType.VehicleMode;
        trigger.SpawnVehicle = true;
        trigger.VehicleParent = new("Place", template.VehicleEnter.Transform);
        _templates.Add(template);
        // The filter is added before the road is spawned, because it decides how the new instance
        // looks: with a vehicle the entrance is shown and a clone of the car exists, without one
        // the blocker is shown instead.
        _roads.AddFilter(new VehicleModeFilter(hasVehicle, hasVehicle ? SceneObject.Template("Car") : null, true));
        Init();

        var road = (RoadVehicleIntro)_roads.Spawn(0, default, Quaternion.Identity)!;
        Assert.Equal((hasVehicle, !hasVehicle), (road.VehicleEnter!.IsActiveInHierarchy, road.VehicleBlocker!.IsActiveInHierarchy));
        Assert.Equal(hasVehicle, road.SceneObject.FindInChildren("Car(Clone)") != null);
    }

    private Road Spawn() => _roads.Spawn(0, default, Quaternion.Identity)!;

    private Road Add(string name)
    {
        _templates.Add(TestRoads.MakeTemplate(name, 20));
        return _templates[^1];
    }

    private void Init()
    {
        foreach (var template in _templates)
            template.PrefabId = template.Name;
        _roads._dataSet = new TalvoWorldDataSet([], _templates, [new RoadTypeData { roadType = RoadType.StraightNormal3Lanes }]);
        _roads.Init();
    }
}
