/*
 * Lists the days of the login calendar and counts down to the next reward. InitializeEx builds the
 * rows once from the balance data and the user's last rewarded day, then schedules the controller
 * so that Tick can renew the timer label until Destroy unschedules it.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.GUI;

public sealed record DailyLoginRewardsModel : IGUIModel;

/// <summary>The page with the calendar of login rewards. It only shows the rewards; the hub claims them.</summary>
public class DailyLoginRewardsController(DailyLoginRewardsModel model)
    : GUITabController<DailyLoginRewardsModel, GUIDailyLoginRewards>(model),
        IUpdatable
{
    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly UserService _userService = ServiceLocator.Get<UserService>();
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();
    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    private readonly Countdown _countdown = new(endedTextId: LocalizationKeys.TASKS_GIFTREADY);

    public void Tick(float dt)
    {
        // One day after the last claim, measured against server time: claimed at 10:00, six hours
        // remain at 04:00 the next day.
        var next = _userService.Me.DailyLoginRewardLastClaimed.AddDays(1);
        _countdown.Show(_gui.TimerInfo.DataRow.TimeLabel, next - _timeService.GetServerTime());
    }

    public override Task Destroy()
    {
        _scheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        var balance = ServiceLocator.Get<BalanceService>();
        var lastDay = _userService.Me.DailyLoginRewardLastDay;
        // Days without a reward reference are left out. The scroll index below counts in this
        // filtered list, as the rows do.
        var days = balance.DailyLoginReward.Rows.Values.Where(day => day.Ref != 0).ToList();
        _gui.RewardsDataList.Clear();
        foreach (var day in days)
        {
            var row = _gui.RewardsDataList.Append();
            row.Slot.Set(new ItemDisplayModel(balance.GetBalanceData(day.Ref), day.IntValue));
            row.Day.Set(_localizationService.GetLocalizationName(day.ID));
            // With lastDay 3, days 1 to 3 are marked as claimed and day 4 gets the frame.
            row.NextRewardFrame.SetVisible(day.Day == lastDay + 1);
            row.Claimed.SetVisible(day.Day <= lastDay);
        }
        _gui.Container.UpdateMask();
        // FindIndex gives -1 if no listed day is the last rewarded one; the list is then not
        // scrolled.
        if (days.FindIndex(day => day.Day == lastDay) is >= 0 and var index)
            _gui.ScrollList.ScrollToRecordY(index);
        _scheduler.Schedule(this);
        Tick(0);
    }
}
