namespace Talvo.Server.Players;

/// <summary>A player's placing and reward in a finished event.</summary>
internal sealed record EndlessResult(
    int League,
    int Position,
    PromotionType Promotion,
    int RewardIndex,
    uint Reward,
    int Amount,
    bool IsClaimed = false
);
