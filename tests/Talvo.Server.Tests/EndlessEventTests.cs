/*
 * Plays endless events from the first run to the claimed reward. Runs go to
 * "endless_event/send_score", and the leaderboard shows Player among rivals. Moving the clock by
 * seven days ends an event; the next login or join settles it, decides the league and lists the
 * result under "endlessrewards". There it stays until "endless_event/get_reward" claims it by the
 * ID of its event.
 */
namespace Talvo.Server.Tests;

public class EndlessEventTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;
    private const uint Experience = (uint)CurrencyType.XPCurrency;

    [Fact]
    public async Task A_run_pays_and_the_best_one_counts()
    {
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(1500));
        var second = await Player.Send("endless_event/send_score", RequestBodies.SendScore(1200));

        // The second run is the weaker one, so 1500 remains the score, yet the run still pays its
        // own coins and experience.
        Assert.Equal(1500, (float)second["scoreresult"]["score"]);
        Assert.Equal(40, second.Gained(InventoryChangeType.EndlessReward, Coins));
        Assert.Equal(812, second.Gained(InventoryChangeType.EndlessReward, Experience));
        Assert.Equal(second["scoreresult"], (await Progress())["endlessdata"]["endlessRanks"]);
        Assert.Equal(1500, (float)(await Records()).Single(IsMe)["score"]);
    }

    [Fact]
    public async Task The_first_suitcase_of_a_run_opens_the_first_box_wherever_it_stood()
    {
        var run = await Player.Send("endless_event/send_score", RequestBodies.SendScore(1500).With("box_indexes", "[3, 4, 4]"));

        // The first suitcase pays 100 although its index is 3, and the two others pay 10 each,
        // which makes 120.
        Assert.Equal(100 + 10 + 10, run.Gained(InventoryChangeType.CollectedBoxContent, Coins));
    }

    [Fact]
    public async Task The_rivals_stay_the_same_and_gain_while_the_event_goes_on()
    {
        var first = await Records();
        // The restart between the two readings shows that the rivals do not depend on what the
        // server holds in memory.
        Restart();
        await Player.Login();
        Clock.Now = Clock.Now.AddDays(4);
        var later = await Records();

        // The 25 records include Player, who has no score yet.
        Assert.Equal((25, 0), (first.Count, (int)first.Single(IsMe)["score"]));
        Assert.Equal(25, first.Select(record => (long)record["uid"]).Distinct().Count());
        Assert.Equal(first.Select(record => record["name"]), later.Select(record => record["name"]));
        // Zip pairs records by position, which works because the names were just found in the same
        // order. Player is left out, as a score of 0 does not grow without a run.
        Assert.All(
            first.Zip(later).Where(pair => !IsMe(pair.First)),
            pair => Assert.True((float)pair.First["score"] < (float)pair.Second["score"])
        );
    }

    /// <summary>
    /// The cases cover the top of the table, a lower rank that is still promoted, and the last
    /// place, which stays in league 1 but gets a reward too.
    /// </summary>
    [Theory]
    [InlineData(99999, 1, 2, PromotionType.Promote, Diamonds, 50)]
    [InlineData(9000, 6, 2, PromotionType.Promote, Coins, 1000)]
    [InlineData(1, 25, 1, PromotionType.None, Coins, 300)]
    public async Task The_end_of_an_event_brings_a_rank_a_reward_and_the_next_league(
        float score,
        int position,
        int nextLeague,
        PromotionType promotion,
        uint reward,
        int amount
    )
    {
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(score));
        // While the event is still running there is nothing to claim.
        await AssertRefused(TalvoServerErrorCode.InvalidReward, "endless_event/get_reward", Event(1));
        Clock.Now = Clock.Now.AddDays(7);
        await Player.Login();

        var result = (await Progress())["endlessdata"]["endlessrewards"].AsArray().Single();
        // The rank may differ by one from the expected position, so 6 accepts 5 to 7.
        Assert.InRange((int)result["position"], position - 1, position + 1);
        // The result names league 1, in which the event was played. The league for the next event
        // comes with the join below.
        Assert.Equal((1, (int)promotion, amount), ((int)result["leagueID"], (int)result["event"], (int)result["amount"]));
        var next = await Player.Send("endless_event/join");
        Assert.Equal(nextLeague, (int)next["leagueID"]);
        Assert.NotEqual(result["endlessID"], next["eventID"]);
        // Joining the next event must not drop the reward that is still open.
        Assert.Equal(result, next["endlessrewards"].AsArray().Single());

        var claimed = await Player.Send("endless_event/get_reward", Event(result["endlessID"]));
        Assert.Equal(amount, claimed.Gained(InventoryChangeType.EndlessReward, reward));
        await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "endless_event/get_reward", Event(result["endlessID"]));
    }

    [Fact]
    public async Task A_player_without_a_score_stays_in_the_league()
    {
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(5000));
        Clock.Now = Clock.Now.AddDays(7);
        Assert.Equal(2, (int)(await Player.Send("endless_event/join"))["leagueID"]);
        // A week without any run keeps league 2, whereas the week after it, with a score of 1,
        // leads back to league 1. Not playing is thus not treated as a low score.
        Clock.Now = Clock.Now.AddDays(7);
        Assert.Equal(2, (int)(await Player.Send("endless_event/join"))["leagueID"]);
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(1));
        Clock.Now = Clock.Now.AddDays(7);
        Assert.Equal(1, (int)(await Player.Send("endless_event/join"))["leagueID"]);

        // The event has dropped out of the calendar, so the client could not look it up.
        Clock.Now = Clock.Now.AddDays(70);
        await Player.Login();
        Assert.False((await Progress())["endlessdata"].AsObject().ContainsKey("endlessRanks"));
    }

    [Fact]
    public async Task The_rewards_of_two_events_can_be_claimed_in_any_order()
    {
        for (var week = 0; week < 2; week++)
        {
            await Player.Send("endless_event/send_score", RequestBodies.SendScore(1500));
            Clock.Now = Clock.Now.AddDays(7);
            // The login settles the finished event before the next run is sent, so two unclaimed
            // results pile up.
            await Player.Login();
        }
        var events = (await Player.Send("endless_event/join"))["endlessrewards"].AsArray().Select(result => result["endlessID"]).ToList();
        Assert.Equal(2, events.Count);

        foreach (var id in events)
        {
            await Player.Send("endless_event/get_reward", Event(id));
            // Repeating each claim at once shows that a reward is paid once, while the other one
            // stays open for the next round.
            await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "endless_event/get_reward", Event(id));
        }

        Assert.Empty((await Player.Send("endless_event/join"))["endlessrewards"].AsArray());
    }

    private static JObject Event(JValue id) => new() { ["eventID"] = id };

    /// <summary>
    /// The accounts of players have uids above 1000, so the records of rivals must stay at or below
    /// that number.
    /// </summary>
    private static bool IsMe(JValue record) => (long)record["uid"] > 1000;

    /// <summary>
    /// Asks the server again at each call, so the scores are those at the current Clock.Now.
    /// </summary>
    private async Task<List<JValue>> Records() => [.. (await Player.Send("endless_event/leaderboard"))["leaderboard"]["records"].AsArray()];
}
