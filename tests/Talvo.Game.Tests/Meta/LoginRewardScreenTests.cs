/*
 * Tests the daily login reward, which is a popup for each new day and a calendar with a countdown
 * to the next one. The tests move the clock relative to midnight UTC, and TakeReward waits for the
 * popup, checks it and closes it.
 */
using Talvo.GUI;

namespace Talvo.Game.Tests.Meta;

public sealed class LoginRewardScreenTests() : MetaScreenTest(PreparedPlayer.Regular)
{
    /// <summary>
    /// Computed from the clock at each use, so after a skip it means the midnight that follows the
    /// new time.
    /// </summary>
    private static DateTime Tomorrow => Clock.UtcNow.Date.AddDays(1);
    private static DailyLoginRewardPopupFields Popup => View<GUIDailyLoginRewardPopup>().Fields.DataRow;

    [Fact]
    public void Each_day_has_one_popup_and_the_calendar_marks_the_days_so_far()
    {
        TakeReward("Day 1", CurrencyType.SoftCurrency, 200);
        Restart();
        Assert.False(IsOpen<GUIDailyLoginRewardPopup>());

        Tap("sprTasksButton");
        Tap("OnDailyLoginRewards");
        // The calendar stays open across midnight, so its timer has to change to Ready! by itself.
        // The popup for the second day comes once the calendar is closed.
        SkipPast(Tomorrow);
        Assert.Equal("Ready!", View<GUIDailyLoginRewards>().TimerInfo.DataRow.TimeLabel.AsString());
        Tap("OnClose");
        TakeReward("Day 2", CurrencyType.Material11Currency, 10);

        // SkipPast also runs for a second, which leaves slightly less than 90 minutes and
        // therefore 1h 29m.
        SkipPast(Tomorrow.AddMinutes(-90));
        Tap("sprTasksButton");
        Tap("OnDailyLoginRewards");
        var calendar = View<GUIDailyLoginRewards>();
        var days = calendar.RewardsDataList;
        Assert.Equal((28, "1h 29m"), (days.Count, calendar.TimerInfo.DataRow.TimeLabel.AsString()));
        Assert.Equal(["Day 1", "Day 2"], days.Where(day => day.Claimed.IsVisible()).Select(day => day.Day.AsString()));
        Assert.Equal(["Day 3"], days.Where(day => day.NextRewardFrame.IsVisible()).Select(day => day.Day.AsString()));
    }

    [Fact]
    public void A_reward_that_meets_a_stopped_server_comes_when_it_is_back()
    {
        TakeReward("Day 1", CurrencyType.SoftCurrency, 200);
        var before = AmountOf((uint)CurrencyType.Material11Currency);
        SkipPast(Tomorrow);
        Tap("sprTasksButton");
        // Closing the tasks leads to the hub, where the reward is due, so the server has to be
        // down before that tap.
        Driver.Server.Stop();
        Tap("OnClose");
        Reconnect();

        TakeReward("Day 2", CurrencyType.Material11Currency, 10);
        Assert.Equal(before + 10, AmountOf((uint)CurrencyType.Material11Currency));
    }

    private void TakeReward(string title, CurrencyType item, int amount)
    {
        WaitFor(IsOpen<GUIDailyLoginRewardPopup>);
        var card = (ItemDisplayModel)Popup.ItemIcon.Get()![0]!;
        Assert.Equal((title, (uint)item, amount), (Popup.Title.AsString(), card.BalanceData!.ID, card.Amount));
        Tap("OnClose");
        Assert.False(IsOpen<GUIDailyLoginRewardPopup>());
    }
}
