using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>The player's final result and reward in an event.</summary>
public class EndlessLeaderboardReward(JValue data)
{
    public uint EventId { get; } = data[ServerFields.ENDLESS_ID];

    /// <summary>From 1 to 5.</summary>
    public int LeagueId { get; } = data[ServerFields.LEAGUE_ID];
    public uint RewardId { get; } = data[ServerFields.REWARD_ID];

    /// <summary>Index into the league's rewards.</summary>
    public int RewardIndex { get; } = data[ServerFields.REWARD_INDEX];
    public int Amount { get; } = data[ServerFields.REWARD_AMOUNT];
    public PromotionType PromotionType { get; } = (PromotionType)(int)data[ServerFields.PROMOTION];

    /// <summary>Greater than 0 if there is a result to show.</summary>
    public int Positon { get; } = data[ServerFields.POSITION];
    public int GroupId { get; } = data[ServerFields.GROUP_ID];
}
