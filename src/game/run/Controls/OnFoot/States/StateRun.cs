/*
 * Keeps the runner at ground height and hands over through OnFalling when the ground lies too far
 * below.
 */
using System.Numerics;

namespace Talvo.Character;

/// <summary>Follows the ground until it drops away.</summary>
public class StateRun(float speed) : State(speed)
{
    public const float MaxStepDown = 0.25f;

    public Action? OnFalling { get; set; }

    public override CharacterStateType Type => CharacterStateType.Run;

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        // Only drops are limited: from height 1, ground at 0.8 or 2 is adopted at once, while 0.7
        // ends the run.
        if (!IsPlaying || position.Y - groundHeight <= MaxStepDown)
            return groundHeight;
        Stop();
        OnFalling?.Invoke();
        return position.Y;
    }

    public override void Destroy()
    {
        base.Destroy();
        OnFalling = null;
    }
}
