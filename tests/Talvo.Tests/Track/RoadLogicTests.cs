/*
 * Checks how a road turns authored paths into one path per lane, and what builds on these: closest
 * positions, camera triggers along a curve, and lanes changed for a while by a trigger. Init does
 * the conversion and can run again on the same object or on a copy, where it has to leave the
 * finished paths and triggers as they are. Lanes lie 1.4 apart, with Middle at x 0.
 */
using System.Numerics;
using Talvo.Cameras;
using Talvo.Track;
using static Talvo.Testing.TestRoads;

namespace Talvo.Tests.Track;

public class RoadLogicTests : StageTest
{
    [Fact]
    public void Each_lane_gets_a_path_of_its_own_and_the_first_authored_one_counts()
    {
        var logic = new SceneObject("Lanes").Add<RoadLogic>();
        logic.Paths = [Straight(20, ThreeLanes), Straight(30, Lane.Middle | Lane.Right2)];
        logic.Init();
        logic.Init();

        Assert.Equal([Lane.Left1, Lane.Middle, Lane.Right1, Lane.Right2], logic.Paths.Select(path => path.LanesToApplyPath));
        Assert.Equal([-1.4f, 0, 1.4f, 2.8f], logic.Paths.Select(path => path.ControlPoints[0].Position.X));
        // Both authored paths cover Middle, which takes the first with 20, while Right2 exists
        // only in the second with 30. A lane without a path has length 0. RoadLength is 20
        // although Right2 is longer.
        Assert.Equal((20, 30, 0), (logic.GetLaneLength(Lane.Middle), logic.GetLaneLength(Lane.Right2), logic.GetLaneLength(Lane.Left2)));
        Assert.Equal(20, logic.RoadLength);
    }

    /// <summary>
    /// Points off the road are pulled onto it: x -9 and z 99 give the outermost lane Left1 and the
    /// end at 20, and z -5 gives the start. The extra height of 3 in the query has no effect.
    /// </summary>
    [Theory]
    [InlineData(100, 1.5f, 12, Lane.Right1, 12)]
    [InlineData(100, -9, 99, Lane.Left1, 20)]
    [InlineData(100, 0.1f, -5, Lane.Middle, 0)]
    public void The_closest_position_on_a_road_is_in_world_space(float height, float x, float z, Lane lane, float distance)
    {
        var road = Make(20);
        // Turned by 90 degrees, the road runs along world x and its right side points to negative
        // z, which is why the query passes 50 + z and -x.
        road.Transform.SetPose(new(50, height, 0), Geometry.FromEuler(new(0, 90, 0)));
        // The road is moved after it was made, so its logic has to take over the new pose before
        // the query.
        road.RoadLogicInstance.UpdatePosition();

        var position = road.RoadLogicInstance.GetClosestPositionOnRoad(
            new(50 + z, height + 3, -x),
            out var foundLane,
            out var foundDistance
        );
        Assert.Equal(lane, foundLane);
        Assert.Equal(distance, foundDistance, 0.001);
        Assert.True(Vector3.Distance(new(50 + distance, height, -1.4f * lane.ToInt()), position) < 0.001f);
    }

    [Fact]
    public void A_curve_creates_camera_triggers_that_survive_copying()
    {
        var logic = new SceneObject("Lanes").Add<RoadLogic>();
        var curve = Straight(0, Lane.Right1);
        curve.IsCurve = true;
        // The curve begins at control point 1, at 10, and TurnStart is expected 2.5 beyond it.
        curve.SegmentPoints = [1];
        curve.ControlPoints = [At(0), At(10), At(20), At(30, 5)];
        logic.Paths = [curve];
        logic.Init();

        // The copy already brings the triggers along, so Init must not add a second set: three are
        // expected, not six.
        var copy = Objects.Instantiate(logic);
        copy.Init();
        var triggers = new List<CameraEventTrigger>();
        copy.SceneObject.GetAllInChildren(triggers);
        Assert.Equal(
            [
                (CameraEventNode.ECharacterAction.TurnStart, new(1.4f, 2.5f, 12.5f)),
                (CameraEventNode.ECharacterAction.TurnMid, copy.Paths[0].ControlPoints[3].Position + new Vector3(1.4f, 2.5f, 0)),
                (CameraEventNode.ECharacterAction.TurnEnd, copy.Paths[0].ControlPoints[^1].Position + new Vector3(1, 2.5f, 0)),
            ],
            triggers.Select(trigger => (trigger.CharacterActionEvent, trigger.Transform.LocalPosition))
        );
    }

    [Fact]
    public void Modified_lanes_are_restored_when_the_road_is_reused()
    {
        var road = Make(20);
        var authored = road.RoadLogicInstance.Paths;
        var trigger = new SceneObject("Trigger", road.Transform).Add<LaneModifierTrigger>();
        trigger.SceneObject.Add<BoxCollider>();
        trigger.Paths = [Straight(10, Lane.Middle)];
        // No body touches the trigger yet, so the paths must stay as authored; the second run has
        // one that overlaps it.
        Run(2);
        Assert.Equal(authored, road.RoadLogicInstance.Paths);
        var body = new SceneObject("Body");
        body.Add<SphereCollider>();
        body.Add<RigidBody>();
        Run(2);
        Assert.Equal(10, road.RoadLogicInstance.GetLaneLength(Lane.Middle));

        // Switching the object off and on is how the road notices its reuse. Without the reset,
        // its next use would start with a Middle lane of 10 instead of 20.
        road.SceneObject.IsActive = false;
        road.SceneObject.IsActive = true;
        Assert.Equal(authored, road.RoadLogicInstance.Paths);
    }
}
