/*
 * Compares the daily tasks and rewards that two separately loaded balances produce for the same
 * day. One is loaded from the document directly and the other from its serialized text, so a value
 * lost in serialization shows up as a different pick.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Content.Balance;

namespace Talvo.Content.Tests.Balance;

public class DailyPickTests
{
    /// <summary>The server reads the authored document and the client the serialized one; each makes its own random draws.</summary>
    [Fact]
    public void On_every_day_of_a_year_game_and_server_have_the_same_tasks_and_a_way_to_each_reward()
    {
        var document = BalanceDocument.Read([.. BalanceContent.Files()]);
        var (server, game) = (Read(document), Read(JsonParser.ParseObject(document.ToJson())));
        // Runs through all 366 days of a leap year.
        for (var day = new DateTime(2028, 1, 1); day.Year == 2028; day = day.AddDays(1))
        {
            var tasks = TasksOf(server, day);
            // The game asks 23 hours later than the server, so the pick may depend on the date but
            // not on the time.
            Assert.Equal(tasks.Select(task => task.ID), TasksOf(game, day.AddHours(23)).Select(task => task.ID));
            Assert.Distinct(tasks.Select(task => task.Order));

            var rewards = server.GetDailyTaskRewards(day).ConvertAll(reward => reward.Point);
            Assert.Equal(rewards, game.GetDailyTaskRewards(day.AddHours(23)).Select(reward => reward.Point));
            Assert.Equal(rewards.Order(), rewards);
            // Completing all tasks gives exactly the points of the last reward. As the points are
            // in rising order, the earlier rewards are within reach too.
            Assert.Equal(rewards[^1], tasks.Sum(task => server.DailyTaskSettings.Get(task.Reference).Point));
        }
    }

    private static List<DailyTaskData> TasksOf(BalanceService balance, DateTime day) =>
        new DailyTaskLogic(balance.DailyTask.Rows, balance.DailyTaskSettings.Rows).GetDailyTasks(day);

    private static BalanceService Read(JObject document)
    {
        var balance = new BalanceService();
        balance.InitBalance(document);
        return balance;
    }
}
