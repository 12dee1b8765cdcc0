/*
 * Builds small scenes by hand, sets the private-style fields that a prefab would normally fill,
 * and then steps time with Run. It covers how a pigeon view settles on a weapon target, how a
 * drone moves and collides on its way into its lane, and how the ray controller reuses its rays.
 */
using System.Numerics;
using Talvo.Bosses;
using Talvo.Track;

namespace Talvo.Tests.Bosses;

/// <summary>The scene components of the boss fight that its content does not exercise.</summary>
public sealed class BossComponentTests : StageTest
{
    /// <summary>
    /// With no target the view's own transform becomes the target; with two, the first child wins.
    /// Each case reports one error.
    /// </summary>
    [Theory]
    [InlineData(0, "Weapon target not found, creating new!")]
    [InlineData(2, "Multiple weapon targets found, using first.")]
    public void A_pigeon_with_the_wrong_number_of_targets_reports_it_and_gets_one(int targets, string error)
    {
        var view = new SceneObject("Pigeon").Add<BaseBossPigeonView>();
        view._weaponSlot = view.SceneObject.Add<TalvoWeaponSlot>();
        for (var i = 0; i < targets; i++)
            new SceneObject("Target", view.Transform).Add<TalvoWeaponTarget>();
        view.InitWeaponTarget();
        Assert.Same(targets > 0 ? view.Transform.Children[0] : view.Transform, view.Target.TargetTransform);
        Assert.Contains(error, Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(false, LaneObjectObstacle.State.Broken)]
    [InlineData(true, LaneObjectObstacle.State.Normal)]
    public void A_drone_slides_into_its_lane_and_breaks_everything_but_drones(bool isDrone, LaneObjectObstacle.State expected)
    {
        var obstacle = new SceneObject("Obstacle").Add<LaneObjectObstacle>();
        (obstacle.IsBreakable, obstacle.IsDrone, obstacle.Transform.Position) = (true, isDrone, new(1.5f, 0, 0));
        obstacle.SceneObject.Add<SphereCollider>().Radius = 0.2f;
        obstacle.SceneObject.Add<LaneObjectCollider>().Reference = obstacle;

        // Kept inactive until its collider and animated transform are assigned, because activation
        // starts the component, which needs both.
        var drone = new SceneObject("Drone") { IsActive = false }.Add<BossDroneLaneObject>();
        drone.Transform.Position = new(2, 0, 0);
        var body = new SceneObject("Body", drone.Transform);
        body.Add<RigidBody>();
        (drone._collider, drone._transformToAnimate) = (body.Add<SphereCollider>(), body.Transform);
        drone.SceneObject.IsActive = true;

        Run(10, 0.1f);
        // The body needs about 2 s to reach the drone's x of 2, so it is near 1 after 1 s; the
        // tolerance allows for one 0.1 s step. The obstacle at 1.5 lies on the second half of the
        // way.
        Assert.Equal(1, body.Transform.Position.X, tolerance: 0.11f);
        Run(12, 0.1f);
        Assert.Equal((2, expected), (body.Transform.Position.X, obstacle.ObstacleState));
    }

    [Fact]
    public void Light_rays_are_reused_and_added_when_all_are_taken()
    {
        var controller = new SceneObject("Rays").Add<MultipleRayController>();
        controller._rayPrefab = SceneObject.Template("Ray").Add<BossLightRay>();
        var target = new SceneObject("Target").Transform;
        target.Position = new(5, 0, 0);
        Run();
        for (var round = 0; round < 2; round++)
        {
            controller.CleanUp();
            for (var i = 0; i < 11; i++)
                controller.AddTarget(target);
        }
        Run();
        // Two rounds ask for 22 rays in total. Eleven children show that CleanUp freed the first
        // round's rays for the second.
        Assert.Equal(11, controller.Transform.Children.Count);
        Assert.All(controller.Transform.Children, ray => Assert.InRange(Vector3.Distance(Vector3.UnitX, ray.Forward), 0, 0.001f));
    }
}
