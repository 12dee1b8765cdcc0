/*
 * Adds up frame time until the death has lasted for its duration, then reports the end through
 * OnEnd; the sinking continues on later updates, even once stopped.
 */
using System.Numerics;

namespace Talvo.Character;

/// <summary>Lasts for the death animation and lowers the runner to the ground.</summary>
public class StateDie(float duration) : State(speed: 0)
{
    private const float SinkingSpeed = 3;
    private float _timer;

    public override CharacterStateType Type => CharacterStateType.Die;

    public override void Play(float start = 0)
    {
        base.Play();
        _timer = 0;
    }

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        var height = MathF.Max(groundHeight, position.Y - SinkingSpeed * deltaTime);
        _timer += deltaTime;
        if (IsPlaying && _timer > duration)
        {
            // Stopping first makes the check above fail on later frames, so OnEnd is invoked once
            // per Play.
            Stop();
            OnEnd?.Invoke();
        }
        return height;
    }
}
