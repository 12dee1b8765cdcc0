/*
 * Plays the daily task and achievement pages through taps and compares labels, badges and rows
 * with what the services and the inventory hold. The constructor submits a run, so a test starts
 * with something to claim. A claim goes to the server, then the points count up in the label, and
 * a reward on the track is paid once the count has passed it. Several tests step into this
 * sequence by stopping the server, raising an update event, leaving the page or tapping again, and
 * check that nothing is lost or paid twice.
 */
using System.Text.RegularExpressions;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.Game.Tests.Meta;

/// <summary>The first day's tasks include a run of 1,200 m for 30 points, which passes the reward at 20 points.</summary>
public sealed class TaskScreenTests : MetaScreenTest
{
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;

    /// <summary>
    /// xUnit creates a new instance for each test case, so this run is submitted before each one.
    /// Its 1,500 m exceed the 1,200 m of the task.
    /// </summary>
    public TaskScreenTests() => SubmitRun(score: 1, distance: 1500);

    private static DailyTaskService Tasks => ServiceLocator.Get<DailyTaskService>();
    private static AchievementService Achievements => ServiceLocator.Get<AchievementService>();
    /// <summary>
    /// The view is looked up at each use, so the tasks page must be open before this or the
    /// properties built on it are read.
    /// </summary>
    private static GUIDailyTasks Page => View<GUIDailyTasks>();
    private static string Points => Page.Fields.DataRow.OverallProgressText.AsString();
    private static TasksFields Badges => View<GUITasks>().Fields.DataRow;
    private static uint FirstReward => Tasks.Rewards[0].DailyTaskRewardData.Reward1Types[0];
    private static int FirstRewardAmount => Tasks.Rewards[0].DailyTaskRewardData.Reward1Values[0];

    [Fact]
    public void Claimed_points_fill_the_track_and_its_reward_is_paid_once_despite_updates_meanwhile()
    {
        var before = AmountOf(FirstReward);
        Tap("sprTasksButton");
        Assert.Equal(("0/80", 1), (Points, CountOf(Badges.DailyTaskBadge)));

        Tap("OnClaim");
        // The label counts up to 30, so at 25 the reward at 20 is already passed but the count is
        // still going. The update raised next therefore falls into the middle of the payment.
        WaitFor(() => Points == "25/80");
        EventLocator.Find<DailyTaskEvents>().DailyTasksUpdated.Raise();
        WaitForFirstReward();

        Assert.Equal(("30/80", 0, before + FirstRewardAmount), (Points, CountOf(Badges.DailyTaskBadge), AmountOf(FirstReward)));
        // The 30 points fill the first bar and a third of the second, and leave the last empty.
        Assert.Equal([1, 1 / 3f, 0], Page.RewardList.Select(row => row.Progress.AsFloat()));
        // The claimed task has moved to the end of the five rows.
        Assert.Equal([0, 0, 0, 0, TrackedTask.STATE_CLAIMED], Page.DailyTaskList.Select(row => row.Type));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stopped_server_delays_the_points_or_their_reward_but_loses_neither(bool stopsAfterPoints)
    {
        var before = AmountOf(FirstReward);
        Tap("sprTasksButton");
        // At 1/80 the task is claimed but the reward at 20 points is not yet reached, so the stop
        // hits the reward. In the other case it hits the claim of the task itself.
        if (stopsAfterPoints)
        {
            Tap("OnClaim");
            WaitFor(() => Points == "1/80");
        }
        Driver.Server.Stop();
        if (!stopsAfterPoints)
            Tap("OnClaim");

        Reconnect();
        WaitForFirstReward();

        Assert.Equal(("30/80", before + FirstRewardAmount), (Points, AmountOf(FirstReward)));
    }

    [Fact]
    public void A_claimed_task_is_not_offered_again_if_the_list_was_rebuilt_during_the_claim()
    {
        Tap("sprTasksButton");
        Driver.Server.Stop();
        Tap("OnClaim");
        // The claim is still waiting for the server, so the rows are rebuilt from a task that does
        // not count as claimed yet. Its button must not survive the later success.
        EventLocator.Find<DailyTaskEvents>().DailyTasksUpdated.Raise();
        Run(5);

        Reconnect();
        WaitFor(() => !Tasks.HasUnclaimedTasks());
        Run(2);

        Assert.DoesNotContain(Page.DailyTaskList, row => row.OnClaim.IsVisible());
    }

    [Fact]
    public void A_reward_that_the_player_left_too_early_for_is_paid_at_the_next_visit()
    {
        Tap("sprTasksButton");
        Tap("OnClaim");
        // Leaving at 1 point is too early for the reward at 20, which therefore stays unclaimed
        // even after 120 more steps.
        WaitFor(() => Points == "1/80");
        Press(KeyCode.Escape);
        Run(120);
        Assert.Equal(1, Tasks.GetUnclaimedRewardCount());

        Tap("sprTasksButton");
        // Opening the page is enough to get the reward paid; there is no tap on a claim button.
        WaitForFirstReward();
    }

    [Fact]
    public void The_tasks_change_once_after_midnight_and_the_track_starts_over()
    {
        Tap("sprTasksButton");
        Tap("OnClaim");
        WaitForFirstReward();
        var updates = 0;
        EventLocator.Find<DailyTaskEvents>().DailyTasksUpdated.AddListener(() => updates++);
        var midnight = Clock.UtcNow.Date.AddDays(1);

        SkipPast(midnight.AddSeconds(-5.5));
        Assert.Equal((0, "30/80", "4 s"), (updates, Points, Page.Fields.DataRow.TimeLeft.AsString()));

        SkipPast(midnight);
        Assert.Equal((1, "0/80"), (updates, Points));
        Assert.All(Page.DailyTaskList, row => Assert.Equal(0, row.Progress.AsFloat()));
    }

    [Fact]
    public void Yesterdays_finished_task_is_not_offered_when_the_page_opens_after_midnight()
    {
        // The day changes before the page is first opened, so opening it must already show the new
        // day's tasks.
        SkipPast(Clock.UtcNow.Date.AddDays(1));

        Tap("sprTasksButton");

        Assert.Equal(0, CountOf(Badges.DailyTaskBadge));
        Assert.DoesNotContain(Page.DailyTaskList, row => row.OnClaim.IsVisible());
    }

    [Fact]
    public void The_tutorial_achievement_comes_first_and_pays_once_even_if_the_claim_meets_a_stopped_server()
    {
        var before = AmountOf(Diamonds);
        Tap("sprTasksButton");
        Tap("ButtonAchievements");
        var page = View<GUIAchievements>();
        Assert.Equal(1, CountOf(Badges.AchievementBadge));

        Driver.Server.Stop();
        Tap("OnClaim");
        // The claim is not tapped again: the one made while the server was down has to complete
        // after the reconnection.
        Reconnect();
        WaitFor(IsOpen<GUIRewardAnim>);
        WaitFor(() => !IsOpen<GUIRewardAnim>());

        Assert.Equal((before + 20, 0), (AmountOf(Diamonds), CountOf(Badges.AchievementBadge)));
        Assert.Equal(
            (Achievements.TutorialAchievementID, TrackedTask.STATE_CLAIMED),
            (page.AchievementList[^1].achievement!.ID, page.AchievementList[^1].Type)
        );
        Assert.Contains(page.AchievementList, row => row.Description.AsString() == "Run 10,000 m on foot");
        Assert.Equal("1 of 44 done", page.Fields.DataRow.OverallProgress.AsString());
    }

    [Fact]
    public void Another_tab_can_be_opened_while_a_claimed_reward_is_flying()
    {
        Tap("sprTasksButton");
        Tap("ButtonAchievements");
        // This tap goes straight to the input, and the test waits only until the animation opens.
        // The tap on the other tab thus lands while the reward is still flying.
        Driver.Input.Tap(GuiActions.PositionOf("OnClaim"));
        WaitFor(IsOpen<GUIRewardAnim>);

        Driver.Input.Tap(GuiActions.PositionOf("OnDailyTasks"));

        WaitFor(IsOpen<GUIDailyTasks>);
        Assert.True(IsOpen<GUIRewardAnim>());
    }

    [Fact]
    public void Achievements_can_be_claimed_by_quick_clicks_at_one_place_and_one_more_click_does_not_leave_the_page()
    {
        SubmitRun(score: 1, distance: 2_000_000);
        Tap("sprTasksButton");
        Tap("ButtonAchievements");
        // The position is read once, so after each claim the next claimable row has to move to
        // this place.
        var place = GuiActions.PositionOf("OnClaim");
        var count = Achievements.GetUnclaimedRewarCount();
        Assert.True(count > 3);

        // The loop ends at -1 to add one tap with nothing left to claim. With 4 rewards the
        // expected counts are 3, 2, 1, 0 and 0.
        for (var left = count - 1; left >= -1; left--)
        {
            Driver.Input.Tap(place);
            // 18 steps of 1/60 s leave 0.3 s between clicks.
            Run(18, seconds: 1 / 60f);
            Assert.Equal(Math.Max(0, left), Achievements.GetUnclaimedRewarCount());
        }

        Run(60);
        Assert.True(IsOpen<GUIAchievements>());
    }

    [Fact]
    public void Only_a_task_for_a_single_run_says_more_than_its_target()
    {
        Tap("sprTasksButton");

        // The pattern takes a bracketed ending, or a bare space at the end of the text, so a
        // description with a stray trailing space would fail too.
        var endings = Page.DailyTaskList.Select(row => Regex.Match(row.Description.AsString(), @" (\(.*)?$").Value);

        Assert.Equal([" (in one run)"], endings.Where(ending => ending != ""));
    }

    [Fact]
    public void Every_task_and_achievement_fits_its_row_in_every_language()
    {
        Tap("sprTasksButton");
        // The list is emptied and refilled in place with one task for each row of the balance
        // table. This relies on the service handing out its own list, which the page reads after
        // the update event.
        var tasks = Tasks.GetDailyTasks();
        tasks.Clear();
        tasks.AddRange(
            Balance.DailyTask.Rows.Values.Select(row => new DailyTask(
                Balance,
                row,
                Balance.DailyTaskSettings.Get(row.Reference),
                0,
                claimed: false
            ))
        );
        InEveryLanguage(_ => Check<GUIDailyTasks>(EventLocator.Find<DailyTaskEvents>().DailyTasksUpdated));

        Tap("ButtonAchievements");
        foreach (var id in Balance.Achievement.Rows.Keys)
            Achievements.GetAchievement(id)!.SetClaimed();
        InEveryLanguage(_ => Check<GUIAchievements>(EventLocator.Find<AchievementEvents>().AchievementsUpdated));

        // Raising the event refills the rows in the current language before they are measured.
        // Joining the findings into one string makes a failure show them all.
        static void Check<T>(Dispatch refresh)
            where T : GUIBase
        {
            refresh.Raise();
            Run(5);
            Assert.Equal("", string.Join('\n', LayoutCheck.Find(View<T>().SceneObject)));
        }
    }

    private static int CountOf(DataField badge) => ((BadgeModel)badge.Get()![0]!).Amount;

    /// <summary>
    /// Waits for the service to mark the reward as claimed, then gives the animation 3 s (30 steps
    /// of 0.1 s) to close. A popup that is still open after that fails the test.
    /// </summary>
    private static void WaitForFirstReward()
    {
        WaitFor(() => Tasks.Rewards[0].IsClaimed);
        Run(30, seconds: 0.1f);
        Assert.False(IsOpen<GUIRewardAnim>() || IsOpen<GUIInfoPopup>());
    }
}
