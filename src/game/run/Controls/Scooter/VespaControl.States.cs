/*
 * Runs the scooter rider's movement as one vertical state plus an optional lane change. SetStates
 * creates the states and must come first, since the other methods look them up. SwitchState
 * accepts or drops each request depending on what is playing, and the states' callbacks go through
 * it too, so a callback can be refused like any input. Once _died is set, no further request is
 * accepted.
 */
using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <content>The rider's state machine.</content>
public partial class VespaControl
{
    public enum StateType
    {
        Run = 0,
        Jump = 1,
        Swipe = 2,
        Slide = 3,
        Falling = 4,
        Die = 5,
    }

    private readonly Dictionary<StateType, State> _states = [];
    private State? _actualVerticalState;
    private State? _actualHorizontalState;

    /// <summary>The rider's offset from the current lane.</summary>
    private Vector3 _offset;

    /// <param name="state">The requested state.</param>
    /// <param name="value">The direction of a lane change, or the death animation.</param>
    public void SwitchState(StateType state, float value = 0)
    {
        if (_died)
            return;
        // The arguments of IsBusy are the states that a request may interrupt. A jump may cut off
        // a run or a slide, but during a fall it is dropped, not kept for later.
        switch (state)
        {
            case StateType.Run when !IsBusy(StateType.Falling):
                PlayVertical(StateType.Run);
                _actor.Run();
                break;
            case StateType.Jump when !IsBusy(StateType.Run, StateType.Slide):
                // Starts at the current height, while the other vertical states start from the
                // default of 0.
                PlayVertical(StateType.Jump, _offset.Y);
                _actor.Jump();
                _characterEvents.Jump.Raise();
                break;
            case StateType.Slide when !IsBusy(StateType.Run, StateType.Jump):
                PlayVertical(StateType.Slide);
                _actor.Slide();
                _characterEvents.Slide.Raise();
                break;
            case StateType.Falling when !IsBusy(StateType.Run):
                PlayVertical(StateType.Falling);
                _actor.Falling();
                _characterEvents.Falling.Raise();
                break;
            case StateType.Swipe when _actualHorizontalState is not { IsPlaying: true }:
                Swipe(value);
                break;
            case StateType.Die:
                Die((int)value);
                break;
        }
    }

    private void SetStates()
    {
        var (speed, toRun, toFalling) = (_classData.Speed, Switch(StateType.Run), Switch(StateType.Falling));
        _states[StateType.Run] = new StateRun(speed) { OnFalling = toFalling };
        _states[StateType.Jump] = new StateJump(speed, _classData.JumpDistance, _classData.Jumpheight, _classData.JumpCurve)
        {
            OnCloseToGround = toRun,
            OnEnd = toRun,
            OnFalling = toFalling,
        };
        _states[StateType.Slide] = new StateSlide(speed, _classData.SlideDistance) { OnEnd = toRun };
        _states[StateType.Swipe] = new StateSwipe(speed, _classData.SwipeSpeed) { OnEnd = toRun };
        _states[StateType.Falling] = new StateFalling(speed, _classData.FallingSpeed) { OnCloseToGround = toRun };
        // Looks up _onDie when the state ends, so a callback assigned after SetStates is still
        // used.
        _states[StateType.Die] = new StateDie(duration: 0) { OnEnd = () => _onDie?.Invoke() };
        // Calls PlayVertical directly, so the first run state starts without the actor's run
        // animation being requested.
        PlayVertical(StateType.Run);

        Action Switch(StateType state) => () => SwitchState(state);
    }

    private void Swipe(float direction)
    {
        var lane =
            direction < 0 ? _actualLane.ShiftLeft()
            : direction > 0 ? _actualLane.ShiftRight()
            : Lane.Middle;
        // Nothing changes if the target is the current lane or is not enabled on this road.
        if (lane == _actualLane || !_enabledLanes.Contains(lane))
            return;
        // The offset is relative to the lane, so changing the lane needs an opposite shift to keep
        // the rider in place. Going from lane number 0 to 1 with a lane size of 2 adds -2, and the
        // swipe state starts from there.
        _offset.X += (_actualLane.ToInt() - lane.ToInt()) * _laneSize;
        _actualLane = lane;
        _actualHorizontalState = _states[StateType.Swipe];
        _actualHorizontalState.Play(_offset.X);
        // In a jump, slide or fall the lane still changes, but without the swipe animation and
        // event, so the vertical state's animation goes on.
        if (IsBusy(StateType.Run))
            return;
        if (direction < 0)
        {
            _actor.SwipeLeft();
            _characterEvents.SwipeLeft.Raise();
        }
        else
        {
            _actor.SwipeRight();
            _characterEvents.SwipeRight.Raise();
        }
    }

    private void Die(int deathAnimationType)
    {
        // Invoked first, while both slots still show what the rider was doing when it was hit.
        _preDie?.Invoke();
        _actualHorizontalState?.Stop();
        PlayVertical(StateType.Die);
        _actor.Die(deathAnimationType);
        _characterEvents.Die.Raise();
        _died = true;
    }

    private void PlayVertical(StateType state, float start = 0)
    {
        _actualVerticalState?.Stop();
        _actualVerticalState = _states[state];
        _actualVerticalState.Play(start);
    }

    /// <summary>Whether a vertical state other than the given ones is playing.</summary>
    private bool IsBusy(params ReadOnlySpan<StateType> exceptions)
    {
        // An excepted state counts as not busy even while it plays, and so does a finished state
        // or an empty slot.
        foreach (var exception in exceptions)
            if (_actualVerticalState == _states[exception])
                return false;
        return _actualVerticalState is { IsPlaying: true };
    }
}
