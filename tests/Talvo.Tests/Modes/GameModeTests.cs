/*
 * Tests the rules that the game modes share or override: when they open, what unlocks them, which
 * agent runs, what a run costs and which levels they hold. The constructor loads one balance for
 * all tests, initialises the user and the inventory, and builds a spy mission, a campaign and an
 * endless event from it. The mission and the campaign share the same level, so differences between
 * them come from the mode or its episode. Tests query these objects directly, or change the
 * inventory and the server's replies first.
 */
using Korvat.Core;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Tests.App;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Modes;

/// <summary>The clock is at midnight, when an episode and an event start. The player is at level 1.</summary>
public class GameModeTests : AppTest
{
    private readonly GmSpyMission _spyMission;
    private readonly GmCampaign _campaign;
    private readonly GmEndlessEvent _event;

    public GameModeTests()
        : base(
            """
            {"Environment": {"kind": 22, "prototypes": [{"id": 22.1.1.1}]},
             "GameMode": {"kind": 47, "prototypes": [{"id": 47.1.1.4, "maxpaidrevive": 2}, {"id": 47.1.1.3}, {"id": 47.1.1.1}, {"id": 47.1.1.2}]},
             "ReviveItem": {"kind": 25, "prototypes": [{"id": 25.1.1.1}, {"id": 25.1.1.2}, {"id": 25.1.1.3}, {"id": 25.1.1.4}]},
             "Currency": {"kind": 12, "prototypes": [{"id": 12.8.1.1}, {"id": 12.9.1.1}]},
             "Episode": {"kind": 41, "prototypes": [
                {"id": 41.2.1.1, "levels": [14.1.1.1], "refenergy": 12.8.1.1, "maxenergy": 5, "startdate": "01/01/1970 00:00:00", "enddate": "01/02/1970 00:00:00"},
                {"id": 41.3.1.1, "levels": [14.1.1.1, 14.1.1.2, 14.1.1.3], "refenergy": 12.8.1.1, "maxenergy": 5}]},
             "Level": {"kind": 14, "prototypes": [
                {"id": 14.1.1.1, "refenv": 22.1.1.1, "energy": 3, "energyhard": 4, "order": 1},
                {"id": 14.1.1.2, "refenv": 22.1.1.1, "refcharacterrestriction": 3.1.1.2, "order": 2}]},
             "LiveOpsEndless": {"kind": 43, "prototypes": [
                {"id": 43.1.1.1, "refenv": 22.1.1.1, "startdate": "01/01/1970 00:00:00", "enddate": "01/02/1970 00:00:00", "moods": [2], "startdifficulty": 3,
                 "refobjective1type": 18.1.1.1, "refability": 11.1.1.2, "abilityvalue": 5}]},
             "General": {"kind": 27, "prototypes": [
                {"id": 27.1.1.2, "ref": 3.1.1.1}, {"id": 27.2.1.24, "value": 0.0003}, {"id": 27.2.1.25, "value": 0.0005}, {"id": 27.2.1.26, "value": 1},
                {"id": 27.2.1.28, "value": 1.9}, {"id": 27.2.1.31, "value": 2}]}}
            """
        )
    {
        ServiceLocator.Bind<EndlessLeaderboardService>(BindType.Lazy);
        Service<UserService>().Init(1);
        Service<UserService>().InitInventory();
        var level = Balance.Levels.SortedData[0];
        _spyMission = new(Episode("41.2.1.1"), level, LevelDifficulty.Normal);
        _campaign = new(Episode("41.3.1.1"), level, LevelDifficulty.Normal);
        _event = new(Balance.LiveOpsEndless.SortedData[0]);
    }

    /// <summary>
    /// At the exact start the mission is still closed, while the event is already open. After Run
    /// the mission is open with almost its full day left. Modes without an end report
    /// TimeSpan.MaxValue or an empty description.
    /// </summary>
    [Fact]
    public void A_mission_opens_after_its_first_moment_and_an_event_with_it()
    {
        Assert.Equal((false, true, true), (_spyMission.IsEnabledToPlay(), _event.IsEnabledToPlay(), _campaign.IsEnabledToPlay()));
        Run();
        Assert.True(_spyMission.IsEnabledToPlay());
        Assert.InRange(_spyMission.GetRemainingTime().TotalHours, 23.9, 24);
        Assert.Equal(
            (TimeSpan.MaxValue, ""),
            (new GmTest(Balance.Levels.SortedData[0]).GetRemainingTime(), _campaign.GetRemainingTimeDescription())
        );
    }

    [Fact]
    public void A_mode_opens_with_the_players_level_and_with_the_agent_that_it_needs()
    {
        Assert.Equal((1, 2), (_event.GetUnlockLevel(), _spyMission.GetUnlockLevel()));
        Assert.Equal((true, false, false), (_event.IsUnlocked(), _spyMission.IsUnlocked(), _campaign.IsUnlocked()));
        Service<UserService>().Me.Inventory.GetItem(Id("3.1.1.2"))!.Set(1);
        Assert.True(_campaign.IsUnlocked());
    }

    [Fact]
    public void Only_the_levels_that_require_an_agent_replace_the_selected_one()
    {
        var me = Service<UserService>().Me;
        me.Settings.SelectedCharacter = me.Inventory.GetCharaterSkin(Id("3.1.1.1"))!;
        // The query is lazy and runs inside the assertion, after the agent has been selected. The
        // first level has no restriction and takes the selected agent; the second forces its own.
        var agents = Balance.Levels.SortedData.Select(level =>
            new GmCampaign(Episode("41.3.1.1"), level, LevelDifficulty.Normal).Runner.ID
        );
        Assert.Equal([Id("3.1.1.1"), Id("3.1.1.2")], agents);
    }

    /// <summary>
    /// Availability is separate from unlocking: the spy mission is available here although a player
    /// at level 1 has not unlocked it. The story is asked without a level.
    /// </summary>
    [Fact]
    public void The_balance_can_switch_a_mode_off() =>
        Assert.Equal(
            (false, true, true),
            (new GmStory(Episode("41.3.1.1"), null, LevelDifficulty.Normal).IsAvailable(), _event.IsAvailable(), _spyMission.IsAvailable())
        );

    [Fact]
    public void A_run_is_paid_before_it_begins()
    {
        var energy = Service<UserService>().Me.Inventory.SetItem(new(12, 8, 1, 1, 3))!;
        Service<EnergySystemService>().SetServerResetTime(DateTime.UnixEpoch);
        Assert.Equal(UseEnergyResult.Success, Finish(_campaign.UseEnergy()));
        Assert.Contains($"\"ref\":{Id("41.3.1.1")}", Assert.Single(Server.TakeRequests()));

        // Hard costs 4 and at most 3 units are left, so the run is refused locally, before a
        // request is sent.
        _campaign.LevelDifficulty = LevelDifficulty.Hard;
        Assert.Equal(UseEnergyResult.NotEnoughEnergy, Finish(_campaign.UseEnergy()));
        Assert.Empty(Server.TakeRequests());

        // With 4 units the local check passes, so the result now depends on the server, and its
        // rejection becomes Error. The event still succeeds, although that endpoint keeps
        // rejecting.
        energy.Set(4);
        Server.Rejected.Add($"{ServerEndpointGroups.ENERGYSYSTEM}/{ServerEndpoints.ENERGY_USE_EPISODE}");
        Assert.Equal(UseEnergyResult.Error, Finish(_campaign.UseEnergy()));
        Assert.Equal(UseEnergyResult.Success, Finish(_event.UseEnergy()));
    }

    /// <summary>
    /// The event has no row in the level table; its level is put together from the event's
    /// environment, its mood 2 and its objective. The objective is the same instance, not a copy.
    /// </summary>
    [Fact]
    public void An_event_makes_a_level_of_its_own()
    {
        var level = _event.LevelData!;
        Assert.Equal((Id("22.1.1.1"), 2, SetType.Common), (level.EnvironmentReference, level.MoodIndex, level.SetType));
        Assert.Same(_event.LiveOpsEndlessData.Objective, level.Objectives[0, 0]);
        Assert.Equal((3, 5), (_event.StartDifficulty, _event.Ability!.Value));
        Assert.Throws<ArgumentNullException>("liveOpsEndlessData", () => new GmEndlessEvent(null!));
    }

    [Fact]
    public void A_campaign_knows_its_levels_also_where_the_balance_lacks_one()
    {
        Assert.Equal((2, 3), (_campaign.LevelDatas.Count, _campaign.GetLevelCount()));
        Assert.Equal((1, 0), (_campaign.GetLevelIndex(Id("14.1.1.2")), _campaign.GetLevelIndex(7)));
        Assert.Equal((false, true), (_campaign.IsLastLevel(_campaign.LevelDatas[0]), _campaign.IsLastLevel(_campaign.LevelDatas[1])));
        // One GameMode row sets maxpaidrevive, to 2, and the campaign reports it; the event
        // reports 3.
        Assert.Equal((2, 3), (_campaign.PaidReviveMaxLvl, _event.PaidReviveMaxLvl));
    }

    private EpisodeData Episode(string id) => Balance.Episodes.Get(Id(id));
}
