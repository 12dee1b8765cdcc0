/*
 * Makes the drone appear at the centre of the track and slide sideways until its local X is 0, its
 * place in the lane, while its collider breaks obstacles on touch.
 */
using Stage;
using Talvo.Character;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>A drone that slides from the centre of the track into its lane and breaks the obstacles that it touches.</summary>
public class BossDroneLaneObject : Script
{
    /// <summary>Metres per second.</summary>
    public float LaneChangeSpeed = 1;

    [Authored]
    internal Collider _collider = null!;

    [Authored]
    internal Transform _transformToAnimate = null!;

    protected override void OnStart() => _collider.SceneObject.Add<ColliderTrigger>().TriggerEnter.AddListener(this, BreakObstacle);

    /// <summary>
    /// This sets the world X, whereas OnFrame moves the local X: under an unrotated, unscaled
    /// parent at X = 3 the drone starts at local X = -3 and, at the default speed, arrives after
    /// three seconds.
    /// </summary>
    protected override void OnEnabled() => _transformToAnimate.Position = _transformToAnimate.Position with { X = 0 };

    protected override void OnFrame()
    {
        var position = _transformToAnimate.LocalPosition;
        if (position.X != 0)
            _transformToAnimate.LocalPosition = position with { X = Geometry.MoveTowards(position.X, 0, LaneChangeSpeed * Clock.Delta) };
    }

    protected override void OnDisabled() => _transformToAnimate.LocalPosition = _transformToAnimate.LocalPosition with { X = 0 };

    private static void BreakObstacle(Collider other)
    {
        if (TriggerUtils.ObstacleOf(other) is { IsDrone: false, IsBreakable: true } obstacle)
            obstacle.SwitchState(LaneObjectObstacle.State.Broken);
    }
}
