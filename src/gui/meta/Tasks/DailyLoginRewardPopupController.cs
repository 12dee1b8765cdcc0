/*
 * Shows one day's login reward in a popup. ShowDailyLoginPopup turns the day number into a balance
 * id, loads that row and wraps it in a model; the controller then fills the title and the icon
 * from the model. Closing the popup also clears the login reward info held by GUIService.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.GUI;

public class DailyLoginRewardPopupModel(DailyLoginRewardData rewardData) : IGUIModel
{
    public uint RewardReference { get; } = rewardData.Reference;
    public int RewardedDay { get; } = rewardData.Day;
    public int RewardAmount { get; } = rewardData.IntValue;
}

/// <summary>The popup that presents the login reward that the server has granted.</summary>
public class DailyLoginRewardPopupController(DailyLoginRewardPopupModel model)
    : GUIBaseScreenController<DailyLoginRewardPopupModel, GUIDailyLoginRewardPopup>(model)
{
    /// <summary>Completes when the popup has been closed. Fails if the calendar has no such day.</summary>
    public static async Task ShowDailyLoginPopup(int lastRewardDay)
    {
        // Only the day varies; the kind, subkind and type are the same for every login reward
        // looked up here.
        var id = BalanceUtils.GetID((int)GameDataKind.DailyLoginReward, subKind: 2, type: 1, lastRewardDay);
        var day = ServiceLocator.Get<BalanceService>().DailyLoginReward.Get(id);
        await ShowAndWaitScreen<DailyLoginRewardPopupController>(new DailyLoginRewardPopupModel(day), alignZpos: true);
    }

    public override Task CloseAsync()
    {
        // Cleared before the base class closes the screen, so code that runs after the close finds
        // no leftover info.
        ServiceLocator.Get<GUIService>().LoginRewardInfo = default;
        return base.CloseAsync();
    }

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.Title.Set(_localizationService.Format(LocalizationKeys.DAY_NUMBER, Model.RewardedDay));
        fields.ItemIcon.Set(new ItemDisplayModel(_balanceService.GetBalanceData(Model.RewardReference), Model.RewardAmount));
        fields.OnClose.SetOnClickTask(_ => Respond(true));
    }
}
