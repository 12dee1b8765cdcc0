/*
 * Checks the list of missions in the main menu: the order of its rows, the locked state, button
 * texts, the mark for a near end and the energy header. Open brings up the list, and most tests
 * read its rows through Rows or the fields of the header.
 */
using Talvo.GUI;

namespace Talvo.Game.Tests.Missions;

public sealed class EpisodeListTests() : MissionTest(PreparedPlayer.Trained)
{
    /// <summary>
    /// Rows without a game mode are left out, so indexes and counts refer to real missions only.
    /// </summary>
    private static MainMenuGameMode[] Rows => [.. Gui.Get<GUIMainMenu>()!.GameModeList.Where(row => row.GameMode != null)];

    [Fact]
    public void A_locked_spy_mission_comes_last_and_names_the_level_to_a_player_who_owns_its_agent()
    {
        Open();
        Assert.NotEqual(0u, SpyMission.GetCharacterId());
        Assert.Equal([Campaign.EpisodeData!.ID, SpyMission.EpisodeData!.ID], Rows.Select(row => row.ID));

        // A locked mission offers no button to start it, so the search for its position throws.
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("ButtonSpyMission"));
        Tap("LockComponent");
        Assert.Equal(Text(LocalizationKeys.USERLEVELPRECONDITION, SpyMission.GetUnlockLevel()), TakeMessage());

        Tap("ButtonCampaign");
        WaitFor(() => GameState.IsAtLevelList);
        Tap("OnBack");
        Assert.Equal(2, Rows.Length);
    }

    [Fact]
    public void The_button_of_a_campaign_says_whether_it_has_begun()
    {
        Open();
        Assert.Equal(LocalizationKeys.BUTTON_START, Rows[0].OnStart.AsString());

        Complete(Campaign, stars: 1);
        Finish(GameActions.LeaveHub());
        Open();
        Assert.Equal(LocalizationKeys.BUTTON_CONTINUE, Rows[0].OnStart.AsString());
    }

    /// <summary>
    /// Two hours are 7,200 s, so the cases lie 10 s on either side of the limit.
    /// </summary>
    [Theory]
    [InlineData(7210, false)]
    [InlineData(7190, true)]
    public void A_spy_mission_is_marked_in_its_last_two_hours(int secondsLeft, bool isMarked)
    {
        SkipTo(SpyMission.GetEndDate().AddSeconds(-secondsLeft));

        Open();

        // The campaign is the first row and must stay unmarked in both cases.
        Assert.Equal([false, isMarked], Rows.Select(row => row.EndingSoonComponent.IsVisible()));
    }

    [Fact]
    public void The_header_follows_each_energy_separately_and_shows_its_refills()
    {
        Open();

        Finish(SpyMission.UseEnergy());

        var fields = Gui.Get<GUIMainMenu>()!.Fields.DataRow;
        Assert.Equal(("10/10", "9/10"), (fields.LevelEnergyValue1.AsString(), fields.LevelEnergyValue2.AsString()));

        // An hour is ample for one refill, and the open header must show it without being opened
        // again.
        SkipTo(Clock.UtcNow.AddHours(1));
        Run(60);
        Assert.Equal("10/10", fields.LevelEnergyValue2.AsString());
    }

    [Fact]
    public void A_tap_on_an_energy_explains_it()
    {
        Open();

        Tap("OnLevelEnergy2");

        Assert.Equal("Spy mission energy", Gui.Get<GUITooltip>()!.Fields.DataRow.Name.AsString());
    }

    private static void Open()
    {
        Finish(GuiService.OnMissionsButton(forceHome: true));
        Run(20);
    }
}
