/*
 * Opens the briefing of campaign and spy missions and checks what its buttons, labels and agent
 * strip do before, during and after a start. A start or an auto run takes energy, and an auto run
 * also takes a ticket, so most tests compare the remaining amounts with a full energy of 10. The
 * mode holds the selected level, which has to be chosen before the briefing is opened for it.
 * Refusals appear as messages that a test takes away before it goes on. Connection failures, an
 * expired mission and a required agent are the special cases covered here.
 */
using Korvat.Security;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Game.Tests.Missions;

public sealed class BriefingTests : MissionTest
{
    /// <summary>
    /// Reads the current amount at each use, so a test has to store it before it spends tickets.
    /// </summary>
    private static int AutoRuns => AmountOf(Balance.GetAutoRunCurrencyId);

    [Fact]
    public void Auto_run_needs_three_stars_and_costs_a_ticket_and_energy_until_the_tickets_run_out()
    {
        var mode = Campaign;
        OpenBriefing(mode);
        // No level has been completed with three stars here yet, so the tap gives a message
        // instead of a run.
        Tap("OnAutoRun");
        Assert.Equal(Text(LocalizationKeys.AUTORUNPRECONDITION), TakeMessage());

        mode.SelectLevel(mode.LevelDatas[0]);
        Complete(mode, stars: 3);
        var tickets = AutoRuns;
        // With 3 tickets, for example, the first run must leave 2/1 tickets and 9/10 energy, and
        // the third 0/1 and 7/10.
        for (var run = 1; run <= tickets; run++)
        {
            Tap("OnAutoRun");
            TakeMessage();
            Assert.Equal(
                ($"{tickets - run}/1", $"{10 - run}/10"),
                (Briefing.AutoRunEnergyValue.AsString(), Briefing.LevelEnergyValue.AsString())
            );
        }

        // Without tickets the run is refused before any energy is taken, so the amount stays where
        // the last paid run left it.
        Tap("OnAutoRun");
        Assert.Equal(Text(LocalizationKeys.NOTENOUGHAUTORUNCURRENCY), TakeMessage());
        Assert.Equal(10 - tickets, mode.GetActualEnergy());
    }

    [Fact]
    public void An_auto_run_that_failed_is_repeated_for_the_same_energy()
    {
        var mode = Campaign;
        mode.SelectLevel(mode.LevelDatas[0]);
        Complete(mode, stars: 3);
        mode.SelectLevel(mode.LevelDatas[0]);
        OpenBriefing(mode);
        var tickets = AutoRuns;
        // Only the next request of this kind is refused, so the second tap gets through. Both taps
        // together may cost one energy and one ticket.
        Driver.Connection.DisturbNext("episode/ar", UnreliableConnection.Outcome.Refused);

        Tap("OnAutoRun");
        Assert.Contains(Text(LocalizationKeys.FAILEDPERFORMAR), TakeMessage());
        Tap("OnAutoRun");
        TakeMessage();

        Assert.Equal((9, tickets - 1), (mode.GetActualEnergy(), AutoRuns));
    }

    [Fact]
    public void The_energy_label_alternates_with_the_countdown_until_the_energy_has_refilled()
    {
        var mode = Campaign;
        Finish(mode.UseEnergy());
        OpenBriefing(mode);
        // One used energy comes back 20 minutes after the reset time. The checks below are placed
        // 65.5 s before this moment and 1 s after it.
        var refill = ServiceLocator.Get<EnergySystemService>().GetEnergyResetTime(mode.GetEnergyId()).AddMinutes(20);
        Assert.Equal(("9/10", true), (Briefing.LevelEnergyValue.AsString(), Briefing.LevelEnergyValue.IsVisible()));

        // After 3.2 s (32 steps of 0.1 s) the countdown has taken the place of the amount; at the
        // start the amount is the visible one.
        Run(32, seconds: 0.1f);
        SkipTo(refill.AddSeconds(-65.5));
        Assert.Equal(
            ("+1 in 1:05", true, false),
            (Briefing.EnergyRefreshTime.AsString(), Briefing.EnergyRefreshTime.IsVisible(), Briefing.LevelEnergyValue.IsVisible())
        );

        SkipTo(refill.AddSeconds(1));
        Assert.Equal(("10/10", false), (Briefing.LevelEnergyValue.AsString(), Briefing.EnergyRefreshTime.IsVisible()));
    }

    [Theory]
    [InlineData("OnPlay")]
    [InlineData("OnAutoRun")]
    public void A_spy_mission_that_ends_during_its_briefing_says_so_and_takes_no_energy(string button)
    {
        var mode = SpyMission;
        OpenBriefing(mode);

        // The briefing was opened in time, so the end has to be noticed by the open page and again
        // by the tapped button.
        SkipTo(mode.GetEndDate().AddSeconds(1));
        Tap(button);

        var ended = Text(LocalizationKeys.ENDLESS_EVENTENDED);
        Assert.Equal((ended, ended, 10), (Briefing.EndsInTimeValue.AsString(), TakeMessage(), mode.GetActualEnergy()));
        // The list of missions is opened afresh, and the ended mission must be gone from it.
        Finish(GuiService.OnMissionsButton(forceHome: false));
        Assert.DoesNotContain(Gui.Get<GUIMainMenu>()!.GameModeList, row => row.ID == mode.EpisodeData!.ID);
    }

    [Fact]
    public void The_agent_strip_offers_other_agents_unless_the_mission_requires_one()
    {
        OpenBriefing(Campaign);
        Assert.True(CanChooseAgent());
        Finish(GameActions.LeaveHub());

        OpenBriefing(SpyMission);
        Assert.False(CanChooseAgent());

        static bool CanChooseAgent() => View<GUITopbarInfoDisplay>().Fields.DataRow.OnBackground.SceneObject!.IsActive;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_players_agent_stays_selected_during_and_after_a_mission_that_requires_another(bool isClosedDuringRun)
    {
        var own = GameState.Me.Settings.SelectedCharacter.ID;
        OpenBriefing(SpyMission);
        Tap("OnPlay");
        WaitFor(() => GameState.Distance > 20);
        // The run takes the required agent from its own game data while the settings keep the
        // player's choice. There is thus nothing to restore, even if the game is closed in the
        // middle of the run.
        Assert.Equal(
            (own, SpyMission.GetCharacterId()),
            (GameState.Me.Settings.SelectedCharacter.ID, GameState.Run!._gameData.CharacterSkin.ID)
        );
        // If both agents were the same, the other checks would prove nothing.
        Assert.NotEqual(own, SpyMission.GetCharacterId());

        if (isClosedDuringRun)
            Restart();
        else
            GameState.Run!.EndGame(GameEnd.Aborted);

        WaitFor(() => GameState.IsInMenus);
        Assert.Equal(own, GameState.Me.Settings.SelectedCharacter.ID);
    }

    [Fact]
    public void The_players_agent_is_selected_again_if_an_earlier_version_was_closed_during_a_mission_that_requires_another()
    {
        var (settings, own) = (GameState.Me.Settings, GameState.Me.Settings.SelectedCharacter.ID);
        // Builds the saved state by hand: the settings hold the mission's agent, and the
        // preference holds the ID of the player's own.
        Finish(settings.SetSelectedCharacter(SpyMission.Runner));
        SecuredPlayerPrefs.SetInt(EnvironmentPrefixGenerator.AddEnvironmentPrefix("replaced_character"), (int)own);

        Restart();
        Assert.Equal(own, GameState.Me.Settings.SelectedCharacter.ID);
        // The second start shows that the restored agent was kept and not replaced again.
        Restart();
        Assert.Equal(own, GameState.Me.Settings.SelectedCharacter.ID);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_start_without_energy_the_agents_tab_shows_the_selected_agent(bool selectsAnother)
    {
        var own = GameState.Me.Settings.SelectedCharacter;
        var mode = SpyMission;
        // With no energy left, the tap on play opens the offer of energy instead of a run.
        while (mode.GetActualEnergy() > 0)
            Finish(mode.UseEnergy());
        OpenBriefing(mode);
        Tap("OnPlay");
        WaitFor(IsOpen<GUIOutOfEnergy>);
        // A choice made while the offer is open must win over the one from before it, so the
        // expected agent changes too.
        if (selectsAnother)
        {
            own = GameState.Me.Inventory.GetCharaterSkin((uint)CharacterSkinType.Yarla1)!;
            Finish(GameState.Me.Settings.SetSelectedCharacter(own));
        }

        Finish(GuiService.MainNavigator.OnInventory(this));

        var shown = View<GUIInventoryAgents>().Fields.DataRow.Agent_Name.AsString();
        Assert.Equal((own, own.GetName()), (GameState.Me.Settings.SelectedCharacter, shown));
    }

    [Fact]
    public void The_card_of_bought_energy_does_not_stay_in_front_of_a_run_that_starts_at_once()
    {
        // The last wait looks for a playing cinematic, so cinematics must not be skipped here.
        Driver.AutoPlay.SkipsCinematics = false;
        while (Campaign.GetActualEnergy() > 0)
            Finish(Campaign.UseEnergy());
        OpenBriefing(Campaign);
        Tap("OnPlay");
        WaitFor(IsOpen<GUIOutOfEnergy>);
        Tap("BundleStoreItem/OnBuy");
        Assert.True(IsOpen<GUIRewardAnim>());

        // Tapped directly while the reward card is still open; the start of the run has to close
        // the card.
        Driver.Input.Tap(GuiActions.PositionOf("OnPlay"));

        WaitFor(() => GameState.Cinematics?.IsPlaying == true);
        Assert.False(IsOpen<GUIRewardAnim>());
    }

    [Fact]
    public void A_mission_that_needs_a_car_starts_only_with_an_agent_who_has_one()
    {
        // The mode is built from the first level that needs a vehicle, as the selected campaign
        // level may not need one.
        var mode = new GmCampaign(
            Balance.Episodes.Get(Balance.GetEpisodeCampaignID),
            Balance.Levels.SortedData.First(level => level.NeedsVehicle),
            LevelDifficulty.Normal
        );
        SelectAgent(CharacterSkinType.Rennik2);
        OpenBriefing(mode);
        Assert.True(Briefing.NoCar.IsVisible());
        Tap("OnPlay");
        Assert.Equal((Text(LocalizationKeys.BRIEFING_NOCAR), 10), (TakeMessage(), mode.GetActualEnergy()));

        // The agent changes while the briefing is open, and one step lets it update. Only this
        // second start takes energy, from 10 to 9.
        SelectAgent(CharacterSkinType.Rennik1);
        Run();
        Assert.False(Briefing.NoCar.IsVisible());
        Tap("OnPlay");
        WaitFor(() => GameState.IsRunning);
        Assert.Equal(9, mode.GetActualEnergy());

        static void SelectAgent(CharacterSkinType agent) =>
            Finish(GameState.Me.Settings.SetSelectedCharacter(GameState.Me.Inventory.GetCharaterSkin((uint)agent)!));
    }

    [Theory]
    [InlineData("OnPlay", 0)]
    [InlineData("OnAutoRun", 1)]
    public void A_start_that_meets_a_stopped_server_goes_on_when_it_is_back(string button, int ticketPrice)
    {
        var (mode, tickets) = (Campaign, AutoRuns);
        mode.SelectLevel(mode.LevelDatas[0]);
        OpenBriefing(mode);
        Driver.Server.Stop();

        Tap(button);
        // The server may start only after the failure has been shown; otherwise the request could
        // succeed at once. Closing the message then continues the start without another tap on the
        // button.
        WaitForMessage();
        Driver.Server.Start();
        TakeMessage();

        // An auto run ends with its reward.
        WaitFor(() => GameState.IsRunning || GameState.Message != null);
        Assert.Equal((9, tickets - ticketPrice), (mode.GetActualEnergy(), AutoRuns));
        AssertOnlyConnectionErrors();
    }

    [Theory]
    [InlineData(0, "Lagoon")]
    [InlineData(6, "Capital")]
    [InlineData(13, "Jungle")]
    public void The_globe_turns_to_the_environment_of_the_level(int levelIndex, string state)
    {
        var mode = Campaign;
        mode.SelectLevel(mode.LevelDatas[levelIndex]);

        OpenBriefing(mode);

        // The name of the animation state on the globe's parent object tells which environment it
        // has turned to.
        Assert.Equal(state, Gui.SceneObject.GetInChildren<GUIGlobe3D>()!.Parent.SceneObject.Get<Animator>()!.GetState()!.Name);
    }

    [Fact]
    public void A_long_objective_fits_in_every_language()
    {
        var mode = Campaign;
        mode.SelectLevel(mode.LevelDatas[21]);
        InEveryLanguage(_ =>
        {
            // The briefing is left and opened again for each language, then gets 1 s to settle
            // before its layout is measured.
            Finish(GameActions.LeaveHub());
            OpenBriefing(mode);
            Run(10, seconds: 0.1f);
            Assert.Empty(LayoutCheck.Find(View<GUIStartLevel>().SceneObject));
        });
    }

    [Fact]
    public void The_objective_follows_a_change_of_language()
    {
        OpenBriefing(Campaign);
        var english = Briefing.Episode_ObjectivesDescription.AsString();
        // The hub is left before the language changes, so the second text comes from a newly
        // opened briefing.
        Finish(GameActions.LeaveHub());

        Finish(GameActions.SetLanguage("de"));
        OpenBriefing(Campaign);

        Assert.NotEqual(english, Briefing.Episode_ObjectivesDescription.AsString());
    }
}
