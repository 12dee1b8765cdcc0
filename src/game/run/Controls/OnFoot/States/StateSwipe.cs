using System.Numerics;

namespace Talvo.Character;

/// <summary>Moves the model sideways to the lane that the track position has already switched to.</summary>
public class StateSwipe(float speed, float swipeSpeed) : State(speed)
{
    /// <summary>
    /// Maximum sideways movement per frame, in metres. At low frame rates, a longer step could end inside an obstacle in the next lane,
    /// which would count as a frontal collision.
    /// </summary>
    private const float MaxStep = 0.5f;

    /// <summary>Sideways offset from the new lane.</summary>
    private float _Posx;

    /// <summary>True while <see cref="MaxStep"/> makes the lane change last longer than it should.</summary>
    public bool IsProlonged { get; private set; }
    public bool IsLeftSwipe => _Posx > 0;
    public bool IsRightSwipe => _Posx < 0;
    public override CharacterStateType Type => CharacterStateType.Swipe;

    public override void Play(float start = 0)
    {
        base.Play();
        _Posx = start;
        IsProlonged = false;
    }

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        if (!IsPlaying)
            return _Posx = 0;
        var step = swipeSpeed * deltaTime;
        IsProlonged = step > MaxStep;
        _Posx = Stage.Geometry.MoveTowards(position.X, 0, MathF.Min(step, MaxStep));
        if (_Posx != 0)
            return _Posx;
        Stop();
        OnEnd?.Invoke();
        return 0;
    }
}
