using Talvo.Art.Bosses;
using Talvo.Art.LaneObjects;
using Talvo.Bosses;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;
using static Talvo.Track.LaneObjectPickup;

namespace Talvo.Content.Environments;

/// <content>The lane objects of the boss fight.</content>
internal sealed partial class LaneObjects
{
    private void AddBossObjects()
    {
        AddLootPickup("LO_WeaponCharger", PickupObjectType.BossFightWeaponCharger, BossGear.BuildCharger());
        AddBossTarget();
        AddBossDrone();
    }

    /// <summary>
    /// A bullseye below a spinning crosshair. The boss's rocket strikes it before the runner arrives, and blocks the lane.
    /// </summary>
    private void AddBossTarget()
    {
        const float period = 1.2f;
        var target = Obstacle<LaneObjectObstacle>("LO_BossTarget", ObstacleObjectType.Avoid)
            .AddModel(BossGear.BuildBullseye(), Materials.Figure)
            .AddBoxCollider(new(1.1f, 2, 0.9f));
        var crosshair = target.AddModel("Crosshair", BossGear.BuildCrosshair().ToMesh("Crosshair"), Materials.Figure);
        (crosshair.LocalPosition, crosshair.LocalScale) = (new(0, 1.05f, 0), new(1.15f));
        target.AddLoopingClip(period, ClipTrack.Rotation("root/Crosshair", new(), new(), Curve.Linear((0, 0), (period, 180))));
        target.Template.Add<BossObstacleTarget>();
        target.Object.IsBossTarget = true;

        target.Object.ViewBossHit = SceneObject.Template("LO_BossTarget hit");
        Views.AddPart(target.Object.ViewBossHit, "Rocket", BossGear.BuildImpact()).Get<MeshRenderer>()!.SharedMaterial = Materials.Figure;
        _effects.AddFire(target.Object.ViewBossHit);
    }

    /// <summary>A drone that appears above the middle of the road, and breaks what it meets on the way to its lane.</summary>
    private void AddBossDrone()
    {
        var drone = AddDrone("LO_BossDrone", ObstacleObjectType.SlideUnder, Drone.High);
        var body = drone.Root.Transform.GetChild("Model")!;
        drone.Root.Transform.GetChild("Shadow")!.SetParent(body);
        // BossDroneLaneObject moves the body, so the hover clip must not.
        drone.Template.Get<ClipPlayer>()!.DefaultClip!.Tracks.RemoveAll(track => track.Member == nameof(Transform.LocalPosition));

        body.SceneObject.Add<RigidBody>();
        var reach = body.SceneObject.Add<BoxCollider>();
        (reach.Size, reach.Center) = (new(1.2f, 1, 0.5f), new(0, 1.5f, 0));
        var flight = drone.Template.Add<BossDroneLaneObject>();
        (flight._transformToAnimate, flight._collider, flight.LaneChangeSpeed) = (body, reach, 0.4f);
    }
}
