using Korvat.Core;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GameMode;

/// <summary>The player's group in a league of an endless event, sorted by descending score.</summary>
public class EndlessLeaderboard
{
    private readonly GlobalOptionsService _globalOptionsService = ServiceLocator.Get<GlobalOptionsService>();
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

    /// <summary>The local player is ranked last until they have a score.</summary>
    public void UpdateRanks()
    {
        _records.Sort((left, right) => right.SortValue.CompareTo(left.SortValue));
        for (var i = 0; i < _records.Count; i++)
            _records[i].Rank =
                _records[i].UserId == _myUser.ID && _records[i].Score == 0
                    ? _globalOptionsService.GetIntValue(GlobalOptionKeys.ENDLESS_GROUP_SIZE, GlobalOptionDefaultValues.DEFAULT_GROUP_SIZE)
                    : i + 1;
    }
}
