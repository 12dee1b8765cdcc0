/*
 * Decides which movement states are active and turns them into the runner's local position.
 * SetStates builds the state objects once and wires their callbacks, which mostly request the next
 * state through SwitchState. SwitchState filters requests and hands each accepted one to the
 * method that enters it. UpdateStates then advances the active states each frame, using the ground
 * height that Update has just measured. States are compared by object identity, so the instances
 * in _states must stay the same for as long as a slot may refer to them.
 */
using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <content>
/// The state machine. One vertical state drives the height, a lane change runs alongside it, and a dash temporarily replaces it.
/// </content>
public partial class TalvoCharacterControl
{
    /// <summary>Seconds.</summary>
    internal const float DashDuration = 0.7f;

    /// <summary>The speed of a dash and the measures of a big jump are multiples of the character class's values.</summary>
    internal const float DashSpeed = 3.5f;
    /// <summary>
    /// Distance grows by 3 but speed only by 1.7, so at these speeds the big jump takes 3 / 1.7,
    /// about 1.76 times as long as a normal one to cover its distance.
    /// </summary>
    internal const float BigJumpDistance = 3;
    internal const float BigJumpHeight = 2.5f;
    private const float BigJumpSpeed = 1.7f;
    private const float DeathDuration = 2;

    private readonly Dictionary<CharacterStateType, State> _states = [];
    private State? _actualVerticalState;
    private State? _actualHorizontalState;
    private State? _dashState;

    /// <summary>Local position at the start of the last frame.</summary>
    private Vector3 prevLocalPos;

    /// <summary>
    /// Combines the types of the occupied slots, whether or not those states are still playing; an
    /// empty slot adds 0.
    /// </summary>
    public CharacterStateType CharacterStates =>
        (_actualVerticalState?.Type ?? 0) | (_actualHorizontalState?.Type ?? 0) | (_dashState?.Type ?? 0);
    public bool IsSliding => IsPlaying(_actualVerticalState, CharacterStateType.Slide);
    /// <summary>
    /// False during a big jump, which is a separate instance under its own key, although
    /// CharacterActor.IsJumping is true for both.
    /// </summary>
    public bool IsJumping => IsPlaying(_actualVerticalState, CharacterStateType.Jump);
    public bool IsSwipingLeft => dir < 0 && IsPlaying(_actualHorizontalState, CharacterStateType.Swipe);
    public bool IsSwipingRight => dir > 0 && IsPlaying(_actualHorizontalState, CharacterStateType.Swipe);
    public bool IsAnyStatePlaying => IsVerticalStatePlaying() || IsHorizontalStatePlaying();

    public bool IsVerticalStatePlaying(params ReadOnlySpan<CharacterStateType> exceptions) =>
        IsPlayingExcept(_actualVerticalState, exceptions);

    public bool IsHorizontalStatePlaying(params ReadOnlySpan<CharacterStateType> exceptions) =>
        IsPlayingExcept(_actualHorizontalState, exceptions);

    /// <summary>
    /// Reads the class data once, so later changes to it do not reach the states. CharacterActor
    /// must already be set, because entering the run state at the end writes to it.
    /// </summary>
    public void SetStates()
    {
        var (speed, curve) = (_classData.Speed, _classData.JumpCurve);
        var swipe = new StateSwipe(speed, _classData.SwipeSpeed) { OnEnd = () => _actualHorizontalState = null };
        // Both keys share one instance, so neither kind of lane change is accepted while the other
        // occupies the horizontal slot.
        _states[CharacterStateType.Swipe] = _states[CharacterStateType.SwipeForce] = swipe;
        _states[CharacterStateType.Die] = new StateDie(DeathDuration) { OnEnd = OnDeathAnimationEnded };
        _states[CharacterStateType.Run] = new StateRun(speed) { OnFalling = () => SwitchState(CharacterStateType.Falling) };
        _states[CharacterStateType.Jump] = new StateJump(speed, _classData.JumpDistance, _classData.JumpHeight, curve)
        {
            OnCloseToGround = () => SwitchState(CharacterStateType.Run),
            OnEnd = Land,
            OnFalling = () => SwitchState(CharacterStateType.Falling),
        };
        _states[CharacterStateType.Slide] = new StateSlide(speed, _classData.SlideDistance) { OnEnd = OnSlideEnded };
        _states[CharacterStateType.Falling] = new StateFalling(speed, _classData.FallingSpeed)
        {
            OnCloseToGround = Land,
            OnEnd = () => SwitchState(CharacterStateType.Run),
        };
        // With a class speed of 10, the dash gets a speed of 35 for 0.7 seconds, which covers 24.5
        // units.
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

    /// <summary>Requests a state. Ignored while the runner is dead or the current state cannot be interrupted.</summary>
    /// <param name="state">A single state, not a combination.</param>
    /// <param name="value">The direction of a lane change, or the death animation.</param>
    public void SwitchState(CharacterStateType state, float value = 0)
    {
        var target = _states[state];
        // The identity checks drop a request for a state that already fills a slot, so a repeated
        // request does not restart it. Code that must restart the run state uses ForceStateRun.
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
                // Starts from the current height, so a big jump begun in the air does not snap to
                // the ground first.
                ReplaceVertical(CharacterStateType.BigJump, CharacterTransform.LocalPosition.Y);
                CharacterActor.Jump();
                break;
            case CharacterStateType.Swipe:
                // Only an accepted normal lane change lets side hits count again; a forced one
                // leaves the flag as it is.
                if (Swipe(value, Lane.Middle))
                    _sideHit = false;
                break;
            case CharacterStateType.SwipeForce:
                Swipe(value, PathTransform.Lane);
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
                EnterDie(value);
                break;
        }
        UpdateActorFlags();
    }

    /// <summary>Enters the run state regardless of the current state.</summary>
    public void ForceStateRun()
    {
        // Skips the checks in SwitchState and does not stop the previous state, so Activate resets
        // the states before calling this.
        PlayVertical(CharacterStateType.Run);
        CharacterActor.Run();
        UpdateActorFlags();
    }

    public void UpdateStatesCoolDown(float deltaTime)
    {
        foreach (var state in _states.Values)
            state.UpdateCoolDown(deltaTime);
    }

    private void UpdateStates(float deltaTime)
    {
        // Saved before anything moves. Collisions are resolved at the start of the next update,
        // when BecomeDizzy still needs this X to put the runner back where it was before the hit.
        var position = prevLocalPos = CharacterTransform.LocalPosition;
        // A dead runner stops moving sideways, while the vertical state below keeps updating.
        if (_actualHorizontalState is not null && !_died)
            position.X = _actualHorizontalState.UpdatePosition(position, deltaTime, _groundHeight);
        if (_actualVerticalState is not null)
        {
            // The runner falls off a deck only after the lane change, to avoid hitting the side of a deck in the next lane.
            var isLevel = IsHorizontalStatePlaying() && position.Y - _groundHeight > StateRun.MaxStepDown;
            // Running off a deck 3 high during a lane change passes 3 instead of the ground's 0 if
            // that drop exceeds MaxStepDown, so the run state sees level ground until the lane
            // change ends.
            var ground = _actualVerticalState is StateRun && isLevel ? position.Y : _groundHeight;
            // The type test also covers the big jump, so the camera keeps the ground height from
            // before take-off in both kinds of jump.
            if (_actualVerticalState is { IsPlaying: true } and not StateJump)
                _groundHeightCamera = ground;
            position.Y = _actualVerticalState.UpdatePosition(position, deltaTime, ground);
        }
        // The result is dropped, so a dash leaves the local position alone; it moves the runner
        // along the road through Speed.
        _dashState?.UpdatePosition(position, deltaTime, _groundHeight);
        position.Z = LaneChange.CatchUp(position.Z, deltaTime);
        CharacterTransform.LocalPosition = position;
    }

    private void UpdateActorFlags()
    {
        CharacterActor.IsRunning = _actualVerticalState is StateRun;
        CharacterActor.IsJumping = _actualVerticalState is StateJump;
    }

    /// <summary>
    /// Use this rather than PlayVertical when another state may still be playing: it stops the old
    /// state and resets its cooldown before the slot is overwritten.
    /// </summary>
    private void ReplaceVertical(CharacterStateType state, float start)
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

    /// <summary>
    /// The state has to be both in the slot and playing; a finished state can remain in the slot.
    /// </summary>
    private bool IsPlaying(State? actual, CharacterStateType state) => actual is { IsPlaying: true } && actual == _states[state];

    private bool IsPlayingExcept(State? actual, ReadOnlySpan<CharacterStateType> exceptions)
    {
        // An excepted state gives false even while it plays; with no exceptions, the result is
        // simply whether the slot is playing.
        foreach (var exception in exceptions)
            if (actual == _states[exception])
                return false;
        return actual is { IsPlaying: true };
    }
}
