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

    public bool IsLeftSwipe => _Posx > 0;
    public bool IsRightSwipe => _Posx < 0;
    public override CharacterStateType Type => CharacterStateType.Swipe;

    public override void Play(float start = 0)
    {
        base.Play();
        _Posx = start;
    }

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        if (!IsPlaying)
            return _Posx = 0;
        _Posx = Stage.Geometry.MoveTowards(position.X, 0, MathF.Min(swipeSpeed * deltaTime, MaxStep));
        if (_Posx != 0)
            return _Posx;
        Stop();
        OnEnd?.Invoke();
        return 0;
    }
}
