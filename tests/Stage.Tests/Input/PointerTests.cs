/*
 * Checks that pointer samples become touch phases and focus calls without losing short presses. A
 * test sets the next sample on the scripted device, runs a frame and reads Pointer. A press and a
 * release that arrive together are spread over successive frames, so some reports end with idle
 * samples to let the rest come out.
 */
namespace Stage.Tests.Input;

public sealed class PointerTests : StageTest
{
    /// <summary>
    /// Static because a base constructor call can't read instance fields. The tests share it, so
    /// they set Next before running a frame.
    /// </summary>
    private static readonly ScriptedInput Device = new();

    public PointerTests()
        : base(new() { Input = Device, TestClock = DateTime.UnixEpoch }) { }

    /// <summary>d: down, c: clicked since the last sample, D: released and pressed again since the last sample.</summary>
    [Theory]
    [InlineData("-dd--", "Began Moved Ended")]
    [InlineData("-c---", "Began Ended")]
    [InlineData("-cc---", "Began Ended Began Ended")]
    [InlineData("-dD---", "Began Ended Began Ended")]
    public void A_press_and_its_release_never_fall_into_one_frame(string reports, string expected)
    {
        var phases = new List<TouchPhase>();
        for (var i = 0; i < reports.Length; i++)
        {
            var report = reports[i];
            // 'D' is down plus one click. In "-dD---" the frames give Began at d, Ended at D, and
            // the second Began and Ended during the idle samples.
            Device.Next = ScriptedInput.Rest with
            {
                Pointer = new(i, 0),
                Primary = report is 'd' or 'D',
                Clicks = report is 'c' or 'D' ? 1 : 0,
            };
            Run();
            phases.AddRange(Pointer.Touches.Select(touch => touch.Phase));
            // The list also holds phases of earlier frames, so the count tells whether the last
            // one belongs to this frame.
            Assert.Equal(Pointer.WentDown, phases.LastOrDefault() == TouchPhase.Began && Pointer.Touches.Count > 0);
            Assert.False(Pointer.WentDown && Pointer.WentUp);
        }

        Assert.Equal(expected, string.Join(' ', phases));
    }

    [Fact]
    public void A_swipe_shorter_than_a_frame_begins_and_ends_where_the_device_says()
    {
        Device.Next = ScriptedInput.Rest with { Pointer = new(50, 0), Clicks = 1, PressedAt = new(10, 0), ReleasedAt = new(90, 0) };
        Run();
        Assert.Equal([new(TouchPhase.Began, new(10, 0))], Pointer.Touches);

        Device.Next = ScriptedInput.Rest with { Pointer = new(20, 0) };
        Run();
        // The release position is kept from the earlier sample; the pointer's present 20 is
        // ignored.
        Assert.Equal([new(TouchPhase.Ended, new(90, 0))], Pointer.Touches);
    }

    [Fact]
    public void A_window_that_never_had_the_focus_counts_as_having_it()
    {
        var seen = new List<bool>();
        new SceneObject("listener").Add<FocusListener>().Seen = seen;

        foreach (var hasFocus in new[] { false, false, true, false, true })
        {
            Device.Next = ScriptedInput.Rest with { HasFocus = hasFocus };
            Run();
        }

        // The first two samples count as focused and give one call with true. The real focus then
        // changes nothing, and its loss and return give the other two.
        Assert.Equal([true, false, true], seen);
    }

    private sealed class FocusListener : Script
    {
        public List<bool> Seen { get; set; } = [];

        protected override void OnFocusChanged(bool hasFocus) => Seen.Add(hasFocus);
    }
}
