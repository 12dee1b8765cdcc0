/*
 * Tests which game mode object the service hands out for the player's progress and the server
 * time. Campaigns are built from the stars in the user data, while events and spy missions are
 * reused as long as they are open. The constructor binds both services before it resolves
 * GameModeService, and sets the clock just after the first event and the mission begin. Tests then
 * move the clock past an end date and ask again.
 */
using Korvat.Core;
using Talvo.GameMode;
using Talvo.Tests.App;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Modes;

/// <summary>The fixture has one spy mission and two events, each lasting a day.</summary>
public sealed class GameModeServiceTests : LoggedInTest
{
    private readonly GameModeService _modes;

    public GameModeServiceTests()
        : base(
            """
            {"Environment": {"kind": 22, "prototypes": [{"id": 22.1.1.1}]},
             "GameMode": {"kind": 47}, "EndlessLeague": {"kind": 44},
             "Episode": {"kind": 41, "prototypes": [
                {"id": 41.2.1.1, "levels": [14.1.1.1], "startdate": "03/04/2025 00:00:00", "enddate": "03/05/2025 00:00:00"},
                {"id": 41.3.1.1, "levels": [14.1.1.1, 14.1.1.2]}]},
             "Level": {"kind": 14, "prototypes": [{"id": 14.1.1.1, "refenv": 22.1.1.1}, {"id": 14.1.1.2, "refenv": 22.1.1.1}]},
             "LiveOpsEndless": {"kind": 40, "prototypes": [
                {"id": 40.1.1.1, "refenv": 22.1.1.1, "startdate": "03/04/2025 00:00:00", "enddate": "03/05/2025 00:00:00", "moods": [0]},
                {"id": 40.1.1.2, "refenv": 22.1.1.1, "startdate": "03/05/2025 00:00:00", "enddate": "03/06/2025 00:00:00", "moods": [0]}]}}
            """
        )
    {
        ServiceLocator.Bind<EndlessLeaderboardService>(BindType.Lazy);
        ServiceLocator.Bind<GameModeService>(BindType.Lazy);
        _modes = Service<GameModeService>();
        SetServerTime("2025-03-04 00:00:01");
    }

    [Fact]
    public void A_campaign_begins_at_the_first_level_without_a_star()
    {
        Finish(Me.Refresh(Read("""{"p": [{"episodeID": 41.3.1.1, "levelID": 14.1.1.1, "normalStar": 1}]}""")));
        var campaign = _modes.CreateCampaign(Id("41.3.1.1"));

        Assert.Equal(Id("14.1.1.2"), campaign.LevelData!.ID);
        Assert.NotSame(campaign, _modes.CreateCampaign(Id("41.3.1.1")));
        Assert.Equal(Id("14.1.1.1"), _modes.GetFirstCampaign().LevelData!.ID);
        Assert.Same(_modes.GetFirstCampaign(), _modes.CreateCampaign(Id("41.2.1.1"), Id("14.1.1.2")));
    }

    /// <summary>
    /// The cached event has to be dropped once its day is over. The clock passes from the first
    /// event to the second, and then beyond both, where the result is null.
    /// </summary>
    [Fact]
    public void An_event_is_followed_by_the_next_one()
    {
        var first = _modes.GetActualEndlessEvent();
        Assert.Same(first, _modes.GetActualEndlessEvent());

        SetServerTime("2025-03-05 00:00:01");
        Assert.Equal(Id("40.1.1.2"), _modes.GetActualEndlessEvent()!.LiveOpsEndlessData.ID);
        SetServerTime("2025-03-06 00:00:01");
        Assert.Null(_modes.GetActualEndlessEvent());
    }

    /// <summary>
    /// A cached mission must not outlive its end date, so the same id gives null a day later.
    /// </summary>
    [Fact]
    public void A_spy_mission_is_cached_while_it_is_open()
    {
        var mission = _modes.GetActualSpyMission(Id("41.2.1.1"));
        Assert.NotNull(mission);
        Assert.Same(mission, _modes.GetActualSpyMission(Id("41.2.1.1")));

        SetServerTime("2025-03-05 00:00:01");
        Assert.Null(_modes.GetActualSpyMission(Id("41.2.1.1")));
    }
}
