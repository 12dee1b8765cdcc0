using Talvo.AdvertisementCallback;
using Talvo.Objectives;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Grants the bonus for a video watched after a run or a free deal. The client is trusted to have shown the video.</summary>
internal static class VideoRewards
{
    private const int MaxStoredBonuses = 20;

    [Endpoint("advertisement/advertisement_reward")]
    public static JObject Claim(PlayerRequest request)
    {
        var type = request.EnumValue<AdvertisementRewardType>(ADVERTISEMENT_REWARD_TYPE);
        if (type != AdvertisementRewardType.VideoRevive)
            GiveBonus(type, request);
        request.Ledger.Objectives.Add(ObjectiveKeys.WatchVideo);
        return new() { [VERIFIED] = true };
    }

    /// <summary>Returns the transaction log id with which the client can claim the run's bonus.</summary>
    public static long OfferForRun(AdvertisementRewardType type, PlayerRequest request)
    {
        var reward = request.Balance.General[General.EndGameVideoReward];
        return Offer(type, reward.Reference, (int)reward.Value, request);
    }

    /// <summary>Returns the transaction log id with which the client can claim the bonus.</summary>
    public static long Offer(AdvertisementRewardType type, uint item, int amount, PlayerRequest request)
    {
        var player = request.Player;
        player.VideoBonuses = [.. player.VideoBonuses.TakeLast(MaxStoredBonuses - 1), new(++player.LastRun, type, item, amount)];
        return player.LastRun;
    }

    private static void GiveBonus(AdvertisementRewardType type, PlayerRequest request)
    {
        var id = request.Number<long>(TRANSACTION_LOG_ID);
        var bonus =
            request.Player.VideoBonuses.Find(bonus => bonus.TransactionLogId == id)
            ?? throw new TalvoException("The transaction has no video bonus.", TalvoServerErrorCode.AdNetworkRewardMissing);
        if (bonus.Type != type)
            throw new TalvoException("The video bonus is of another type.", TalvoServerErrorCode.AdNetworkRewardMismatch);
        if (bonus.IsClaimed)
            throw new TalvoException("The video bonus was already claimed.", TalvoServerErrorCode.RewardAlreadyClaimed);
        bonus.IsClaimed = true;
        request.Ledger.Give(InventoryChangeType.BonusReward, bonus.Item, bonus.Amount);
    }
}
