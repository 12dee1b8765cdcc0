namespace Stage.Tests.Input;

public sealed class KeyboardTests : StageTest
{
    private static readonly ScriptedInput Device = new();

    public KeyboardTests()
        : base(new() { Input = Device, TestClock = DateTime.UnixEpoch }) { }

    /// <summary>"d" means that the key is down, "D" that it has also been released and pressed again since the previous frame.</summary>
    [Theory]
    [InlineData("-dd-d", 2)]
    [InlineData("-dDd-", 2)]
    public void Every_press_of_a_key_counts_even_if_no_frame_sees_its_release(string reports, int presses)
    {
        var seen = 0;
        foreach (var report in reports)
        {
            KeyCode[] keys = report == '-' ? [] : [KeyCode.Left];
            Device.Next = Device.Next with { KeysDown = keys, KeysPressedAgain = report == 'D' ? keys : null };
            Run();
            seen += Keyboard.WentDown(KeyCode.Left) ? 1 : 0;
        }

        Assert.Equal(presses, seen);
    }
}
