using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>
/// Slides for a fixed distance, following slopes. Ends early at a drop. A second slide can follow the first directly, but a player who keeps
/// sliding has to pause between slides.
/// </summary>
public class StateSlide(float speed, float slideDistance) : State(speed)
{
    /// <summary>Seconds that a slide adds to the cooldown. The next slide can start once at most this much of it remains.</summary>
    private const float _maxCd = 0.3f;
    private const float MaxDrop = 1.5f;
    private const float PullToGround = 15;

    private float _actualSlideDistance;
    private float _lastGroundHeight;
    private float _coolDown;

    public override CharacterStateType Type => CharacterStateType.Slide;

    public override void Play(float start = 0)
    {
        base.Play();
        _lastGroundHeight = start;
    }

    public override void Stop()
    {
        base.Stop();
        _coolDown += _maxCd;
        ResetState();
    }

    public override void ResetState() => _actualSlideDistance = 0;

    public override float UpdatePosition(Vector3 position, float deltaTime, float groundHeight)
    {
        if (!IsPlaying)
            return position.Y;
        if (_lastGroundHeight - groundHeight > MaxDrop)
        {
            End();
            return position.Y;
        }
        _lastGroundHeight = groundHeight;
        _actualSlideDistance += Speed * deltaTime;
        if (_actualSlideDistance >= slideDistance)
            End();
        return position.Y < groundHeight ? groundHeight : Geometry.Lerp(position.Y, groundHeight, deltaTime * PullToGround);
    }

    public override bool IsOnCoolDown() => _coolDown > _maxCd;

    public override void UpdateCoolDown(float deltaTime)
    {
        if (!IsPlaying)
            _coolDown = MathF.Max(_coolDown - deltaTime, 0);
    }

    public override void ResetCoolDown() => _coolDown = 0;

    private void End()
    {
        Stop();
        OnEnd?.Invoke();
    }
}
