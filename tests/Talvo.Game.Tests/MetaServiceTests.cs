/*
 * Runs the whole game to check services that work beside the levels: achievements, inbox, news,
 * gift codes and reminders. Each test triggers a service through play, a direct call or a change
 * of window focus, then reads the result from the service or the inventory. Answers can arrive
 * later, so the tests wait for a condition before they compare.
 */
using System.Globalization;
using Korvat.Localization;
using Talvo.GameMode;
using Talvo.Messaging;
using Talvo.Notifications;
using Talvo.Objectives;

namespace Talvo.Game.Tests;

/// <summary>Tasks, inbox, news, codes and notifications in the whole game.</summary>
public sealed class MetaServiceTests : GameTest
{
    private static LocalizationService Localization => ServiceLocator.Get<LocalizationService>();

    [Fact]
    public void A_played_level_advances_achievements_of_the_run_and_of_the_server()
    {
        Driver.AutoPlay.IsEnabled = true;
        PlayCampaign();

        // The fraction is cut off for the comparison, so a run of 812.6 m has to give a progress
        // of 812.
        var distance = WaitForResult().Stats[new Objective(ObjectiveKeys.Distance)]!.GetFullValue();

        Assert.Equal((int)distance, ProgressOf(ObjectiveKeys.Distance));
        Assert.Equal(1, ProgressOf(ObjectiveKeys.PlayEpisode));

        static float ProgressOf(ObjectiveKeys key) =>
            ServiceLocator
                .Get<AchievementService>()
                .GetAchievements()
                .First(entry => entry.AchievementData.Objective == (uint)key)
                .Progress;
    }

    [Fact]
    public void A_new_player_gets_the_letter_the_news_in_each_language_and_the_gift_of_the_code()
    {
        WaitUntilIdle();
        var (inbox, news) = (ServiceLocator.Get<MessageService>(), ServiceLocator.Get<NewsService>());
        WaitFor(inbox.HasUnreadedMessage);
        Assert.Equal(3, news.GetUnreadArticles().Count);
        var english = news.GetUnreadArticles()[0].Html;
        Finish(Localization.ChangeToNextLocalization());
        // The articles of the new language arrive some time after the change, so the test waits
        // until the first text differs.
        WaitFor(() => news.GetUnreadArticles()[0].Html != english);
        // Read just before the code is used, so that a higher amount afterwards comes from the
        // gift.
        var diamonds = GameState.Me.Inventory.GetHardCurrency();

        Finish(ServiceLocator.Get<DeepLinkService>().GetDeepLinkTarget("pigeon"));

        Assert.EndsWith(Localization.Localize(LocalizationKeys.DEEPLINKINVITEREWARD), WaitForMessage().TrimEnd());
        Assert.True(GameState.Me.Inventory.GetHardCurrency() > diamonds);
    }

    [Fact]
    public void Leaving_the_window_schedules_reminders_unless_they_are_off_and_returning_cancels_them()
    {
        WaitUntilIdle();
        Finish(ServiceLocator.Get<EndlessLeaderboardService>().Join());
        var notifications = ServiceLocator.Get<TalvoLocalNotificationService>();
        // The test starts on a Tuesday at 00:00 UTC, which is 10:00 in this zone. The event ends on Monday at 10:00.
        notifications.TimeZone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(10), null, null);
        notifications.StartSenders();
        // The sender's own list is kept here and read again after each change of focus, so it must
        // remain the same object.
        var scheduled = ((NotificationSenderAndroid)notifications.Sender!).Scheduled;

        SetFocus(false);
        // The event's end on Monday at 10:00 gives a warning 90 minutes earlier, at 08:30, and the
        // news of the next event two hours later, at 12:00.
        Assert.Equal(
            [
                Reminder("FreeDealsExpiring", "Tue 15:40"),
                Reminder("NewFreeDeals", "Tue 16:30"),
                Reminder("LeaderBoardPositionChallanged", "Wed 10:30"),
                Reminder("LeaderBoardPositionChallanged", "Thu 10:30"),
                Reminder("LeaderBoardPositionChallanged", "Fri 10:30"),
                Reminder("EventEndSoon", "Mon 08:30"),
                Reminder("NewEvent", "Mon 12:00"),
            ],
            scheduled.Select(entry => (entry.Notification.Body, entry.FireTime.ToString("ddd HH:mm", CultureInfo.InvariantCulture)))
        );

        SetFocus(true);
        Assert.Empty(scheduled);
        // The window has focus again at this point, so the next call is a real second departure,
        // this time with reminders off.
        notifications.CanSendLocalNotifications = false;
        SetFocus(false);
        Assert.Empty(scheduled);

        static (string, string) Reminder(string name, string time) => (Localization.Localize($"LocalNotification_{name}"), time);
    }

    /// <summary>
    /// The game needs a step to notice the new focus; without it the list would be compared too
    /// early.
    /// </summary>
    private void SetFocus(bool hasFocus)
    {
        Driver.Input.HasFocus = hasFocus;
        Run();
    }
}
