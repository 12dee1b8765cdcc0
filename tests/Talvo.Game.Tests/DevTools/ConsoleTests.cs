/*
 * Types lines into the command console and compares the text it shows. The constructor registers
 * sample commands and a property, then opens the console through the menu, so each test starts
 * with an open input field. Enter submits lines, and Output from the base class reads the result
 * back. Each case has its own tool, so a free value such as who does not carry over.
 */
using Korvat.UI;
using Talvo.DevTools;

namespace Talvo.Game.Tests.DevTools;

public sealed class ConsoleTests : OverlayTest
{
    public ConsoleTests()
    {
        const CommandVisibility console = CommandVisibility.Console;
        Tool.AddCommand((int a, float b) => a + b, "Add Up", null, console, 0, "Adds two numbers");
        Tool.AddCommand((string? a, string? b) => $"[{a}|{b}]", "Pair", null, console, 0, "");
        Tool.AddCommand(string? () => null, "Nothing", null, console, 0, "");
        // The fail case expects the inner message alone, so the console must report the cause and
        // not the exception around it.
        Tool.AddCommand(void () => throw new IOException("outer", new IOException("inner")), "Fail", null, console, 0, "");
        // Without a setter the property is read-only: set version 2 is refused, while ${version}
        // still reads 1.5.
        Tool.AddProperty(() => 1.5f, null, "Version", null, console, 0, "");
        Click(CornerButton, "Show Console");
    }

    [DevProperty("Marked Flag")]
    private static bool MarkedFlag { get; set; }

    private static UIInputField Input => Find<UIInputField>("Input");

    /// <param name="lines">Console commands, separated by semicolons. The expected text is the output of the last one.</param>
    [Theory]
    [InlineData("  add_up 2   0.5", "2.5")]
    [InlineData("add_up two", "Error: The input string 'two' was not in a correct format.")]
    [InlineData("ADD_UP 1 2", "Unknown command: ADD_UP")]
    [InlineData("show_console", "Unknown command: show_console")]
    [InlineData("fail", "Error: inner")]
    [InlineData("nothing", "(null) String")]
    [InlineData("   ", "")]
    [InlineData("pair \"a   b\" c\"", "[a   b|c\"]")]
    [InlineData("pair \"\" b", "[|b]")]
    [InlineData("pair \"a b", "Could not terminate open string")]
    [InlineData("echo hello   <b>world", "hello <b>world")]
    [InlineData("set who \"Agent X\";echo ${who} ${version} ${unset}", "Agent X 1.5 (null)")]
    [InlineData("set who me;set who;get who", "Unknown value: who")]
    [InlineData("set maxhistory -20;get maxhistory", "maxhistory = 0")]
    [InlineData("set version 2", "Cannot set value of version")]
    [InlineData("set maxhistory 20;set marked_flag true;set a b;get", "a = b\nmarked_flag = True\nmaxhistory = 20\nversion = 1.5")]
    [InlineData("marked_double 21", "42")]
    [InlineData("help", "  clear, echo, exit, get, help, log, set, add_up, fail, marked_double, nothing, pair")]
    [InlineData("help add_up", "  add_up: Adds two numbers")]
    [InlineData("log nowhere", "No such context: nowhere")]
    public void An_entered_line_is_echoed_and_answered(string lines, string answer)
    {
        var entered = lines.Split(';');

        Enter(entered);

        // Commands before the last must print nothing: "set who me;set who;get who" expects its
        // three lines and then one answer. An empty answer is handled apart because splitting it
        // would add an empty line.
        Assert.Equal(answer == "" ? entered : [.. entered, .. answer.Split('\n')], Output);
    }

    [Fact]
    public void The_arrow_keys_walk_through_the_history()
    {
        Enter("one", "two", "three");
        // The fourth Up stays at the oldest entry, so "one" appears twice. The Downs pass "two"
        // and "three" and end at an empty field, from which Up returns to "three".
        KeyCode[] keys = [.. Enumerable.Repeat(KeyCode.Up, 4), .. Enumerable.Repeat(KeyCode.Down, 3), KeyCode.Up];

        var shown = Array.ConvertAll(
            keys,
            key =>
            {
                Press(key);
                return Input.Text;
            }
        );
        Type("!");

        Assert.Equal(["three", "two", "one", "one", "two", "three", "", "three"], shown);
        Assert.Equal("three!", Input.Text);
    }

    [Fact]
    public void The_output_keeps_its_last_hundred_lines_and_scrolls_to_them_until_it_is_cleared()
    {
        Enter("exit");
        for (var line = 1; line <= 101; line++)
            DevConsole.WriteLine($"{line}");
        Click(CornerButton, "Show Console");

        Assert.Equal(("2", "101"), (Output[0], Output[^1]));
        var (text, viewport) = (Find<UIText>("Output").Label.Bounds, Find<UIMask>("Viewport").WorldRect);
        // Center minus extent is the bottom edge of the text, which may lie at most 10 units above
        // that of the viewport.
        Assert.InRange(text.Center.Y - text.Extents.Y - viewport.Y, 0, 10);

        Enter("clear");
        Assert.Equal([""], Output);
    }

    [Fact]
    public void The_corner_button_closes_the_console_without_running_a_half_typed_line()
    {
        Type("set who me");

        Click(CornerButton);

        Assert.Empty(All<CommandConsole>());
        Assert.Empty(All<CommandPanel>());
        Assert.False(Tool.HasValue("who"));
    }

    [Fact]
    public void A_free_value_that_is_missing_or_does_not_parse_reads_as_zero()
    {
        Enter("set speed 2.5");

        // The text 2.5 parses as a float but not as an int, which therefore reads 0.
        Assert.Equal((2.5f, 0, false), (Tool.GetValue<float>("speed"), Tool.GetValue<int>("speed"), Tool.GetValue<bool>("unset")));
    }

    [DevCommand("Marked Double", Visibility = CommandVisibility.Console)]
    private static int MarkedDouble(int value) => 2 * value;

    private void Enter(params string[] lines)
    {
        foreach (var line in lines)
        {
            Type(line);
            Press(KeyCode.Return);
        }
    }
}
