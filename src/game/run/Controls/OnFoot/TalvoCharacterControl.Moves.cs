using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <content>State entry and exit actions.</content>
public partial class TalvoCharacterControl
{
    /// <summary>Jumps higher than this always end in a hard landing.</summary>
    private const float HardJumpHeight = 1.8f;

    /// <summary>How long a jump or slide that cannot start yet stays buffered, in seconds.</summary>
    private const float MoveBufferDuration = 0.4f;

    /// <summary>A slide that starts within this distance of a guard whom the runner has just knocked over still kicks him, in metres.</summary>
    private const float LateKickDistance = 1.5f;

    private CharacterStateType _bufferedMove;
    private float _moveBufferTime;

    /// <summary>Direction of the last lane change; negative is left.</summary>
    private float dir;

    /// <summary>True once a big jump is descending, so a slide can be buffered for the landing.</summary>
    private bool enableSlideOnBigJumpsEnd;
    private bool slideOnBigjumpsEnd;

    public void Die(int deathAnimationType) => SwitchState(CharacterStateType.Die, deathAnimationType);

    public void OnLanding()
    {
        if (_actualVerticalState is not (StateFalling or StateJump { HardLanding: true } or StateJump { JumpHeight: > HardJumpHeight }))
            return;
        _characterEvents.Land.Raise();
        Play(FxEventType.INGAME_CH_Landed);
    }

    /// <summary>Restarts the current jump or slide. A jump restarts at the runner's current height.</summary>
    public void RepeatMove()
    {
        var move = _actualVerticalState!.Type;
        StopVertical();
        ForceStateRun();
        SwitchState(move);
    }

    /// <summary>Starts a jump or slide, or buffers it if the current state or the cooldown prevents it.</summary>
    private void StartOrBuffer(CharacterStateType move)
    {
        var previous = _actualVerticalState;
        SwitchState(move);
        _bufferedMove = move;
        _moveBufferTime = _actualVerticalState == previous ? MoveBufferDuration : 0;
    }

    /// <summary>Called after an interruption, such as a death or a ride, so that earlier input has no effect after it.</summary>
    private void ClearBufferedMoves()
    {
        _moveBufferTime = _laneBufferDistance = 0;
        slideOnBigjumpsEnd = false;
    }

    private void PlayBufferedMove(float deltaTime)
    {
        _moveBufferTime -= deltaTime;
        if (_moveBufferTime <= 0 || _actualVerticalState is not StateRun)
            return;
        SwitchState(_bufferedMove);
        if (_actualVerticalState is not StateRun)
            _moveBufferTime = 0;
    }

    private void Run()
    {
        if (IsVerticalStatePlaying(CharacterStateType.Falling, CharacterStateType.Dash))
            return;
        ForceStateRun();
    }

    private void Jump()
    {
        if (IsVerticalStatePlaying(CharacterStateType.Run, CharacterStateType.Slide))
            return;
        ReplaceVertical(CharacterStateType.Jump, CharacterTransform.LocalPosition.Y);
        CharacterActor.Jump();
        Play(FxEventType.INGAME_CH_Jump);
        _characterEvents.Jump.Raise();
    }

    /// <summary>Returns false if a lane change is not possible now.</summary>
    private bool Swipe(float direction, Lane laneWithoutDirection)
    {
        dir = direction;
        var lane = direction == 0 ? laneWithoutDirection : LaneBeside(direction);
        if (!CanSwitchLane(lane))
            return false;
        SwitchLane(lane);
        Play(FxEventType.INGAME_CH_LaneChange);
        if (IsVerticalStatePlaying(CharacterStateType.Run))
            return true;
        if (direction < 0)
        {
            CharacterActor.SwipeLeft();
            _characterEvents.SwipeLeft.Raise();
        }
        else
        {
            CharacterActor.SwipeRight();
            _characterEvents.SwipeRight.Raise();
        }
        return true;
    }

    private void Slide()
    {
        slideOnBigjumpsEnd |= enableSlideOnBigJumpsEnd && _actualVerticalState is StateJump;
        if (IsVerticalStatePlaying(CharacterStateType.Run, CharacterStateType.Jump, CharacterStateType.Falling))
            return;
        _actualVerticalState?.Stop();
        PlayVertical(CharacterStateType.Slide, _groundHeight);
        CharacterActor.Slide();
        Play(FxEventType.INGAME_CH_Slide);
        _characterEvents.Slide.Raise();
        if (
            _lastRunThrough is { IsSlideKickable: true, ObstacleState: LaneObjectObstacle.State.Broken } guard
            && Vector3.Distance(guard.Transform.Position, PathTransform.Transform.Position) < LateKickDistance
        )
            guard.End(LaneObjectObstacle.Ending.SlideKicked);
    }

    private void Fall()
    {
        if (IsVerticalStatePlaying(CharacterStateType.Run))
            return;
        _actualVerticalState?.ResetCoolDown();
        PlayVertical(CharacterStateType.Falling);
        CharacterActor.Falling();
        _characterEvents.Falling.Raise();
    }

    private void Dash()
    {
        StopVertical();
        _actualVerticalState = null;
        _dashState = _states[CharacterStateType.Dash];
        _dashState.Play();
        CharacterActor.Dash();
    }

    private void EnterDie(float deathAnimationType)
    {
        _preDie?.Invoke();
        _actualHorizontalState?.Stop();
        _actualVerticalState?.Stop();
        PlayVertical(CharacterStateType.Die);
        if ((int)deathAnimationType == (int)LaneObjectObstacle.DeathAnimation.DeathElectric)
            Play(FxEventType.INGAME_CH_OBSTACLE_HIT_LASER);
        CharacterActor.Die((int)deathAnimationType);
        _characterEvents.Die.Raise();
        _died = true;
    }

    private void Land()
    {
        OnLanding();
        SwitchState(CharacterStateType.Run);
    }

    private void OnDeathAnimationEnded()
    {
        _actualVerticalState = _actualHorizontalState = null;
        _invokeDeath = true;
    }

    private void OnSlideEnded()
    {
        _slideEndTime = Clock.Time;
        SwitchState(CharacterStateType.Run);
    }

    private void OnDashEnded()
    {
        _dashState = null;
        SwitchState(CharacterStateType.Run);
    }

    private void OnBigJumpEnded()
    {
        Land();
        PlayBufferedSlide();
    }

    private void OnBigJumpFalling()
    {
        enableSlideOnBigJumpsEnd = true;
        SwitchState(CharacterStateType.Falling);
        if (_actualVerticalState is StateFalling)
            PlayBufferedSlide();
    }

    private void PlayBufferedSlide()
    {
        if (!slideOnBigjumpsEnd)
            return;
        SwitchState(CharacterStateType.Slide);
        enableSlideOnBigJumpsEnd = slideOnBigjumpsEnd = false;
    }
}
