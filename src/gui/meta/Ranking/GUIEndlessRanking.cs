using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIEndlessRanking : GUITabScreen
{
    /// <summary>The entry template of a player in <see cref="UserList"/>.</summary>
    public const int PlayerEntry = 0;

    /// <summary>
    /// The entry template that holds the list of <see cref="Rewards"/>, which has one entry template for each step of the podium.
    /// </summary>
    public const int RewardsEntry = 1;

    /// <summary>The entry template of the league. It binds to <see cref="Fields"/>, so it must be the first entry.</summary>
    public const int LeagueEntry = 2;

    public DataModel<EndlessRankingFields> Fields = new();
    public DataModel<EndlessRankingUserList> UserList = new();
    public DataModel<EndlessRankingRewards> Rewards = new();
    public GUIScrollListNew PlayerScrollList = null!;
}

public class EndlessRankingFields : DataRow
{
    public EventField OnBack = null!;
    public EventField OnInfo = null!;
    public DataField EnvironmentSprite = null!;
    public DataField EnvironmentName = null!;
    public DataField EventTimerValue = null!;
    public DataField LeagueIcon = null!;
    public DataField LeagueName = null!;
    public DataField ScoreRange = null!;

    /// <summary>Visible while the leaderboard has no rows.</summary>
    public DataField NoPlayers = null!;
}

public class EndlessRankingRewards : DataRow
{
    public DataField PlacementRequirement = null!;
    public DataField Icon = null!;
    public DataField Amount = null!;
}
