/*
 * Replaces the leaving animation with a revive flight when AnimateDespawn is given a transform.
 * The flight takes the pigeon to the actor's ReviveEffectTarget and then awaits the effect, after
 * which the base class hides her. Without a transform the view's usual despawn animation plays.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo.Bosses;

/// <summary>Pipsa flies to a runner who has died and plays the revive effect.</summary>
public class PigeonControllerPipsa : PigeonController
{
    /// <summary>Seconds of the flight to the runner.</summary>
    private const float _reviveDuration = 1;

    /// <summary>Radians per second.</summary>
    private const float ReviveTurnSpeed = 10;

    private bool _reviving;

    public override uint GetId() => (uint)PigeonType.PigeonPipsa;

    public override SupportController Clone() => CopyDataTo(new PigeonControllerPipsa());

    protected override async Task<bool> OnAnimateDespawn(Transform? transform)
    {
        if (transform is null)
            return false;
        // A respawn clears IsDespawning while an earlier flight may still be running, so this flag
        // is what keeps a second flight from starting.
        if (_reviving)
            return true;
        _reviving = true;
        await FlyAndRevive(CharacterController.CharacterActor.ReviveEffectTarget);
        _reviving = false;
        return true;
    }

    private async Task FlyAndRevive(Transform target)
    {
        ((PipsaView)_view).StartReviveAnim();
        var pigeon = _view.MovableTransform;
        var start = pigeon.Position;
        for (var time = 0f; time <= _reviveDuration; )
        {
            time += Clock.Delta;
            // The target's position is read anew on each frame, so the flight follows a target
            // that moves.
            pigeon.Position = Geometry.Lerp(start, target.Position, time / _reviveDuration);
            var toTarget = (target.Position - pigeon.Position) with { Y = 0 };
            if (!Geometry.AreSame(toTarget, default))
                pigeon.Rotation = Geometry.LookRotation(Geometry.RotateTowards(pigeon.Forward, toTarget, ReviveTurnSpeed * Clock.Delta));
            await Wait.NextFrame;
            // If she was hidden during the wait, the flight stops here and the effect is not
            // started.
            if (!IsActive)
                return;
        }
        await _view.StartEffect(target);
    }
}
