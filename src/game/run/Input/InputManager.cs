using Korvat.Core.Modular;
using Stage;

namespace Talvo.Character;

/// <summary>Turns touch and keyboard input into command events, raised in the frame in which they are recognised.</summary>
public class InputManager : IUpdateableModule
{
    /// <summary>Seconds after which a swipe made while input was blocked is dropped.</summary>
    private const float BlockedSwipeDuration = 0.5f;

    private readonly IInputProfile _profile = new InputKeys(new InputTouch());
    private readonly InputEventsNew _events = new();

    /// <summary>The last swipe made while input was blocked.</summary>
    private SwipeType _blockedSwipe;
    private double _blockedSwipeTime;

    public InputManager() => _profile.Init();

    /// <summary>While true, no events are raised. A swipe that is still held when the block ends is raised then.</summary>
    public bool BlockInput { get; set; }

    public InputEventsListener InputListeners => _events.InputEventsListener;

    public void Init() { }

    public void OnUpdate(float deltatime)
    {
        _profile.Update(deltatime);
        if (BlockInput)
        {
            BufferSwipe();
            return;
        }
        Raise(_profile.checkSwipe());
        if (_profile.IsTap())
            _events.Tap.Raise();
        if (_profile.DoubleTap())
            _events.DoubleTap.Raise();
    }

    public void Destroy() { }

    /// <summary>Raises the last swipe made while input was blocked, if it is recent.</summary>
    public void RaiseBlockedSwipe()
    {
        if (Clock.RealTime - _blockedSwipeTime <= BlockedSwipeDuration)
            Raise(_blockedSwipe);
    }

    private void BufferSwipe()
    {
        // A swipe that is still held is read when the block ends.
        if (!Pointer.IsDown && _profile.checkSwipe() is not SwipeType.NONE and var swipe)
            (_blockedSwipe, _blockedSwipeTime) = (swipe, Clock.RealTime);
    }

    private void Raise(SwipeType swipe)
    {
        switch (swipe)
        {
            case SwipeType.UP:
                _events.Up.Raise();
                break;
            case SwipeType.DOWN:
                _events.Down.Raise();
                break;
            case SwipeType.LEFT:
                _events.Left.Raise();
                break;
            case SwipeType.RIGHT:
                _events.Right.Raise();
                break;
        }
    }
}
