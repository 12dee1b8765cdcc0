namespace Talvo.Server.Players;

/// <summary>What a player has reached in an event that is over.</summary>
internal sealed record EndlessResult(int League, int Position, PromotionType Promotion, int RewardIndex, uint Reward, int Amount);
