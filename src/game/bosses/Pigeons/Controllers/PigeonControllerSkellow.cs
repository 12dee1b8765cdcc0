/*
 * Keeps a box trigger ahead of the pigeon that breaks obstacles, and moves GroundBurner to where
 * the burn line meets the road. The box is enabled by Spawn and disabled by DeSpawn. Once the
 * despawn animation has begun, the burner is no longer moved and entering obstacles are ignored,
 * although the box stays enabled until DeSpawn.
 */
using System.Numerics;
using Stage;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>Skellow burns the road ahead, which destroys breakable obstacles.</summary>
public class PigeonControllerSkellow : PigeonController
{
    /// <summary>Metres ahead of the pigeon at which the road's height is sampled.</summary>
    private const float _groundBurnerDistance = 6;
    private static readonly Vector3 _destroyColliderSize = new(5, 10, 10);
    private static readonly int RoadLayer = Layers.Mask("Road");

    private BoxCollider _collider = null!;
    private SkellowView _skellowView = null!;
    private SimpleTransform _groundBurnerPos = SimpleTransform.Identity;

    public override uint GetId() => (uint)PigeonType.PigeonSkellow;

    public override SupportController Clone() => CopyDataTo(new PigeonControllerSkellow());

    public override void Spawn(Vector3 position, Quaternion rotation)
    {
        base.Spawn(position, rotation);
        // Must follow base.Spawn, which runs DeSpawn, and so disables the box, if the pigeon is
        // still active.
        _collider.Enabled = true;
    }

    public override void DeSpawn()
    {
        base.DeSpawn();
        _collider.Enabled = false;
    }

    public override void Update(float deltatime)
    {
        if (!IsActive)
            return;
        base.Update(deltatime);
        if (!IsDespawning)
            _skellowView.GroundBurner.Position = FindBurnPoint();
    }

    protected override bool InitControl()
    {
        _skellowView = (SkellowView)_view;
        _collider = TriggerUtils.Add<BoxCollider>(_skellowView.ColliderParent, owner: this, OnObstacleEntered);
        _collider.Size = _destroyColliderSize;
        // Shifted forward by half the depth of 10, so that the box reaches from 0 to 10 ahead of
        // its parent instead of 5 to either side.
        _collider.Center = new(0, 0, _destroyColliderSize.Z / 2);
        _collider.Enabled = false;
        return base.InitControl();
    }

    /// <summary>Returns where the burn line hits the ground or, over a hole, where it reaches the road's height.</summary>
    private Vector3 FindBurnPoint()
    {
        var (start, end) = (_view.BodyTransform.Position, _skellowView.BurnEndPosition.Position);
        if (Physics.Raycast(start, Vector3.Normalize(end - start), Vector3.Distance(start, end), RoadLayer, out var hit))
            return hit.Point;
        var distance = _pathTransform.GetDistanceOnRoad() + _groundBurnerDistance;
        _pathTransform.Road!.RoadLogicInstance.GetWorldPositionOnRoad(_pathTransform.Lane, distance, ref _groundBurnerPos);
        // The factor is the share of the line's height at which the road lies: with the start at Y
        // = 3, the end at Y = -1 and the road at Y = 0 it is |-3 / -4| = 0.75, so the point is
        // three quarters of the way to the end.
        return Geometry.Lerp(start, end, MathF.Abs((_groundBurnerPos.Position.Y - start.Y) / (end.Y - start.Y)));
    }

    private void OnObstacleEntered(Collider other)
    {
        if (!IsDespawning && TriggerUtils.ObstacleOf(other) is { IsBreakable: true } obstacle)
            obstacle.End(LaneObjectObstacle.Ending.Broken);
    }
}
