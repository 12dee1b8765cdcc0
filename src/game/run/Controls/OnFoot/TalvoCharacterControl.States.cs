using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// The ways in which he moves. One of them holds his height and is replaced by requests, as far as it lets go; a change of lane runs
/// beside it; a dash takes its place for a while.
/// </summary>
public partial class TalvoCharacterControl
{
    private const float DeathDuration = 2;
    private const float DashDuration = 0.7f;
    private const float DashSpeed = 3.5f;
    private const float BigJumpSpeed = 1.7f;
    private const float BigJumpDistance = 3;
    private const float BigJumpHeight = 2.5f;

    /// <summary>From higher jumps he always lands hard.</summary>
    private const float HardJumpHeight = 1.8f;

    private readonly Dictionary<CharacterStateType, State> _states = [];
    private State? _actualVerticalState;
    private State? _actualHorizontalState;
    private State? _dashState;

    /// <summary>Of the last change of lane: below 0 to the left.</summary>
    private float dir;

    /// <summary>A big jump has begun to come down: a slide may now be asked for that follows it.</summary>
    private bool enableSlideOnBigJumpsEnd;
    private bool slideOnBigjumpsEnd;

    /// <summary>The offset at the start of the last frame.</summary>
    private Vector3 prevLocalPos;

    public CharacterStateType CharacterStates =>
        (_actualVerticalState?.Type ?? 0) | (_actualHorizontalState?.Type ?? 0) | (_dashState?.Type ?? 0);
    public bool IsSliding => IsPlaying(_actualVerticalState, CharacterStateType.Slide);
    public bool IsJumping => IsPlaying(_actualVerticalState, CharacterStateType.Jump);
    public bool IsSwipingLeft => dir < 0 && IsPlaying(_actualHorizontalState, CharacterStateType.Swipe);
    public bool IsSwipingRight => dir > 0 && IsPlaying(_actualHorizontalState, CharacterStateType.Swipe);
    public bool IsAnyStatePlaying => IsVerticalStatePlaying() || IsHorizontalStatePlaying();

    public bool IsVerticalStatePlaying(params ReadOnlySpan<CharacterStateType> exceptions) =>
        IsPlayingBeside(_actualVerticalState, exceptions);

    public bool IsHorizontalStatePlaying(params ReadOnlySpan<CharacterStateType> exceptions) =>
        IsPlayingBeside(_actualHorizontalState, exceptions);

    public void SetStates()
    {
        var (speed, curve) = (_classData.Speed, _classData.JumpCurve);
        var swipe = new StateSwipe(speed, _classData.SwipeSpeed) { OnEnd = () => _actualHorizontalState = null };
        _states[CharacterStateType.Swipe] = _states[CharacterStateType.SwipeForce] = swipe;
        _states[CharacterStateType.Die] = new StateDie(DeathDuration) { OnEnd = OnDeathShown };
        _states[CharacterStateType.Run] = new StateRun(speed) { OnFalling = () => SwitchState(CharacterStateType.Falling) };
        _states[CharacterStateType.Jump] = new StateJump(speed, _classData.JumpDistance, _classData.JumpHeight, curve)
        {
            OnCloseToGround = () => SwitchState(CharacterStateType.Run),
            OnEnd = Land,
            OnFalling = () => SwitchState(CharacterStateType.Falling),
        };
        _states[CharacterStateType.Slide] = new StateSlide(speed, _classData.SlideDistance)
        {
            OnEnd = () => SwitchState(CharacterStateType.Run),
        };
        _states[CharacterStateType.Falling] = new StateFalling(speed, _classData.FallingSpeed)
        {
            OnCloseToGround = Land,
            OnEnd = () => SwitchState(CharacterStateType.Run),
        };
        _states[CharacterStateType.Dash] = new StateDash(speed * DashSpeed, DashDuration) { OnEnd = OnDashEnded };
        _states[CharacterStateType.BigJump] = new StateJump(
            speed * BigJumpSpeed,
            _classData.JumpDistance * BigJumpDistance,
            _classData.JumpHeight * BigJumpHeight,
            curve
        )
        {
            OnEnd = OnBigJumpEnded,
            OnFalling = OnBigJumpFalling,
        };
        SwitchState(CharacterStateType.Run);
    }

    /// <summary>Asks him to move in another way. The dead do not, and what he does now may have to end first.</summary>
    /// <param name="state">One of the ways that there are.</param>
    /// <param name="value">The direction of a change of lane, or the animation of a death.</param>
    public void SwitchState(CharacterStateType state, float value = 0)
    {
        var target = _states[state];
        if (_died || target.IsOnCoolDown() || target == _actualVerticalState || target == _actualHorizontalState)
            return;
        switch (state)
        {
            case CharacterStateType.Run:
                Run();
                break;
            case CharacterStateType.Jump:
                Jump();
                break;
            case CharacterStateType.BigJump:
                PlayInstead(CharacterStateType.BigJump, CharacterTransform.LocalPosition.Y);
                CharacterActor.Jump();
                break;
            case CharacterStateType.Swipe:
                if (Swipe(value))
                    _sideHit = false;
                break;
            case CharacterStateType.SwipeForce:
                Swipe(value);
                break;
            case CharacterStateType.Slide:
                Slide();
                break;
            case CharacterStateType.Falling:
                Fall();
                break;
            case CharacterStateType.Dash:
                Dash();
                break;
            case CharacterStateType.Die:
                Die(value);
                break;
        }
        CharacterActor.IsRunning = _actualVerticalState is StateRun;
        CharacterActor.IsJumping = _actualVerticalState is StateJump;
    }

    /// <summary>Whatever he does, he runs.</summary>
    public void ForceStateRun()
    {
        PlayVertical(CharacterStateType.Run);
        CharacterActor.Run();
    }

    public void UpdateStatesCoolDown(float deltaTime)
    {
        foreach (var state in _states.Values)
            state.UpdateCoolDown(deltaTime);
    }

    public void OnLanding()
    {
        if (_actualVerticalState is not (StateFalling or StateJump { HardLanding: true } or StateJump { JumpHeight: > HardJumpHeight }))
            return;
        _characterEvents.Land.Raise();
        Play(FxEventType.INGAME_CH_Landed);
    }

    private void UpdateStates(float deltaTime)
    {
        var position = prevLocalPos = CharacterTransform.LocalPosition;
        if (_actualHorizontalState is not null && !_died)
            position.X = _actualHorizontalState.UpdatePosition(position, deltaTime, _groundHeight);
        if (_actualVerticalState is not null)
        {
            if (_actualVerticalState is { IsPlaying: true } and not StateJump)
                _groundHeightCamera = _groundHeight;
            position.Y = _actualVerticalState.UpdatePosition(position, deltaTime, _groundHeight);
        }
        _dashState?.UpdatePosition(position, deltaTime, _groundHeight);
        CharacterTransform.LocalPosition = position;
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
        PlayInstead(CharacterStateType.Jump, CharacterTransform.LocalPosition.Y);
        CharacterActor.Jump();
        _characterEvents.Jump.Raise();
    }

    /// <summary>False when he cannot change lanes now.</summary>
    private bool Swipe(float direction)
    {
        dir = direction;
        var lane = direction < 0 ? PathTransform.Lane.ShiftLeft() : PathTransform.Lane.ShiftRight();
        if (!CanSwitchLane(lane))
            return false;
        SwitchLane(lane);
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

    private void Die(float deathAnimationType)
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

    private void OnDeathShown()
    {
        _actualVerticalState = _actualHorizontalState = null;
        _invokeDeath = true;
    }

    private void OnDashEnded()
    {
        _dashState = null;
        SwitchState(CharacterStateType.Run);
    }

    private void OnBigJumpEnded()
    {
        Land();
        SlideIfAskedFor();
    }

    private void OnBigJumpFalling()
    {
        enableSlideOnBigJumpsEnd = true;
        SwitchState(CharacterStateType.Falling);
        if (_actualVerticalState is StateFalling)
            SlideIfAskedFor();
    }

    private void SlideIfAskedFor()
    {
        if (!slideOnBigjumpsEnd)
            return;
        SwitchState(CharacterStateType.Slide);
        enableSlideOnBigJumpsEnd = slideOnBigjumpsEnd = false;
    }

    private void PlayInstead(CharacterStateType state, float start)
    {
        StopVertical();
        PlayVertical(state, start);
    }

    private void StopVertical()
    {
        _actualVerticalState?.Stop();
        _actualVerticalState?.ResetCoolDown();
    }

    private void PlayVertical(CharacterStateType state, float start = 0)
    {
        _actualVerticalState = _states[state];
        _actualVerticalState.Play(start);
    }

    private bool IsPlaying(State? actual, CharacterStateType state) => actual is { IsPlaying: true } && actual == _states[state];

    private bool IsPlayingBeside(State? actual, ReadOnlySpan<CharacterStateType> exceptions)
    {
        foreach (var exception in exceptions)
            if (actual == _states[exception])
                return false;
        return actual is { IsPlaying: true };
    }
}
