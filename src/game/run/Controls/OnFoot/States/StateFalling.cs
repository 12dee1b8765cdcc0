/*
 * Lowers the runner at a constant speed and reports through callbacks that the ground is near or
 * reached.
 */
using System.Numerics;

namespace Talvo.Character;

public class StateFalling(float speed, float fallingSpeed) : State(speed)
{
    private const float LandingTolerance = 0.1f;
    private const float CloseToGround = 0.2f;

    public Action? OnCloseToGround { get; set; }

    public override CharacterStateType Type => CharacterStateType.Falling;

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        if (!IsPlaying)
            return position.Y;
        // Tests the height from before this frame's step, so a fall that reaches the ground now
        // ends on the next update.
        if (position.Y - groundHeight <= LandingTolerance)
        {
            Stop();
            OnEnd?.Invoke();
            return position.Y;
        }
        var height = MathF.Max(position.Y - fallingSpeed * deltaTime, groundHeight);
        // Can fire on several frames of one fall, for example at 0.15 and again at 0 above the
        // ground.
        if (height - groundHeight < CloseToGround)
            OnCloseToGround?.Invoke();
        return height;
    }

    public override void Destroy()
    {
        base.Destroy();
        OnCloseToGround = null;
    }
}
