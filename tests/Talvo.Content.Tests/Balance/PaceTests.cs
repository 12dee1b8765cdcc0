/*
 * Holds the authored balance to limits on how fast a free player progresses, using the estimates
 * of FreePlayerModel. A change to prices, rewards or level layouts can move these figures out of
 * range.
 */
using Talvo.Balance.Utils;
using Talvo.Content.Balance;
using Xunit.Abstractions;

namespace Talvo.Content.Tests.Balance;

/// <summary>Checks the progression pace that the balance produces, and prints the figures.</summary>
public class PaceTests(ITestOutputHelper output)
{
    private readonly FreePlayerModel _player = new(BalanceDocument.Read([.. BalanceContent.Files()]));

    [Fact]
    public void A_free_player_can_buy_everything_within_a_few_months()
    {
        var income = _player.DailyIncome();
        // Days are cost divided by daily income. A currency that is charged but never earned has
        // no entry in the income, so the lookup throws and the test fails.
        var days = _player.TotalCost().ToDictionary(cost => BalanceUtils.FormatId(cost.Key), cost => cost.Value / income[cost.Key]);
        days["the last level"] = _player.DaysToLastLevel;
        // Printed before the assertion, so the figures are there when it fails.
        foreach (var (item, count) in days)
            output.WriteLine($"{item}: {count:0} days");

        Assert.All(days, item => Assert.InRange(item.Value, 15, 130));
    }

    [Fact]
    public void The_first_half_hour_pays_for_two_agents_and_their_first_upgrades()
    {
        var (coins, cost) = (_player.CoinsOfFirstHalfHour(), _player.CostOfFirstSteps());
        output.WriteLine($"{coins} coins, {cost} are needed");

        // For a cost of 1,000, the coins must lie between 1,200 and 3,000.
        Assert.InRange(coins, 1.2 * cost, 3 * cost);
    }

    /// <summary>Coin objectives of levels assume this rate.</summary>
    [Fact]
    public void A_run_of_a_kilometre_brings_some_hundred_coins() => Assert.InRange(FreePlayerModel.CoinsPerRun, 90, 250);
}
