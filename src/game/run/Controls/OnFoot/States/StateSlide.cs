using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>Slides for a fixed distance, following slopes. Ends early at a drop.</summary>
public class StateSlide(float speed, float slideDistance) : State(speed)
{
    private const float _maxCd = 0.25f;
    private const float MaxDrop = 1.5f;
    private const float PullToGround = 15;

    private float _actualSlideDistance;
    private float _lastGroundHeight;
    private float _elapsedCd;
    private bool _isOnCoolDown;

    public override CharacterStateType Type => CharacterStateType.Slide;

    public override void Play(float start = 0)
    {
        base.Play();
        _lastGroundHeight = start;
    }

    public override void Stop()
    {
        base.Stop();
        _isOnCoolDown = true;
        _elapsedCd = 0;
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

    public override bool IsOnCoolDown() => _isOnCoolDown;

    public override void UpdateCoolDown(float deltaTime)
    {
        _elapsedCd += deltaTime;
        if (_elapsedCd > _maxCd)
            _isOnCoolDown = false;
    }

    public override void ResetCoolDown() => _isOnCoolDown = false;

    private void End()
    {
        Stop();
        OnEnd?.Invoke();
    }
}
