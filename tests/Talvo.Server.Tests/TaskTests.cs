/*
 * Sends runs and claims to a server and checks how it counts daily tasks (list "dt") and
 * achievements (list "ach"). A test reports scores with Run, claims with the bodies from Task and
 * Points, and reads the response, where "tip" holds scores in progress and "tcl" the claimed ids.
 * Daily tasks give points ("tp") that unlock separate rewards, whereas an achievement gives its
 * reward directly.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Objectives;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Server.Tests;

public class TaskTests : SmallBalanceTest
{
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private static readonly uint InOneRun = Id("51.1.2.1");
    private static readonly uint Achievement = Id("42.1.1.1");
    /// <summary>
    /// Filled by the first TasksOf call and reused, so later calls do not log in again.
    /// </summary>
    private BalanceService? _balance;

    [Fact]
    public async Task Tasks_earn_points_and_points_earn_rewards_each_once()
    {
        var today = (await TasksOf(Clock.Now))[0].ID;
        await Run(("dt", today, 60), ("dt", InOneRun, 60));
        // The two tasks add up differently: today's task sums both runs, 60 + 60 = 120, while
        // InOneRun keeps the best single run, 60 rather than 50 or 110.
        var second = await Run(("dt", today, 60), ("dt", InOneRun, 50));

        Assert.Equal([(today, 120), (InOneRun, 60)], second["dt"]["tip"].AsArray().Select(task => ((uint)task["id"], (int)task["score"])));
        await AssertRefused(TalvoServerErrorCode.NotEnoughScore, "obj/claim_daily_task_reward", Points(10));
        Assert.Equal(10, (int)(await Player.Send("obj/claim_daily_task", Task(today)))["tp"]);
        await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "obj/claim_daily_task", Task(today));
        await AssertRefused(TalvoServerErrorCode.InsufficientScoreToClaim, "obj/claim_daily_task", Task(InOneRun));

        var reward = await Player.Send("obj/claim_daily_task_reward", Points(10));
        Assert.Equal(300, reward.Gained(InventoryChangeType.DailyTaskReward, Coins));
        Assert.Equal(5, reward.Gained(InventoryChangeType.DailyTaskReward, Diamonds));
        await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "obj/claim_daily_task_reward", Points(10));
        // The two refusals differ: no reward exists at 11 points, while the one at 30 exists but
        // the player has only 10.
        await AssertRefused(TalvoServerErrorCode.InvalidReward, "obj/claim_daily_task_reward", Points(11));
        await AssertRefused(TalvoServerErrorCode.NotEnoughScore, "obj/claim_daily_task_reward", Points(30));

        var progress = (await Progress())["dt"];
        Assert.Equal(today, (uint)progress["tcl"].AsArray().Single()["id"]);
        Assert.Equal(10, (int)progress["trc"].AsArray().Single()["tp"]);
        Assert.Equal(progress, (await Player.Send("account/refresh_crit_data"))["dt"]);
    }

    /// <summary>
    /// A player who claims gets the 10-point reward of 300 coins and 5 diamonds at once, so the
    /// letter brings that much less: 0 coins and 20 diamonds instead of 300 and 25.
    /// </summary>
    [Theory]
    [InlineData(false, 300, 25)]
    [InlineData(true, 0, 20)]
    public async Task Yesterdays_tasks_cannot_be_claimed_but_their_unclaimed_rewards_arrive_by_letter(bool claims, int coins, int diamonds)
    {
        // One minute before midnight, so that the two minutes added later lead to the next day.
        Clock.Now = Clock.Now.Date.AddHours(23).AddMinutes(59);
        // Moves on until today and tomorrow start with different tasks; otherwise yesterday's task
        // could still be valid and the refusal below could not be expected.
        while ((await TasksOf(Clock.Now))[0] == (await TasksOf(Clock.Now.AddDays(1)))[0])
            Clock.Now = Clock.Now.AddDays(1);
        var yesterday = (await TasksOf(Clock.Now))[0].ID;
        await Run(("dt", yesterday, 100), ("dt", InOneRun, 100));

        if (claims)
        {
            await Player.Send("obj/claim_daily_task", Task(yesterday));
            await Player.Send("obj/claim_daily_task_reward", Points(10));
        }

        Clock.Now += TimeSpan.FromMinutes(2);

        await AssertRefused(TalvoServerErrorCode.InvalidTaskId, "obj/claim_daily_task", Task(yesterday));
        await AssertRefused(TalvoServerErrorCode.InsufficientScoreToClaim, "obj/claim_daily_task", Task(InOneRun));
        // A score reported for a task of another day is dropped, so no progress appears.
        Assert.Empty((await Run(("dt", yesterday, 100)))["dt"]["tip"].AsArray());
        Clock.Now += TimeSpan.FromDays(30);
        var items = (await FetchUnclaimed()).ToDictionary();
        Assert.Equal((coins, diamonds), (items.GetValueOrDefault(Coins), items[Diamonds]));
    }

    [Fact]
    public async Task Achievements_are_counted_over_all_days_and_rewarded_once()
    {
        await Run(("ach", Achievement, 300));
        await AssertRefused(TalvoServerErrorCode.InsufficientScoreToClaim, "obj/claim_achievement", Task(Achievement));
        await AssertRefused(TalvoServerErrorCode.InvalidReward, "obj/claim_achievement", Task(InOneRun));
        Clock.Now += TimeSpan.FromDays(400);
        // 300 + 200 = 500 reaches the target that 300 missed, although 400 days lie between the
        // runs.
        await Run(("ach", Achievement, 200));

        Assert.Equal(
            25,
            (await Player.Send("obj/claim_achievement", Task(Achievement))).Gained(InventoryChangeType.ClaimAchivementReward, Diamonds)
        );
        await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "obj/claim_achievement", Task(Achievement));
        // Once claimed, the achievement takes no more scores: the 200 reported here do not bring
        // it back into "tip".
        var after = (await Run(("ach", Achievement, 200)))["ach"];
        Assert.Equal(Achievement, (uint)after["tcl"].AsArray().Single()["id"]);
        Assert.Empty(after["tip"].AsArray());
    }

    [Fact]
    public async Task Purchases_upgrades_and_auto_runs_advance_the_objectives_outside_runs()
    {
        var balance = await Player.LoadBalance(await Player.Login());
        await Player.Send("inventory/buy_item", RequestBodies.Buy(Id("32.2.3.1"), amount: 2));
        // A refused purchase must not count, so OpenLootBox below stays at 2 instead of 4.
        await AssertRefused(TalvoServerErrorCode.NotEnoughMoney, "inventory/buy_item", RequestBodies.Buy(Id("32.2.3.1"), amount: 2));
        await Player.Send("inventory/buy_special_offer", RequestBodies.Buy(Id("16.5.1.8")));
        await Player.Send("inventory/buy_character", RequestBodies.Buy(Id("19.3.1.1")));
        await Player.Send("inventory/buy_character", RequestBodies.Buy(Id("19.3.1.2")));
        await Player.Send("inventory/upgrade_item", RequestBodies.Buy(Id("2.3.3.1")));
        await Run();

        var response = await Player.Send("episode/ar", RequestBodies.UseEnergy().With("episodeID", $"{RequestBodies.Campaign}"));

        // The two buy_character calls count as one UpgradeCharacter, and the same 40 units of
        // material count for two objectives. ToDictionary throws on a repeated key, so each
        // objective may appear only once in "tip".
        Assert.Equal(
            new()
            {
                [ObjectiveKeys.OpenLootBox] = 2,
                [ObjectiveKeys.SpendHardCurrency] = 60,
                [ObjectiveKeys.BuySpecialOffer] = 1,
                [ObjectiveKeys.SpendSoftCurrency] = 5000,
                [ObjectiveKeys.UpgradeCharacter] = 1,
                [ObjectiveKeys.UpgradePassiveAbility] = 1,
                [ObjectiveKeys.SpendAnyMaterial] = 40,
                [ObjectiveKeys.SpendMaterial1] = 40,
                [ObjectiveKeys.PlayAutoRun] = 1,
            },
            response["ach"]
                ["tip"]
                .AsArray()
                .ToDictionary(entry => (ObjectiveKeys)balance.Achievement.Get(entry["id"]).Objective, entry => (int)entry["score"])
        );
    }

    private static JObject Task(uint id) => new() { ["id"] = id };

    private static JObject Points(int points) => new() { ["tp"] = points };

    /// <summary>
    /// Works out the tasks of a day from the balance that the server names at login, so that tests
    /// need no fixed ids.
    /// </summary>
    private async Task<List<DailyTaskData>> TasksOf(DateTime day)
    {
        var balance = _balance ??= await Player.LoadBalance(await Player.Login());
        return new DailyTaskLogic(balance.DailyTask.Rows, balance.DailyTaskSettings.Rows).GetDailyTasks(day);
    }

    /// <summary>
    /// Builds one array per list name: two "dt" entries become one "dt" array of two objects. With
    /// no arguments the report carries neither list.
    /// </summary>
    private async Task<JObject> Run(params (string List, uint Id, int Score)[] counted)
    {
        var report = RequestBodies.CompleteLevel();
        foreach (var list in counted.GroupBy(entry => entry.List))
            report[list.Key] = new JArray(list.Select(entry => new JObject { ["id"] = entry.Id, ["score"] = entry.Score }));
        return await Player.Send("episode/complete_level", report);
    }
}
