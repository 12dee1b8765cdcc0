using Korvat.Core;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GameMode;

/// <summary>The player's group in a league of an endless event, sorted by descending score.</summary>
public class EndlessLeaderboard
{
    private readonly MyUserData _myUser;
    private readonly List<EndlessLeaderboardRecord> _records;

    public EndlessLeaderboard(
        EndlessLeagueData league,
        List<EndlessLeaderboardRecord> records,
        MyUserData myUser,
        LiveOpsEndlessData liveOpsEndlessData
    )
    {
        League = league;
        _records = records;
        _myUser = myUser;
        LiveopsEndlessData = liveOpsEndlessData;
        UpdateRanks();
    }

    /// <summary>The number of players in a group, including those without a score.</summary>
    public static int GroupSize =>
        ServiceLocator
            .Get<GlobalOptionsService>()
            .GetIntValue(GlobalOptionKeys.ENDLESS_GROUP_SIZE, GlobalOptionDefaultValues.DEFAULT_GROUP_SIZE);

    public EndlessLeagueData League { get; }
    public LiveOpsEndlessData LiveopsEndlessData { get; }

    /// <summary>The records of players who have a score.</summary>
    public List<EndlessLeaderboardRecord> Records => _records.FindAll(record => record.Score > 0);

    public EndlessLeaderboardRecord? GetRecord(long userId) => _records.Find(record => record.UserId == userId);

    public void SetScore(long userId, float score, uint characterId)
    {
        GetRecord(userId)?.SetScore(score, characterId);
        UpdateRanks();
    }

    /// <summary>
    /// The local player is ranked last until they have a score. A rival with the same score comes after them, as in the final result.
    /// </summary>
    public void UpdateRanks()
    {
        _records.Sort((left, right) => (right.SortValue, IsOwn(right)).CompareTo((left.SortValue, IsOwn(left))));
        for (var i = 0; i < _records.Count; i++)
            _records[i].Rank = IsOwn(_records[i]) && _records[i].Score == 0 ? GroupSize : i + 1;
    }

    private bool IsOwn(EndlessLeaderboardRecord record) => record.UserId == _myUser.ID;
}
