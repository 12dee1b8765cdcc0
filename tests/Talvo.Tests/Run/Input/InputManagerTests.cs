/*
 * Feeds touches and keys from a fake device to an InputManager and checks which commands it
 * raises, in which order and how often. The device is shared by the stage and the test, and
 * listeners write each command to `_raised`. A test changes the state of the device and then calls
 * Frame, which advances the stage and updates the manager; nothing is recognised between frames.
 */
using Talvo.Character;

namespace Talvo.Tests.Run;

public class InputManagerTests : StageTest
{
    private readonly FakeInputDevice _device;
    private readonly InputManager _input = new();
    private readonly List<string> _raised = [];

    public InputManagerTests()
        : this(new()) { }

    /// <summary>
    /// The device is made by the public constructor and passed through here, because the base class
    /// needs it before the field can be set.
    /// </summary>
    private InputManagerTests(FakeInputDevice device)
        : base(new() { TestClock = DateTime.UnixEpoch, Input = device })
    {
        _device = device;
        var listeners = _input.InputListeners;
        listeners.Up.AddListener(() => _raised.Add("up"));
        listeners.Down.AddListener(() => _raised.Add("down"));
        listeners.Left.AddListener(() => _raised.Add("left"));
        listeners.Right.AddListener(() => _raised.Add("right"));
        listeners.Tap.AddListener(() => _raised.Add("tap"));
        listeners.DoubleTap.AddListener(() => _raised.Add("double tap"));
    }

    /// <summary>
    /// The rows fix the rules of a swipe. Travel of 12 along one axis is enough, while 11 on both
    /// is not, although the finger has then moved about 15.6. The longer axis decides, so 20 by 14
    /// goes right, and a tie such as 14 by -14 goes to the vertical.
    /// </summary>
    [Theory]
    [InlineData(12, 0, "right")]
    [InlineData(-12, 0, "left")]
    [InlineData(0, 12, "up")]
    [InlineData(0, -12, "down")]
    [InlineData(20, 14, "right")]
    [InlineData(14, -14, "down")]
    [InlineData(11, 11, null)]
    public void A_finger_that_travels_far_enough_is_a_swipe_at_once_and_only_once(float x, float y, string? swipe)
    {
        _device.Touch(500, 500);
        Frame();
        // A touch counts as a tap as soon as the finger is down, so each swipe here comes after a
        // "tap".
        Assert.Equal(["tap"], _raised);

        _device.Touch(500 + x, 500 + y);
        Frame();
        Assert.Equal(swipe is null ? ["tap"] : ["tap", swipe], _raised);

        _raised.Clear();
        _device.Touch(500 + 9 * x, 500 + 9 * y);
        Frame();
        // Once a touch has given its swipe, moving on adds nothing. The undecided touch has now
        // travelled 99 on both axes and gives its one swipe late.
        Assert.Equal(swipe is null ? 1 : 0, _raised.Count);
    }

    [Theory]
    [InlineData(0.15f, 40, true)]
    [InlineData(0.3f, 40, true)]
    [InlineData(0.5f, 40, false)]
    [InlineData(0.15f, 110, false)]
    public void Two_taps_are_a_double_tap_when_they_are_near_in_time_and_place(float seconds, float distance, bool isDoubleTap)
    {
        // Each Tap takes `seconds` in total, so the two touches begin that far apart. The rows put
        // the time limit between 0.3 and 0.5 s and the distance limit between 40 and 110.
        Tap(500, seconds);
        Tap(500 + distance, seconds);
        Assert.Equal(isDoubleTap ? ["tap", "tap", "double tap"] : ["tap", "tap"], _raised);
    }

    [Theory]
    [InlineData("swipe tap tap", true)]
    [InlineData("swipe swipe swipe tap tap", true)]
    [InlineData("tap wait tap tap", true)]
    [InlineData("tap tap tap", true)]
    [InlineData("swipe swipe", false)]
    [InlineData("swipe tap", false)]
    [InlineData("tap swipe", false)]
    public void Only_two_taps_in_a_row_are_a_double_tap(string touches, bool isDoubleTap)
    {
        foreach (var touch in touches.Split(' '))
        {
            if (touch == "swipe")
            {
                // Puts the finger down at 400 and leaves it there. The Tap below then moves it to
                // 500, which makes the swipe, and lifts it.
                _device.Touch(400, 500);
                Frame();
            }
            if (touch == "wait")
                Frame(1);
            else
                Tap(500, 0.1f);
        }
        Assert.Equal(isDoubleTap ? 1 : 0, _raised.Count(command => command == "double tap"));
    }

    [Fact]
    public void Arrows_and_WASD_are_swipes_and_space_is_the_double_tap()
    {
        foreach (
            var (key, command) in (ReadOnlySpan<(KeyCode, string)>)
                [
                    (KeyCode.Up, "up"),
                    (KeyCode.W, "up"),
                    (KeyCode.Down, "down"),
                    (KeyCode.S, "down"),
                    (KeyCode.Left, "left"),
                    (KeyCode.A, "left"),
                    (KeyCode.Right, "right"),
                    (KeyCode.D, "right"),
                    (KeyCode.Space, "double tap"),
                ]
        )
        {
            _raised.Clear();
            _device.Press(key);
            Frame();
            // The device gets no new key before the second frame, so a command raised twice for
            // one press would show up here.
            Frame();
            Assert.Equal([command], _raised);
        }
    }

    [Fact]
    public void Of_two_keys_at_once_none_is_lost()
    {
        _device.Press(KeyCode.Up, KeyCode.Left);
        Frame();
        Assert.Equal(["up"], _raised);
        // One command is raised per frame and the second key waits for the next one. The third
        // frame checks that neither is repeated.
        Frame();
        Frame();
        Assert.Equal(["up", "left"], _raised);
    }

    [Fact]
    public void The_second_of_two_keys_is_dropped_if_input_is_blocked_after_the_first()
    {
        _device.Press(KeyCode.Up, KeyCode.Left);
        Frame();
        // The blocked frame discards the waiting Left, so it does not turn up when input is free
        // again.
        _input.BlockInput = true;
        Frame();
        _input.BlockInput = false;
        Frame();
        Assert.Equal(["up"], _raised);
    }

    [Fact]
    public void A_swipe_made_while_input_is_blocked_counts_only_if_the_finger_is_still_down()
    {
        _input.BlockInput = true;
        Swipe();
        // Lifting the finger while input is blocked ends the touch, and nothing of it may be
        // raised later. In the second half the finger stays down, and its travel from 100 to 200
        // is recognised in the first free frame, without a "tap".
        _device.Lift();
        Frame();
        Frame();
        _input.BlockInput = false;
        Frame();
        Assert.Empty(_raised);

        _input.BlockInput = true;
        Swipe();
        _input.BlockInput = false;
        Frame();
        Assert.Equal(["right"], _raised);

        void Swipe()
        {
            _device.Touch(100, 100);
            Frame();
            _device.Touch(200, 100);
            Frame();
        }
    }

    /// <summary>
    /// Holds the finger down for half the time and keeps it up for the other half.
    /// </summary>
    private void Tap(float x, float seconds)
    {
        _device.Touch(x, 500);
        Frame(seconds / 2);
        _device.Lift();
        Frame(seconds / 2);
    }

    private void Frame(float seconds = 0.02f)
    {
        Run(1, seconds);
        _input.OnUpdate(seconds);
    }
}
