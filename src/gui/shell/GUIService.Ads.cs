using Korvat.Logging;
using Talvo.Ads;
using Talvo.AdvertisementCallback;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>Handles the screens' requests for bonus videos and interstitials.</content>
public partial class GUIService
{
    public Task OnGetBonusRewardClicked(BonusRewardGameResult result) =>
        ShowBonusVideo(
            AdPlacements.REWARD_BONUS,
            placement =>
                _adService.GetAdvertisementReward(
                    placement,
                    result.Endpoint.AdvertisementRewardTypeFromEndpointName(),
                    result.TransactionLogId
                ),
            (_, bonus) => result.Present(bonus)
        );

    /// <summary>The popup stays open unless the video is watched to its end.</summary>
    public Task OnRewardAnimVideoClicked(RewardAnimController popup) =>
        ShowBonusVideo(
            AdPlacements.DOUBLE_FREE_DEAL,
            async placement =>
            {
                await popup.OnClose(null);
                await popup.CloseAsync();
                return await _adService.GetAdvertisementReward(
                    placement,
                    AdvertisementRewardType.BuyFreeDailyDeal,
                    popup.Model.LastTransactionLogId
                );
            },
            (id, bonus) => ShowRewardAsync(id, bonus, forceShowPopup: false)
        );

    public async Task OnShowInterstitialAd(string placement)
    {
        var me = _userService.Me;
        Log.Debug("show ad. playcount: {0}", me.PlayCount);
        if (me.IsPremium || me.PlayCount <= _balanceService.General[General.MinPlayCountForVideo].IntValue)
            return;

        Log.Debug("show ad...");
        await new TalvoAdProvider().ShowAd(AdType.Interstitial, placement);
    }

    /// <summary>Completes when the reward has been presented.</summary>
    /// <param name="claimReward">Called with the placement after a completed video.</param>
    /// <param name="present">Called with the item that the reward belongs to, and the received amounts by item id.</param>
    private async Task ShowBonusVideo(
        string placement,
        Func<string, Task<InventoryResponse>> claimReward,
        Func<uint, IReadOnlyDictionary<uint, int>, Task> present
    )
    {
        if (
            await new TalvoAdProvider().ShowAd(AdType.Rewarded, placement) == AdState.Success
            && (await claimReward(placement)).InventoryChanges is { } changes
            && changes.SeparatedChangedItems.TryGetValue(InventoryChangeType.BonusReward, out var bonus)
        )
            await present(changes.Id, bonus);
    }
}
