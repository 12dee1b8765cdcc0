using System.Numerics;

namespace Talvo.Character;

/// <summary>A burst of speed. It moves him only along the track.</summary>
public class StateDash(float speed, float duration) : State(speed)
{
    private float _timer;

    public override CharacterStateType Type => CharacterStateType.Dash;

    public override void Play(float start = 0)
    {
        base.Play();
        _timer = 0;
    }

    /// <summary>Its end is up to whoever listens to <see cref="State.OnEnd"/>.</summary>
    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        _timer += deltaTime;
        if (_timer >= duration)
            OnEnd?.Invoke();
        return 0;
    }
}
