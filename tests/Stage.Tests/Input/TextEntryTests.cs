/*
 * Checks how typed characters and edit keys change an open text entry, and that the key ending it
 * is hidden from Keyboard. Type sends text and keys as one sample and runs one frame, after which
 * the entry's text or state can be read.
 */
namespace Stage.Tests.Input;

public sealed class TextEntryTests : StageTest
{
    private static readonly ScriptedInput Device = new();

    public TextEntryTests()
        : base(new() { Input = Device, TestClock = DateTime.UnixEpoch }) { }

    [Theory]
    [InlineData(TextEntryKind.Any, false, "R2 -d.2", "R2 -d.2")]
    [InlineData(TextEntryKind.WholeNumber, false, "-1a2.5-", "-125")]
    [InlineData(TextEntryKind.Number, false, "1.2.5", "1.25")]
    [InlineData(TextEntryKind.Email, false, "a b@c.d", "ab@c.d")]
    [InlineData(TextEntryKind.Any, true, "a\nb", "a\nb")]
    [InlineData(TextEntryKind.Any, false, "a\nb", "ab")]
    public void Only_valid_characters_are_accepted(TextEntryKind kind, bool isMultiline, string typed, string expected)
    {
        var entry = TextEntry.Open("", kind, isMultiline, maxCharacters: 8);
        Type(typed);

        // For a whole number "-1a2.5-" keeps the leading minus and the digits; the letter, the
        // point and the later minus are dropped.
        Assert.Equal(expected, entry.Text);
    }

    [Fact]
    public void Characters_are_inserted_at_the_caret()
    {
        // The caret starts at the end. Two steps left and an "e" give "agent"; Backspace at the
        // end and Delete at the start leave "gen".
        var entry = TextEntry.Open("agnt");
        Type("", EditKey.Left, EditKey.Left);
        Type("e");
        Type("", EditKey.End, EditKey.Backspace, EditKey.Home, EditKey.Delete);

        Assert.Equal("gen", entry.Text);
    }

    [Fact]
    public void The_key_that_ends_the_typing_does_nothing_else()
    {
        var entry = TextEntry.Open("");
        Device.Next = ScriptedInput.Rest with { KeysDown = [KeyCode.Escape], EditKeys = [EditKey.Cancel] };
        Run();
        Assert.Equal(TextEntryState.Canceled, entry.State);
        Assert.False(Keyboard.WentDown(KeyCode.Escape));

        // A frame with the key up is needed, or the second Escape would count as still held.
        Device.Next = ScriptedInput.Rest;
        Run();
        Device.Next = ScriptedInput.Rest with { KeysDown = [KeyCode.Escape] };
        Run();
        Assert.True(Keyboard.WentDown(KeyCode.Escape));
    }

    private static void Type(string text, params EditKey[] keys)
    {
        Device.Next = ScriptedInput.Rest with { TypedText = text, EditKeys = keys };
        Run();
    }
}
