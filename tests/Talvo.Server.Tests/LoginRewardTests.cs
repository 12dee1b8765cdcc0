/*
 * Asks for the daily reward twice on each of three days by moving the clock, and expects only the
 * first request to pay while both report the day and its date. The small balance has two rewards,
 * of 100 and 200 coins.
 */
namespace Talvo.Server.Tests;

public class LoginRewardTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;

    [Fact]
    public async Task Each_day_on_which_the_player_comes_by_brings_the_next_reward()
    {
        // The rewards start over after the last one, and a missed day has no penalty.
        foreach (var (daysLater, day) in new[] { (0, 1), (1, 2), (5, 1) })
        {
            // The days add up: the visits fall on days 0, 1 and 6, and the last one pays 100
            // again.
            Clock.Now += TimeSpan.FromDays(daysLater);
            var first = await Player.Send("dlr/get");
            var again = await Player.Send("dlr/get");

            Assert.Equal(100 * day, first.Gained(InventoryChangeType.DailyLoginReward, Coins));
            Assert.False(again.ContainsKey("i"));
            Assert.All(
                [first, again],
                response => Assert.Equal((day, $"{Clock.Now.Date:s}"), ((int)response["day"], response["claimed"].AsString()))
            );
        }
    }
}
