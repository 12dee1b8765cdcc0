using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Effects;
using Talvo.Rendering;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <content>The opponents' security: guards, drones and laser fences.</content>
internal sealed partial class LaneObjects
{
    /// <summary>Faster than the runner, so that the player sees the guard fly.</summary>
    private static readonly Vector3 KickVelocity = new(2.5f, 8, 19);

    /// <summary>Blows a whistle and brandishes the baton when the runner comes near.</summary>
    private void AddGuard()
    {
        const string arm = "Arm";
        var guard = Enemy<LaneObjectObstacle>("LO_Guard", Guard.BuildBody(), Guard.Build());
        guard.AddModel(arm, Guard.BuildArm().ToMesh("Guard arm"), Materials.Obstacle).LocalPosition = Guard.Shoulder;

        // The clip begins with a pause. Each guard starts it at a random time within the pause, so that guards do not move in sync.
        const float pause = 0.6f;
        var waves = Enumerable.Range(1, 12).Select(wave => (pause + wave * 0.25f, wave % 2 == 0 ? -125f : -175));
        var alert = guard.PlayClip(
            "Alert",
            length: pause + 3,
            ClipTrack.Position("", new(), Curve.Linear((pause, 0), (pause + 0.12f, 0.25f), (pause + 0.26f, 0)), new()),
            ClipTrack.Rotation(arm, new(), new(), Curve.Smooth([(0, -12), (pause, -12), .. waves]))
        );
        guard.On(FxEventType.INGAME_LO_Awake, alert, _effects.Whistle.At(guard.Template.Transform));
        alert.MaxStartTime = pause;
        guard.Effects.DistanceAwake = 32;

        // The frozen guard keeps the pose of the arm.
        var ice = guard.Object.ViewFrozen!.Transform.GetChild(ObstacleViews.IceName)!.SceneObject;
        Views.AddPart(ice, arm, Ice.Coat(Guard.BuildArm())).Transform.LocalPosition = Guard.Shoulder;
        var frozen = guard.Object.ViewFrozen.Add<FrozenObstacle>();
        (frozen._animationToSync, frozen._clipToSync, frozen._syncAndStop) = (ice.Add<ClipPlayer>(), alert.Clip, true);
        frozen._animationToSync.DefaultClip = alert.Clip;
        guard.Object._hasFrozenObstacleScript = guard.Object._syncFrozenAnim = true;
        (guard.Object._animationToSyncOnFreeze, guard.Object._clipToSyncOnFreeze) = (alert.Animation, alert.Clip);
    }

    private void AddPatrol()
    {
        var shape = Guard.BuildPatrol();
        Drive(Enemy<LaneObjectMoving>("LO_Patrol", shape, shape), _effects.Whistle, rollDegrees: 5);
    }

    /// <summary>Adds a guard who stops a running agent and is kicked away by a sliding one.</summary>
    /// <param name="whole">The model including its animated parts.</param>
    private LaneObjectBuilder<T> Enemy<T>(string name, MeshBuilder body, MeshBuilder whole)
        where T : LaneObjectObstacle, new()
    {
        var enemy = Breakable<T>(name, ObstacleObjectType.Avoid, body)
            .AddBoxCollider(new(1, 2, 0.7f), z: -0.1f)
            .AddShadow(SoftQuads.RoundShadow(1.6f, 1.2f, 0.6f));
        enemy.Object.IsEnemy = enemy.Object.IsSlideKickable = true;
        enemy.Object.DeathAnimationType = DeathAnimation.DeathBack;
        enemy.Object.ViewBroken = Views.MakeKnockedAway(name, whole, KickVelocity);
        enemy.On(
            FxEventType.INGAME_LO_SlideKicked,
            [.. Views.KnockAway(enemy.Root, whole, KickVelocity), _effects.KickedAway.At(enemy.Template.Transform)]
        );
        return enemy;
    }

    /// <summary>Drops into its lane while the runner is still far away, and sounds an alarm when the runner is close.</summary>
    private LaneObjectBuilder<LaneObjectObstacle> AddDrone(string name, ObstacleObjectType type, Drone model)
    {
        const float hoverPeriod = 1.2f;
        var shape = model.BuildBody();
        var drone = Breakable<LaneObjectObstacle>(name, type, shape)
            .AddBoxCollider(new(1.3f, model.Top - model.SignBottom, 0.5f), bottom: model.SignBottom - 0.05f)
            .AddShadow(SoftQuads.RoundShadow(1.7f, 0.9f, 0.55f));
        drone.Object.IsDrone = drone.Object.DeactivateCollidersOnFreeze = true;
        drone.Object.ViewFrozen = Views.MakeShattered(name, shape);

        var body = drone.Root.Transform.GetChild("Model")!.SceneObject;
        List<ClipTrack> hover =
        [
            ClipTrack.Position("root/Model", new(), Sway(hoverPeriod, 0.05f), new()),
            ClipTrack.Rotation("root/Model", new(), Sway(hoverPeriod, 9), new()),
        ];
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var rotor = Views.AddPart(body, $"Rotor {side}", Drone.BuildRotor());
            rotor.Transform.LocalPosition = model.RotorHub * new Vector3(side, 1, 1);
            hover.Add(ClipTrack.Rotation($"root/Model/{rotor.Name}", new(), Curve.Linear((0, 0), (hoverPeriod, side * 1440)), new()));
        }
        drone.AddLoopingClip(hoverPeriod, [.. hover]);

        var descent = ClipTrack.Position("", new(), Curve.Smooth((0, 2.2f), (0.45f, -0.08f), (0.7f, 0)), new());
        drone.On(FxEventType.INGAME_LO_Awake, drone.PlayClip("Descend", length: 0.7f, descent));
        drone.On(FxEventType.INGAME_LO_CharacterDistance, _effects.DroneAlarm.At(drone.Template.Transform));
        (drone.Effects.DistanceAwake, drone.Effects.DistanceCharacter) = (48, 16);
        return drone;
    }

    /// <summary>The pylon blocks its own lane and the beams cross the other two. Freezing the pylon switches the beams off.</summary>
    /// <param name="side">1 if the beams point to the right, -1 if they point to the left.</param>
    private void AddLaserFence(string name, LaserFence model, int side)
    {
        var pylonSize = new Vector3(1.1f, 2.1f, 0.7f);
        var fence = Breakable<LaneObjectObstacle>(name, ObstacleObjectType.Avoid, Facing(model.BuildPylon(), side))
            .AddBoxCollider(pylonSize)
            .AddShadow(SoftQuads.BoxShadow(1.15f, 0.8f));
        fence.Object.MirrorScale = true;
        fence.AddModel("Beams", Facing(model.BuildBeams(), side).ToMesh($"{name} beams"), Materials.Obstacle);
        var curtain = fence.AddModel("Curtain", Facing(model.BuildCurtain(), side).ToMesh($"{name} curtain"), Materials.Glow);
        var throb = curtain.SceneObject.Add<VertexColorAnimator>();
        (throb.color1, throb.color2, throb.speed) = (model.Color with { A = 0.3f }, model.Color with { A = 0.7f }, 4);
        fence.On(FxEventType.INGAME_LO_CharacterDistance, _effects.LaserHum.At(fence.Template.Transform));
        fence.Effects.DistanceCharacter = 12;
        _effects.AddSparks(fence.Root, new(side * (LaserFence.BeamStart + LaserFence.BeamEnd) / 2, (model.Bottom + model.Top) / 2, -0.1f));

        var beams = fence.AddCrossbar(
            model.IsJump ? ObstacleObjectType.Jump : ObstacleObjectType.SlideUnder,
            side,
            model.Bottom,
            model.Top
        );
        (beams.DeathAnimationType, beams.IsBouncy, beams.NotFreezable) = (DeathAnimation.DeathElectric, false, true);

        var ice = fence.Object.ViewFrozen!.Transform.GetChild(ObstacleViews.IceName)!.SceneObject;
        ice.Layer = fence.Template.Layer;
        var collider = ice.Add<BoxCollider>();
        (collider.Size, collider.Center) = (pylonSize, new(0, pylonSize.Y / 2, 0));
        var frozen = fence.Object.ViewFrozen.Add<FrozenObstacle>();
        (frozen._useFrozenCollider, frozen._defaultCollider) = (true, ice.Add<LaneObjectCollider>());
        frozen.SetLaneObjectColliderTarget(fence.Object);
        fence.Object._hasFrozenObstacleScript = true;
    }
}
