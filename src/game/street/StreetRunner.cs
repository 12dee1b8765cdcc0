/*
 * Moves the runner from one swipe or key press per frame. OnFrame turns the input into a lane, a
 * jump or a slide, starts the animation and raises the event; Move then advances the timers and
 * places him. The _jump and _slide timers hold the seconds since each move began, and a value at
 * or above the move's duration means that it is over.
 */
using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Events;

namespace Talvo.Street;

/// <summary>An agent who runs by himself and is steered across three lanes, over and under what comes, by swipes or arrow keys.</summary>
public sealed class StreetRunner : Script
{
    private const float LaneWidth = 1.4f;
    private const float LaneChange = 0.2f;
    private const float JumpTime = 0.62f;
    private const float JumpHeight = 1.35f;
    private const float SlideTime = 0.6f;
    private const float SwipeLength = 0.06f;

    /// <summary>What the camera follows; it goes half way with him.</summary>
    public Transform? Target;

    private static readonly int State = Animator.Hash("Control_ID");
    private static readonly int Start = Animator.Hash("Start");
    private static readonly int Action = Animator.Hash("Action");

    private readonly CharacterEvents _events = EventLocator.Find<CharacterEvents>();
    private Animator _animator = null!;
    private Vector2? _touch;
    /// <summary>
    /// Ranges from -1 to 1, with 0 in the middle; _place follows it gradually.
    /// </summary>
    private int _lane;
    private float _place;
    /// <summary>
    /// Both timers start at their full duration, so he begins running and not in a move.
    /// </summary>
    private float _jump = JumpTime;
    private float _slide = SlideTime;

    protected override void OnWake() => _animator = SceneObject.Get<Animator>()!;

    protected override void OnFrame()
    {
        var swipe = ReadSwipe();
        // A step beyond the outer lanes is ignored, without animation or event.
        if (swipe.X != 0 && Math.Abs(_lane + (int)swipe.X) <= 1)
        {
            _lane += (int)swipe.X;
            Do(swipe.X < 0 ? 301 : 302, Action);
            (swipe.X < 0 ? _events.SwipeLeft : _events.SwipeRight).Raise();
        }
        // A jump starts only from the ground and ends a slide.
        if (swipe.Y > 0 && _jump >= JumpTime)
            (_jump, _slide) = (0, SlideTime);
        // A slide cuts a jump short: the finished timer puts him on the ground in this frame.
        if (swipe.Y < 0)
            (_jump, _slide) = (JumpTime, 0);
        if (swipe.Y != 0)
        {
            Do(swipe.Y > 0 ? 100 : 200, Start);
            (swipe.Y > 0 ? _events.Jump : _events.Slide).Raise();
        }
        Move();
    }

    private void Move()
    {
        // Read before the timers advance, so the state returns to 0 once, in the frame in which
        // the last move ends.
        var wasBusy = _jump < JumpTime || _slide < SlideTime;
        _jump += Clock.Delta;
        _slide += Clock.Delta;
        if (wasBusy && _jump >= JumpTime && _slide >= SlideTime)
            _animator.SetInt(State, 0);

        // The speed is 1.4 / 0.2 = 7 units per second, so one lane takes 0.2 seconds.
        _place = Geometry.MoveTowards(_place, _lane * LaneWidth, LaneWidth / LaneChange * Clock.Delta);
        // The height is a parabola over the jump: 0 at both ends and 4 * 1.35 * 0.5 * 0.5 = 1.35
        // in the middle, after 0.31 seconds. The clamp keeps him at 0 afterwards.
        var air = Math.Clamp(_jump / JumpTime, 0, 1);
        Transform.LocalPosition = new(_place, 4 * JumpHeight * air * (1 - air), 0);
        if (Target.Exists())
            Target.LocalPosition = Transform.LocalPosition / 2;
    }

    private void Do(int move, int trigger)
    {
        _animator.SetInt(State, move);
        _animator.SetTrigger(trigger);
    }

    /// <summary>One step left, right, up or down; none most of the time.</summary>
    private Vector2 ReadSwipe()
    {
        if (Keyboard.WentDown(KeyCode.Left) || Keyboard.WentDown(KeyCode.A))
            return -Vector2.UnitX;
        if (Keyboard.WentDown(KeyCode.Right) || Keyboard.WentDown(KeyCode.D))
            return Vector2.UnitX;
        if (Keyboard.WentDown(KeyCode.Up) || Keyboard.WentDown(KeyCode.W))
            return Vector2.UnitY;
        if (Keyboard.WentDown(KeyCode.Down) || Keyboard.WentDown(KeyCode.S))
            return -Vector2.UnitY;

        if (Pointer.WentDown)
            _touch = Pointer.Position;
        if (!Pointer.IsDown || _touch is not { } from)
            return default;
        var way = Pointer.Position - from;
        // The threshold depends on the screen's height in both directions: 60 at a height of 1000.
        if (way.Length() < Screen.Height * SwipeLength)
            return default;
        // Forgetting the start allows one swipe per press; the next needs a new touch.
        _touch = null;
        // The longer axis wins, and a tie counts as vertical: (50, -80) becomes (0, -1), a slide.
        return Math.Abs(way.X) > Math.Abs(way.Y) ? new(Math.Sign(way.X), 0) : new(0, Math.Sign(way.Y));
    }
}
