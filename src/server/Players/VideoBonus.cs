using Talvo.AdvertisementCallback;

namespace Talvo.Server.Players;

/// <summary>The reward that a run or a free deal offers for watching a video.</summary>
internal sealed record VideoBonus(long TransactionLogId, AdvertisementRewardType Type, uint Item, int Amount)
{
    public bool IsClaimed { get; set; }
}
