using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>
/// Follows a height-over-distance curve from the take-off point until it meets the ground. While descending it requests the next state; the
/// request is refused while the jump is still playing.
/// </summary>
public class StateJump(float speed, float jumpDistance, float jumpHeight, Curve jumpCurve) : State(speed)
{
    /// <summary>Initial fraction of the jump in which it cannot end.</summary>
    private const float TakeOffFraction = 0.1f;
    private const float LandingTolerance = 0.1f;
    private const float CloseToGround = 0.5f;

    private float _startGroundHeight;
    private float _endGroundHeight;
    private float _actualJumpDistance;
    private float _prevHeight;

    public Action? OnFalling { get; set; }
    public Action? OnCloseToGround { get; set; }

    /// <summary>True if the last jump landed lower than it started.</summary>
    public bool HardLanding => _startGroundHeight > _endGroundHeight;
    public float JumpHeight => jumpHeight;
    public override CharacterStateType Type => CharacterStateType.Jump;

    public override void Play(float start = 0)
    {
        base.Play();
        _startGroundHeight = _prevHeight = start;
    }

    public override void Stop()
    {
        base.Stop();
        ResetState();
    }

    public override void ResetState() => _actualJumpDistance = 0;

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        if (!IsPlaying)
            return position.Y;
        _actualJumpDistance += Speed * deltaTime;
        var progress = Math.Clamp(_actualJumpDistance / jumpDistance, 0, 1);
        var jump = _startGroundHeight + jumpCurve.Evaluate(progress) * jumpHeight;
        var height = MathF.Max(groundHeight, jump);
        // A deck or a ramp can carry the runner above a curve that still rises; that counts as descending, too.
        var isDescending = progress > TakeOffFraction && jump <= _prevHeight;
        _prevHeight = height;
        if (isDescending)
            Descend(jump, groundHeight, isOver: progress >= 1);
        return height;
    }

    public override void Destroy()
    {
        base.Destroy();
        OnFalling = OnCloseToGround = null;
    }

    private void Descend(float height, float groundHeight, bool isOver)
    {
        var aboveGround = height - groundHeight;
        if (aboveGround < LandingTolerance)
        {
            Stop();
            _endGroundHeight = MathF.Max(groundHeight, height);
            OnEnd?.Invoke();
            return;
        }
        // The curve can end above the ground if the ground is lower than at take-off.
        if (isOver)
            Stop();
        if (IsPlaying && aboveGround < CloseToGround)
            OnCloseToGround?.Invoke();
        else
            OnFalling?.Invoke();
    }
}
