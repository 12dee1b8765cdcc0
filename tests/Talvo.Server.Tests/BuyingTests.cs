using Talvo.Balance.Utils;

namespace Talvo.Server.Tests;

public class BuyingTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;

    [Fact]
    public async Task A_revive_costs_one_of_its_prices()
    {
        var diamonds = await Player.Ask("inventory/buy_and_use_item", Buy(Revive(1)));
        var coins = await Player.Ask("inventory/buy_and_use_item", Buy(Revive(1), price: 1, amount: 2));

        Assert.Equal(90, diamonds.AmountOf(Diamonds));
        Assert.Equal(400, coins.AmountOf(Coins));
        await AssertRefused(TalvoServerErrorCode.NotEnoughMoney, "inventory/buy_and_use_item", Buy(Revive(1), price: 1, amount: 2));
    }

    [Theory]
    [InlineData(1, 0, -5, TalvoServerErrorCode.ParameterError)]
    [InlineData(1, 0, 0, TalvoServerErrorCode.ParameterError)]
    [InlineData(1, 2, 1, TalvoServerErrorCode.ParameterError)]
    [InlineData(2, 1, 1, TalvoServerErrorCode.ParameterError)]
    [InlineData(2, 0, 1, TalvoServerErrorCode.InvalidReceipt)]
    [InlineData(3, 0, 1, TalvoServerErrorCode.ConditionsNotFullfilled)]
    [InlineData(9, 0, 1, TalvoServerErrorCode.ParameterError)]
    public async Task Nothing_is_sold_for_less_than_its_price(int revive, int price, int amount, TalvoServerErrorCode reason) =>
        await AssertRefused(reason, "inventory/buy_and_use_item", Buy(Revive(revive), price, amount));

    private static uint Revive(int number) => BalanceUtils.GetID(26, 1, 1, number);

    private static JObject Buy(uint row, int price = 0, int amount = 1) =>
        new()
        {
            ["ref"] = row,
            ["pi"] = price,
            ["am"] = amount,
        };
}
