using System.Numerics;

namespace Talvo.Character;

/// <summary>A short burst of forward speed.</summary>
public class StateDash(float speed, float duration) : State(speed)
{
    private float _timer;

    public override CharacterStateType Type => CharacterStateType.Dash;

    public override void Play(float start = 0)
    {
        base.Play();
        _timer = 0;
    }

    /// <summary>The <see cref="State.OnEnd"/> listener is responsible for stopping the state.</summary>
    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        _timer += deltaTime;
        if (_timer >= duration)
            OnEnd?.Invoke();
        return 0;
    }
}
