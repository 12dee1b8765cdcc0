/*
 * Tests DailyTaskService with three tasks worth 10, 15 and 15 points and rewards at 10, 20 and 40
 * points. The constructor sets the server time and delivers a first state in which one task is
 * claimed, one is complete and one has no progress. Each test starts from there and applies a
 * progress update, a claim or a change of day. Most of the expected numbers follow from the table
 * rows and that first state.
 */
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class DailyTaskTests : LoggedInTest
{
    private static readonly uint Distance = Id("51.1.1.1");
    private static readonly uint WithGadget = Id("51.1.2.1");
    private static readonly uint WithOtherAgent = Id("51.1.3.1");

    private readonly DailyTaskService _tasks;

    public DailyTaskTests()
        : base(
            """
            {"GameMode": {"kind": 47},
             "DailyTaskSettings": {"kind": 53, "prototypes": [
                {"id": 53.1.1.1, "order": 1, "count": 1, "point": 10}, {"id": 53.1.2.1, "order": 2, "count": 1, "point": 15},
                {"id": 53.1.3.1, "order": 3, "count": 1, "point": 15}]},
             "DailyTask": {"kind": 51, "prototypes": [
                {"id": 51.1.1.1, "ref": 53.1.1.1, "order": 1, "refobjective": 18.1.1.1, "objectivevalue": 100},
                {"id": 51.1.2.1, "ref": 53.1.2.1, "order": 2, "refobjective": 18.1.1.1, "objectivevalue": 200, "refobjectiverefs": [9.1.1.1]},
                {"id": 51.1.3.1, "ref": 53.1.3.1, "order": 3, "refobjective": 18.1.1.1, "objectivevalue": 300, "refobjectiverefs": [3.1.1.2]}]},
             "DailyTaskReward": {"kind": 52, "prototypes": [
                {"id": 52.1.1.1, "point": 10, "refreward1types": [12.1.1.2], "reward1values": [300]},
                {"id": 52.1.2.1, "point": 20, "refreward1types": [12.1.1.1], "reward1values": [5]},
                {"id": 52.1.3.1, "point": 40, "refreward1types": [12.1.1.1], "reward1values": [20]}]}}
            """
        )
    {
        _tasks = Service<DailyTaskService>();
        // One minute before midnight, so that a test can reach the next day with a small step.
        SetServerTime("2025-03-04 23:59");
        Receive(
            Json(
                """
                {"dt": {"tcl": [{"id": 51.1.1.1}], "trc": [{"tp": 10}, {"tp": 11}],
                        "tip": [{"id": 51.1.1.1, "score": 5}, {"id": 51.1.3.1, "score": 350}, {"id": 51.9.9.9, "score": 1}]}}
                """
            )
        );
    }

    [Fact]
    public void The_servers_state_is_matched_with_the_days_tasks()
    {
        // Tasks ready to claim (1) come first, then open ones (0), then claimed ones (2). Distance
        // shows its full 100 instead of the 5 from the progress list, because being claimed wins.
        Assert.Equal(
            [(WithOtherAgent, 1, 350f), (WithGadget, 0, 0f), (Distance, 2, 100f)],
            _tasks.GetSortedDailyTasks().Select(task => (task.ID, task.State, task.Progress))
        );
        // The 10 points come from the claimed Distance task, and 40 is the sum of 10, 15 and 15.
        Assert.Equal((10, 40, 1), (_tasks.GetCurrentDailyTaskPoints(), _tasks.MaxPoints, _tasks.GetUnclaimedTaskCount()));
        Assert.Equal(WithGadget, _tasks.GetRecommendedDailyTask()!.ID);
        // The reward at 10 points is already claimed and the next one needs 20.
        Assert.Null(_tasks.GetFirstClaimableReward());
        // Each reward measures the stretch from the one before it. With 25 points the first two
        // are full and the third is at (25 - 20) / (40 - 20) = 0.25.
        Assert.Equal([1, 1, 0.25f], Enumerable.Range(0, 3).Select(index => _tasks.GetProgressByIndex(25, index)));
    }

    [Fact]
    public void A_progress_update_completes_a_task_once_and_never_reopens_a_claimed_one()
    {
        List<uint> completed = [];
        EventLocator.Find<DailyTaskEvents>().DailyTaskCompleted.AddListener(task => completed.Add(task.ID));
        // Holds a claimed task, an open one that now passes its goal, and an id that belongs to no
        // task.
        var update = Json("""{"cdt": [{"id": 51.1.1.1, "score": 500}, {"id": 51.1.2.1, "score": 500}, {"id": 0}]}""");

        Receive(update);
        // The same update again must not raise the completed event a second time.
        Receive(update);

        Assert.Equal([WithGadget], completed);
        // The score of 500 is capped at the goal of 200.
        Assert.Equal(200, _tasks.GetDailyTask(WithGadget)!.Progress);
        Assert.Equal(DailyTask.STATE_CLAIMED, _tasks.GetDailyTask(Distance)!.State);
    }

    /// <summary>
    /// The task is worth 15 points. If the server confirms 15, the total rises from 10 to 25; if it
    /// confirms 14, the claim still returns true but the total stays at 10. A rejected claim
    /// returns false and shows a message.
    /// </summary>
    [Theory]
    [InlineData(false, 15, true, 25)]
    [InlineData(false, 14, true, 10)]
    [InlineData(true, 15, false, 10)]
    public void Points_count_only_if_the_server_confirms_them(bool isRejected, int confirmed, bool result, int points)
    {
        Server.Responses["obj/claim_daily_task"] = $$"""{"tp": {{confirmed}}}""";
        if (isRejected)
            Server.Rejected.Add("obj/claim_daily_task");

        Assert.Equal(result, Finish(_tasks.ClaimTaskPoints(WithOtherAgent)));

        Assert.Equal((points, isRejected), (_tasks.GetCurrentDailyTaskPoints(), Gui.TakeMessages().Length == 1));
        // With 25 points the reward at 20 is the first to claim, since the one at 10 is taken;
        // with 10 points there is none.
        Assert.Equal(points >= 20 ? 20 : null, _tasks.GetFirstClaimableReward()?.Point);
    }

    [Fact]
    public void A_run_reports_the_tasks_whose_conditions_it_meets_and_a_new_day_starts_empty()
    {
        ObjectiveStats stats = new();
        // Value and ExtraValue both count: 10.5 and 2.4 are reported as 12.
        stats[new(ObjectiveKeys.Distance)] = new() { Value = 10.5f, ExtraValue = 2.4f };
        SetServerTime("2025-03-05 00:01");

        var report = _tasks.GetFilteredDailyTasks(new GmBase(null, LevelDifficulty.Normal), stats);

        // Distance was claimed the day before and is reported again, because the report already
        // belongs to the new day.
        Assert.Equal<JValue>(Read("""{"dt": [{"id": 51.1.1.1, "score": 12}, {"id": 51.1.2.1, "score": 12}]}"""), report);
        // The report does not change local progress; that waits for an update from the server.
        Assert.All(_tasks.GetDailyTasks(), task => Assert.Equal(0, task.Progress));
        Assert.DoesNotContain(_tasks.Rewards, reward => reward.IsClaimed);
    }
}
