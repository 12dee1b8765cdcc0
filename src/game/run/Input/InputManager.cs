using Korvat.Core.Modular;

namespace Talvo.Character;

/// <summary>Turns touch and keyboard input into command events, raised in the frame in which they are recognised.</summary>
public class InputManager : IUpdateableModule
{
    private readonly IInputProfile _profile = new InputKeys(new InputTouch());
    private readonly InputEventsNew _events = new();

    public InputManager() => _profile.Init();

    /// <summary>While true, no events are raised. A swipe that is still held when the block ends is raised then.</summary>
    public bool BlockInput { get; set; }

    public InputEventsListener InputListeners => _events.InputEventsListener;

    public void Init() { }

    public void OnUpdate(float deltatime)
    {
        _profile.Update(deltatime);
        if (BlockInput)
            return;
        switch (_profile.checkSwipe())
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
        if (_profile.IsTap())
            _events.Tap.Raise();
        if (_profile.DoubleTap())
            _events.DoubleTap.Raise();
    }

    public void Destroy() { }
}
