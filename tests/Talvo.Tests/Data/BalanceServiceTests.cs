/*
 * Feeds small inline balance documents to the balance service and checks the answers of its
 * lookups. Load turns a text into a ready service, while the last two tests call InitBalance
 * themselves because they check loading itself. Ids are written as four dotted numbers, kind, sub
 * kind, type and sub id, and Id turns that text into the packed number that the service uses. Rows
 * are often listed out of order on purpose, so that a lookup which relies on document order fails.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Data;

public class BalanceServiceTests
{
    /// <summary>
    /// The ids cover the ways in which a chain of refs can end: at an available row, at an
    /// unavailable or undefined one, or in a loop.
    /// </summary>
    [Theory]
    [InlineData("14.1.1.1", true)] // available, in an available episode
    [InlineData("14.1.1.2", false)] // available, in an unavailable episode
    [InlineData("14.1.1.3", false)] // available, in a missing episode
    [InlineData("14.1.1.4", false)] // part of a cycle
    [InlineData("14.1.1.6", false)] // references a cycle
    [InlineData("14.1.1.9", false)] // missing
    [InlineData("99.1.1.1", false)] // unknown kind
    public void A_row_is_available_only_if_all_its_ancestors_are(string id, bool isAvailable)
    {
        var balance = Load(
            """
            {"Episode": {"kind": 41, "prototypes": [{"id": 41.3.1.1}, {"id": 41.3.1.2, "isavailable": 2}]},
             "Level": {"kind": 14, "prototypes": [
                {"id": 14.1.1.1, "ref": 41.3.1.1}, {"id": 14.1.1.2, "ref": 41.3.1.2}, {"id": 14.1.1.3, "ref": 41.3.1.3},
                {"id": 14.1.1.4, "ref": 14.1.1.5}, {"id": 14.1.1.5, "ref": 14.1.1.4}, {"id": 14.1.1.6, "ref": 14.1.1.4}]}}
            """
        );

        Assert.Equal(isAvailable, balance.IsAvailable(Id(id)));
    }

    [Fact]
    public void Experience_leads_to_levels()
    {
        var balance = Load(
            """
            {"General": {"kind": 27, "prototypes": [{"id": 27.2.1.27, "value": 7.5}]},
             "XPSystem": {"kind": 45, "prototypes": [
                {"id": 45.1.1.3, "xplevel": 3, "xp": 250}, {"id": 45.1.1.1, "xplevel": 1}, {"id": 45.1.1.2, "xplevel": 2, "xp": 100}]}}
            """
        );

        // The general value 7.5 acts as a percentage: 1000 gives 75, while 13 gives 0.975, of
        // which the fraction is dropped.
        Assert.Equal((75, 0), (balance.GetXPByScore(1000), balance.GetXPByScore(13)));
        // The highest row whose xp is reached wins: 99 is still level 1, 100 is level 2. Level 1
        // has no xp and counts as 0, and even -5 falls back to it. Anything beyond 250 stays at
        // level 3.
        Assert.Equal([1, 1, 2, 3, 3], new[] { -5, 99, 100, 250, 10000 }.Select(xp => balance.GetXPSystemData(xp)!.Level));
        // Levels out of range are clamped to the ends of the table: 0 gives the row of level 1 and
        // 9 that of level 3.
        Assert.Equal([0, 100, 250], new[] { 0, 2, 9 }.Select(level => balance.GetXpSystemDataByLevel(level)!.XP));
        // Clamping needs at least one row, so an empty table answers null.
        Assert.Null(Load("""{"XPSystem": {}}""").GetXPSystemData(5));
    }

    [Fact]
    public void Endless_events_are_found_by_time_and_lead_to_their_leagues()
    {
        var balance = Load(
            """
            {"EndlessLeague": {"kind": 44, "prototypes": [{"id": 44.0.1.1}, {"id": 44.0.1.2}]},
             "LiveOpsEndless": {"kind": 40, "prototypes": [
                {"id": 40.1.1.1, "order": 1, "startdate": "1/5/2025 0:00:00", "enddate": "1/9/2025 0:00:00", "refs": [44.0.1.2, 44.0.1.3, 44.0.1.1]},
                {"id": 40.1.1.2, "order": 2, "startdate": "1/1/2025 0:00:00", "enddate": "1/6/2025 0:00:00"}]}}
            """
        );
        var overlap = new DateTime(2025, 1, 5);

        Assert.Equal(Id("40.1.1.1"), balance.GetActiveEndlessEventInTime(overlap)?.ID);
        // On January 4 the second event is already running, so the one that starts a day later is
        // next.
        Assert.Equal(Id("40.1.1.1"), balance.GetNextEndlessEvent(overlap.AddDays(-1))?.ID);
        // An event that starts at exactly the given time no longer counts as next.
        Assert.Null(balance.GetNextEndlessEvent(overlap));
        Assert.Equal(Id("40.1.1.2"), balance.GetActiveEndlessEventInTime(overlap)?.ID);
        Assert.Null(balance.GetActiveEndlessEventInTime(overlap.AddDays(4)));

        Assert.Equal([2, 1], balance.GetLeagues(Id("40.1.1.1")).Select(league => league.SubID));
        Assert.Empty(balance.GetLeagues(Id("40.1.1.2")));
        // An event without refs has no leagues, but an unknown id throws. The spelling of message
        // and parameter is matched exactly, and only the start is compared because
        // ArgumentException appends the parameter name.
        Assert.StartsWith("Unkown endless event id: 5", Assert.Throws<ArgumentException>("enventID", () => balance.GetLeagues(5)).Message);
    }

    [Fact]
    public void Everybody_has_the_same_task_rewards_on_a_day()
    {
        // Type 2 has two rows to choose from, points 21 and 22, while types 1 and 3 have one each.
        var balance = Load(
            """
            {"DailyTaskReward": {"kind": 52, "prototypes": [
                {"id": 52.1.2.1, "point": 21}, {"id": 52.1.1.1, "point": 11}, {"id": 52.1.2.2, "point": 22}, {"id": 52.1.3.1, "point": 31}]}}
            """
        );
        var days = Enumerable.Range(1, 31).Select(day => new DateTime(2025, 1, day)).ToList();

        var rewards = days.ConvertAll(day => string.Join(' ', balance.GetDailyTaskRewards(day).Select(row => row.Point)));

        // Each day gives one row per type, in the order in which the types first appear in the
        // document. A month is long enough for both rows of type 2 to turn up.
        Assert.Equal(["21 11 31", "22 11 31"], rewards.Distinct().Order());
        // The choice depends on the date alone, so 23 hours later it is the same.
        Assert.Equal(rewards, days.Select(day => string.Join(' ', balance.GetDailyTaskRewards(day.AddHours(23)).Select(row => row.Point))));
        Assert.Equal(Id("52.1.1.1"), balance.GetDailyTaskRewardByPoint(11, days[0])?.ID);
    }

    [Fact]
    public void A_day_has_the_wanted_tasks_of_each_type_and_never_two_alternatives()
    {
        var balance = Load(
            """
            {"DailyTaskSettings": {"kind": 53, "prototypes": [{"id": 53.1.2.1, "count": 5}, {"id": 53.1.1.1, "count": 1}, {"id": 53.1.3.1, "count": 1}]},
             "DailyTask": {"kind": 51, "prototypes": [
                {"id": 51.1.1.1, "order": 1}, {"id": 51.1.1.2, "order": 2}, {"id": 51.1.1.3, "order": 3},
                {"id": 51.1.2.1, "order": 1}, {"id": 51.1.2.2, "order": 4}]}}
            """
        );
        var logic = new DailyTaskLogic(balance.DailyTask.Rows, balance.DailyTaskSettings.Rows);
        var days = Enumerable.Range(1, 31).Select(day => new DateTime(2025, 1, day)).ToList();

        var tasks = days.ConvertAll(logic.GetDailyTasks);

        // The settings rows set the sequence of types, and a type with too few rows gives what it
        // has: two of type 2, then one of type 1.
        Assert.All(tasks, day => Assert.Equal([2, 2, 1], day.Select(task => task.Type)));
        Assert.All(tasks, day => Assert.Equal(3, day.Select(task => task.Order).Distinct().Count()));
        // Both rows of type 2 are taken each day, which uses up order 1, so the task of type 1 can
        // only have order 2 or 3.
        Assert.Equal([2, 3], tasks.Select(day => day[2].Order).Distinct().Order());
        Assert.Equal(tasks, days.ConvertAll(day => logic.GetDailyTasks(day.AddHours(23))));
    }

    /// <summary>The server must get the same numbers from its own generator.</summary>
    [Theory]
    [InlineData(42, "668 140 125 522 168 262", 628)]
    [InlineData(int.MinValue, "726 817 768 558 206 558", 679)]
    [InlineData(1009860608, "147 375 816 212 868 945", 340)]
    public void Seeded_draws_are_the_same_everywhere(int seed, string first, int sixtieth)
    {
        // int.MinValue is among the seeds because it has no positive counterpart in an int, so a
        // generator that takes the absolute value must treat it specially.
        var random = new SeededRandom(seed);
        var draws = Enumerable.Range(0, 60).Select(_ => random.Next(1000)).ToList();

        Assert.Equal(first, string.Join(' ', draws.Take(6)));
        // A late draw is checked too, since a generator may agree on the first numbers and drift
        // apart afterwards.
        Assert.Equal(sixtieth, draws[^1]);
    }

    [Fact]
    public void Achievements_count_for_runs_that_meet_their_conditions()
    {
        var balance = Load(
            """
            {"Achievement": {"kind": 42, "prototypes": [
                {"id": 42.1.1.1}, {"id": 42.1.1.2, "refobjectiverefs": [3.1.1.1, 0, 5]}, {"id": 42.1.1.3, "refobjectiverefs": [3.1.1.1, 47.1.1.1]},
                {"id": 42.1.1.4, "refboss": 34.1.1.1}]}}
            """
        );
        JArray agent = new([(JValue)Id("3.1.1.1")]);

        Assert.Equal([1, 2, 4], balance.GetAchievementsByConditions(agent, 0).Select(row => row.SubID));
        // With a boss, rows that do not name it are dropped, even those without conditions.
        Assert.Equal([4], balance.GetAchievementsByConditions(agent, Id("34.1.1.1")).Select(row => row.SubID));
        Assert.Equal(Id("47.1.1.1"), balance.Achievement.Get(Id("42.1.1.3")).GetGameModeReference());
    }

    [Fact]
    public void Buyable_rows_are_found_by_sku_and_placement()
    {
        // The sku stands on the currency, not on the bundle, so the lookup goes from sku to
        // currency and on to the row whose price uses that currency.
        var balance = Load(
            """
            {"Currency": {"kind": 12, "prototypes": [{"id": 12.1.1.1}, {"id": 12.4.1.1, "sku": "gems"}, {"id": 12.4.1.2, "sku": "unused"}]},
             "ReviveItem": {"kind": 26, "prototypes": [{"id": 26.1.1.1, "placement": "ContinueRun"}]},
             "Bundle": {"kind": 16, "prototypes": [{"id": 16.1.1.1}, {"id": 16.1.1.2, "refprice1types": [12.4.1.1]}]}}
            """
        );

        Assert.Equal(Id("16.1.1.2"), balance.GetBuyableBalanceDataBySku("gems")?.ID);
        // The currency with this sku exists, but no row is priced in it, which gives null just
        // like an unknown sku.
        Assert.Null(balance.GetBuyableBalanceDataBySku("unused"));
        Assert.Null(balance.GetBuyableBalanceDataBySku("unknown"));
        Assert.Equal(Id("26.1.1.1"), balance.GetBuyableBalanceDataByPlacement("ContinueRun")?.ID);
        Assert.Equal(Id("26.1.1.1"), balance.GetBuyableBalanceData(Id("26.1.1.1"))?.ID);
        // The id has a row, but a currency is not itself something to buy.
        Assert.Null(balance.GetBuyableBalanceData(Id("12.1.1.1")));
    }

    [Fact]
    public void The_vehicle_of_an_agent_is_among_its_skills()
    {
        var balance = Load(
            """
            {"CharacterSkinAbility": {"kind": 15, "prototypes": [
                {"id": 15.1.1.2, "ref": 3.1.1.1, "refability": 6.2.1.1}, {"id": 15.1.1.1, "ref": 3.1.1.1, "refability": 9.1.1.1}]}}
            """
        );

        Assert.Equal(Id("6.2.1.1"), balance.GetVehicleIDByCharacterSkinID(Id("3.1.1.1")));
        Assert.Equal(0u, balance.GetVehicleIDByCharacterSkinID(Id("3.1.1.2")));
    }

    [Fact]
    public void The_game_and_its_server_may_read_their_balances_at_once()
    {
        // Every number of an id must fit into a byte, so the 2000 rows are spread over types 0 to
        // 9 with sub ids 0 to 199.
        var rows = Enumerable
            .Range(0, 2000)
            .Select(i => new JObject { ["id"] = BalanceUtils.GetID(11, 9, i / 200, i % 200), ["multiplier"] = 1 });
        var document = new JObject { ["Ability"] = new JObject { ["prototypes"] = new JArray(rows) } };

        // Eight services load at the same time and write to the static IsAbilityMultiplier, so
        // this fails if that collection cannot take concurrent writers.
        Parallel.For(0, 8, _ => new Talvo.Balance.BalanceService().InitBalance(document));

        // Filtering by sub kind 9 leaves out entries that other loads may have put into the shared
        // collection.
        Assert.Equal(2000, AbilityData.IsAbilityMultiplier.Count(kind => BalanceUtils.GetSubKind((uint)kind.Key) == 9 && kind.Value));
    }

    [Fact]
    public void A_kind_has_one_table()
    {
        var balance = new Talvo.Balance.BalanceService();
        var loads = 0;
        balance.OnBalanceLoaded.AddListener(() => loads++);

        // Two tables claim kind 3, which is refused before listeners hear of a finished load.
        Assert.Throws<ArgumentException>(() => balance.InitBalance(Read("""{"CharacterSkin": {"kind": 3}, "Currency": {"kind": 3}}""")));
        Assert.Equal(0, loads);
        // The service whose load failed is dropped, and the new one needs its own listener.
        balance = new();
        balance.OnBalanceLoaded.AddListener(() => loads++);
        balance.InitBalance(Read("""{"CharacterSkin": {"kind": 3}, "Sprite": {"kind": 3}}"""));
        Assert.Equal(1, loads);
        // Sprite names kind 3 as well but does not compete for it, so the kind still leads to
        // CharacterSkin.
        Assert.Equal("CharacterSkin", balance.Tables[3]);
    }
}
