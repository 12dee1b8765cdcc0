/*
 * Opens the overlay's menu by pointer and checks its columns, command forms, property fields and
 * log viewer. The tests register their own commands, properties or log contexts first, because the
 * menu is built from them, and then click through it by component name. Commands and tool events
 * write to _events, which shows both that they ran and how often.
 */
using Korvat.Logging;
using Korvat.UI;
using Talvo.DevTools;
using static Talvo.DevTools.CommandVisibility;

namespace Talvo.Game.Tests.DevTools;

public sealed class MenuTests : OverlayTest
{
    private readonly List<string> _events = [];

    private static IEnumerable<string> Columns => All<CommandPanel>().Select(panel => panel.Name);

    [Fact]
    public void A_column_lists_groups_by_name_and_then_commands_by_order_and_name()
    {
        // Both "/" and "" mean the root column. The group Hidden must not appear, as its one
        // command is for the console.
        foreach (
            var (name, path, visibility, order) in new[]
            {
                ("b", "/", Both, 1),
                ("a", "", Menu, 1),
                ("z", "", Both, 0),
                ("x", "Audio", Menu, 0),
                ("y", "Hidden", CommandVisibility.Console, 0),
            }
        )
            Tool.AddCommand(() => _events.Add(name), name, path, visibility, order, "");

        Click(CornerButton, "a");

        // Sorts from top to bottom: groups first, then z with order 0, then a and b, which share
        // order 1 and go by name.
        var buttons = All<UIButton>().OrderByDescending(button => button.Transform.Position.Y).Select(button => button.Name);
        Assert.Equal(["header", "Audio", "Debug", "z", "a", "b", "Logs", "Show Console", CornerButton], buttons);
        Assert.Equal(["a"], _events);
    }

    [Fact]
    public void A_column_has_one_open_child_and_closes_with_all_to_its_right()
    {
        // The doubled and the trailing slash must not create groups without a name.
        Tool.CreateGroupIfNeeded("Run//Camera/", Menu);
        Tool.Opened.AddListener(() => _events.Add("opened"));
        Tool.Closed.AddListener(() => _events.Add("closed"));

        Click(CornerButton, "Run", "Camera");
        Assert.Equal(["root", "Run", "Camera"], Columns);
        Click("Debug");
        Assert.Equal(["root", "Debug"], Columns);
        Click("header");
        // The menu is already closed here, and a second close must not raise the event again.
        Tool.Close();

        Assert.Empty(Columns);
        Assert.Equal(["opened", "closed"], _events);
    }

    [Fact]
    public void A_form_runs_its_command_with_its_fields_and_survives_an_empty_number()
    {
        Tool.AddCommand((int count, bool isRare) => _events.Add($"{count} {isRare}"), "Give", "", Menu, 0, "");

        Click(CornerButton, "Give");
        // The empty number field logs one error as the form opens. Taking it here shows that the
        // form still works afterwards.
        Assert.Contains(nameof(FormatException), Assert.Single(TakeErrors()));
        Click("p0");
        // The field for an int drops the point, so 12 arrives at the command.
        Type("1.2");
        Click("p1", "Give");

        Assert.Equal(["12 True"], _events);
    }

    [Fact]
    public void An_edited_property_is_red_until_it_is_set_and_a_toggle_writes_at_once()
    {
        var (speed, isMuted) = (2d, true);
        Tool.AddProperty(() => speed, value => speed = value, "Speed", "", Menu, 0, "");
        Tool.AddProperty(() => isMuted, value => isMuted = value, "Muted", "", Menu, 0, "");

        Click(CornerButton, "Muted", "Input");
        // Appends to the 2 in the field. The property keeps its value until Set is clicked,
        // whereas the toggle has already written false.
        Type(".1");
        var text = Find<UIInputField>("Input").TextComponent;
        Assert.Equal((2, false, new Color(1, 0, 0)), (speed, isMuted, text.Color));
        Click("Set");

        // The input is parsed as a float and then widened, which gives a slightly different number
        // than the double 2.1.
        Assert.Equal(((double)2.1f, new Color(0, 0, 0)), (speed, text.Color));
    }

    [Fact]
    public void The_log_viewer_shows_the_history_and_follows_one_context_at_a_time()
    {
        DiagnosticContext first = new("First"),
            second = new("Second");
        first.AddMessage("old");

        Click(CornerButton, "Logs", "First");
        // Finish waits for the other thread, and the frame after it lets the viewer show the
        // message.
        Finish(Task.Run(() => first.AddMessage("from another thread")));
        Run();
        Assert.Equal(["old", "from another thread"], Output);
        Assert.Empty(Columns);

        Tool.ShowLog("Second");
        first.AddMessage("ignored");
        second.AddMessage("new");
        Run();
        Assert.Equal(["new"], Output);

        Click("CloseButton");
        Tool.ShowLog("Missing");
        Run();
        Assert.Equal(["Unknown log: Missing"], Output);

        Click(CornerButton);
        Assert.Empty(All<LogViewer>());
    }
}
