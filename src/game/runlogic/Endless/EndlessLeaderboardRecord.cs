using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>One player's entry in the leaderboard of an endless event.</summary>
public class EndlessLeaderboardRecord
{
    public EndlessLeaderboardRecord(JObject data)
    {
        UserId = data[ServerFields.USER_ID];
        Name = data[ServerFields.NAME].AsString();
        CharacterId = data[ServerFields.CHARACTER_ID];
        PlayerNametag = data[ServerFields.PLAYER_NAMETAG];
        PlayerIcon = data[ServerFields.PLAYER_ICON];
        Score = data[ServerFields.SCORE];
    }

    public EndlessLeaderboardRecord(long userId, float score, int rank, uint characterId, uint playerNametag, uint playerIcon)
    {
        UserId = userId;
        Score = score;
        Rank = rank;
        CharacterId = characterId;
        PlayerNametag = playerNametag;
        PlayerIcon = playerIcon;
    }

    public long UserId { get; }
    public string Name { get; } = "";

    /// <summary>The agent used in the best run.</summary>
    public uint CharacterId { get; private set; }
    public uint PlayerNametag { get; }
    public uint PlayerIcon { get; }
    public float Score { get; private set; }

    /// <summary>Set by the leaderboard.</summary>
    public int Rank { get; set; }
    public float SortValue => Score;

    /// <param name="characterId">Ignored if it is 0 or the score is lower than the current one.</param>
    public void SetScore(float score, uint characterId)
    {
        if (characterId != 0 && score >= Score)
            CharacterId = characterId;
        Score = score;
    }
}
