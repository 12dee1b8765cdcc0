using Stage;

namespace Talvo.Character;

/// <summary>Adds keyboard input to another profile: arrows or WASD swipe, space double-taps.</summary>
public class InputKeys(IInputProfile other) : IInputProfile
{
    private static readonly (KeyCode Key, SwipeType Swipe)[] Swipes =
    [
        (KeyCode.Up, SwipeType.UP),
        (KeyCode.W, SwipeType.UP),
        (KeyCode.Down, SwipeType.DOWN),
        (KeyCode.S, SwipeType.DOWN),
        (KeyCode.Left, SwipeType.LEFT),
        (KeyCode.A, SwipeType.LEFT),
        (KeyCode.Right, SwipeType.RIGHT),
        (KeyCode.D, SwipeType.RIGHT),
    ];

    private SwipeType _swipe;

    /// <summary>The second of two keys pressed in the same frame, buffered for the next frame.</summary>
    private SwipeType _next;

    public void Init() => other.Init();

    public void Update(float deltaTime)
    {
        other.Update(deltaTime);
        (_swipe, _next) = (_next, SwipeType.NONE);
        foreach (var (key, swipe) in Swipes)
        {
            if (!Keyboard.WentDown(key))
                continue;
            if (_swipe == SwipeType.NONE)
                _swipe = swipe;
            else
                _next = swipe;
        }
    }

    public bool IsTap() => other.IsTap();

    public bool DoubleTap() => other.DoubleTap() | Keyboard.WentDown(KeyCode.Space);

    public SwipeType checkSwipe() => _swipe == SwipeType.NONE ? other.checkSwipe() : _swipe;
}
