using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record DailyLoginRewardPopupModel(int RewardedDay) : IGUIModel;

/// <summary>The popup that presents the login reward that the server has granted.</summary>
public class DailyLoginRewardPopupController(DailyLoginRewardPopupModel model) : ClosedScreenController<DailyLoginRewardPopupModel>(model)
{
    /// <summary>Completes when the popup has been closed.</summary>
    public static Task ShowDailyLoginPopup(int lastRewardDay) =>
        ShowAndWaitScreen<DailyLoginRewardPopupController>(new DailyLoginRewardPopupModel(lastRewardDay), alignZpos: true);
}
