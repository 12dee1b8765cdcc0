using System.Net;
using Korvat.Core;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Player;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

public sealed class UserSettingsTests : PlayerTest
{
    private const uint Level = 7;
    private readonly List<string> _events = [];
    private readonly UserSettings _settings;

    public UserSettingsTests()
    {
        ServiceLocator.Bind<ClientInfoService>(info => info.SetEnvironmentType(EnvironmentType.PRODUCTION));
        _settings = new(Inventory);
        var events = EventLocator.Find<UserEvents>();
        events.SelectedLevelChanged.AddListener((old, id) => _events.Add($"level {old} {id}"));
        events.SelectedCharacterChanged.AddListener((old, agent) => _events.Add($"agent {old.SubID} {agent.SubID}"));
        events.SelectedCharacterVariantChanged.AddListener(id => _events.Add($"variant {id}"));
        events.TutorialFlagsChanged.AddListener((old, flags) => _events.Add($"tutorials {old} {flags}"));
        events.SelectedNameTagChanged.AddListener((old, id) => _events.Add($"name tag {old} {id}"));
        events.SelectedIconChanged.AddListener((old, id) => _events.Add($"icon {old} {id}"));
        events.ControlTypeChanged.AddListener((old, position) => _events.Add($"controls {old} {position}"));
        // The listeners are already attached here, yet tests expect _events to be empty
        // afterwards, so loading a list must not raise these events.
        Refresh("""[{"type": 5, "ref": 3.1.1.2, "value": "9"}]""");
    }

    /// <summary>
    /// A row holds the change, the JSON it sends and the event text, or null if no recorded event
    /// follows. Values travel as strings, so true becomes "True". The flag 1UL &lt;&lt; 63 is
    /// 9223372036854775808, one more than a signed 64-bit number can hold, so signed parsing or
    /// formatting would break that row.
    /// </summary>
    public static TheoryData<Func<UserSettings, Task>, string, string?> Changes =>
        new()
        {
            { settings => settings.SetSelectedLevel(Level), """{"type":1,"ref":0,"value":"7"}""", "level 0 7" },
            {
                settings => settings.SetTutorialFlags(1UL << 63),
                """{"type":3,"ref":0,"value":"9223372036854775808"}""",
                "tutorials 0 9223372036854775808"
            },
            { settings => settings.SetRatedAsync(true), """{"type":4,"ref":0,"value":"True"}""", null },
            { settings => settings.SetSelectedCharacterVariant(5, 6), """{"type":5,"ref":5,"value":"6"}""", "variant 6" },
            { settings => settings.SetSelectedNameTag(4), """{"type":6,"ref":0,"value":"4"}""", "name tag 0 4" },
            { settings => settings.SetSelectedIcon(3), """{"type":7,"ref":0,"value":"3"}""", "icon 0 3" },
            {
                settings => settings.SetControlType(UserSettings.ControlPosition.Center),
                """{"type":8,"ref":0,"value":"2"}""",
                "controls 0 2"
            },
        };

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_change_applies_once_the_server_has_accepted_it(Func<UserSettings, Task> change, string sent, string? raised)
    {
        // The rejected attempt must leave the old value in place: had it been applied, the
        // accepted change could not report "level 0 7" with 0 as the old value.
        Server.Status = HttpStatusCode.BadRequest;
        Finish(change(_settings));
        Assert.Empty(_events);

        Server.Status = HttpStatusCode.OK;
        // The same change is sent twice but raises one event, because the second call finds the
        // value already set.
        Finish(change(_settings));
        Finish(change(_settings));

        Assert.Equal(Enumerable.Repeat($"account/update_settings {sent}", 2), Server.TakeRequests());
        Assert.Equal(raised is null ? [] : [raised], _events);
    }

    [Fact]
    public void Selecting_an_agent_always_raises_the_agent_and_variant_events()
    {
        var second = Inventory.GetCharaterSkin(Id("3.1.1.2"))!;

        // Unlike the other settings, choosing the same agent again raises both events, hence
        // "agent 2 2". Variant 9 comes from the list loaded in the constructor.
        Finish(_settings.SetSelectedCharacter(second));
        Finish(_settings.SetSelectedCharacter(second));

        Assert.Equal(["agent 1 2", "variant 9", "agent 2 2", "variant 9"], _events);
        Assert.Equal($$"""account/update_settings {"type":2,"ref":0,"value":"{{second.ID}}"}""", Server.TakeRequests()[^1]);
    }

    [Fact]
    public void Finished_skill_tutorials_are_sent_as_one_list_and_read_as_such()
    {
        Finish(_settings.SetFineshedAbilityTutorials([5, 3]));
        Assert.Equal("""account/update_settings {"type":9,"ref":0,"value":"[5,3]"}""", Assert.Single(Server.TakeRequests()));

        // The second entry is cut off: it logs one error, keeps the list [7, 8] and does not stop
        // the third entry, whose value is a bare number instead of a string.
        Refresh("""[{"type": 9, "value": "[7, 8]"}, {"type": 9, "value": "[7, "}, {"type": 1, "value": 7}]""");

        Assert.Equal([7, 8], _settings.AbilityTutorialsFinished);
        Assert.Equal(Level, _settings.SelectedLevel);
        Assert.StartsWith("Cannot parse the finished ability tutorials", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_settings_of_the_server_replace_the_present_ones()
    {
        Refresh(
            """
            [{"type": 2, "value": "3.1.1.2"}, {"type": 3, "value": "18446744073709551615"}, {"type": 4, "value": "True"},
             {"type": 5, "ref": 3.1.1.1, "value": "0"}, {"type": 8, "value": "1"}, {"type": 12, "value": "1"}]
            """
        );

        Assert.Equal((Id("3.1.1.2"), ulong.MaxValue, true), (_settings.SelectedCharacter.ID, _settings.TutorialFlags, _settings.Rated));
        Assert.Equal(UserSettings.ControlPosition.LeftSide, _settings.ControlType);
        Assert.Empty(_settings.SelectedCharacterVariants);
        Assert.Empty(_events);

        Refresh("""[{"type": 2, "value": "9.1.1.1"}]""");
        Assert.Same(Agent, _settings.SelectedCharacter);
    }

    /// <summary>
    /// With two dollar signs only double braces insert a value, so the single braces stay part of
    /// the JSON object around the list.
    /// </summary>
    private void Refresh(string settings) => _settings.Refresh(Read($$"""{"set": {{settings}}}""")["set"].AsArray());
}
