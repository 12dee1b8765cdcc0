using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Server.Requests;

namespace Talvo.Server.Play;

/// <summary>Takes what something costs, by the one of its two prices that the client names.</summary>
internal static class Price
{
    public static void Take(BuyableBalanceData row, int times, PlayerRequest request)
    {
        if (request.Player.Level < row.UserLevelRequirement)
            throw new TalvoException($"It takes level {row.UserLevelRequirement}.", TalvoServerErrorCode.ConditionsNotFullfilled);
        var option = request.Number<int>(PRICE_INDEX);
        var (currencies, amounts) = option switch
        {
            0 => (row.Price1Types, row.Price1Values),
            1 when row.HasPrice2() => (row.Price2Types, row.Price2Values),
            _ => throw new TalvoException($"There is no price {option}.", TalvoServerErrorCode.ParameterError),
        };
        for (var i = 0; i < currencies.Length; i++)
            if (row.IsValidPrice(option, i))
                Take(currencies[i], int.CreateSaturating((long)amounts[i] * times), request.Ledger);
    }

    private static void Take(uint currency, int amount, Ledger ledger)
    {
        switch ((CurrencyKeys)BalanceUtils.GetSubKind(currency))
        {
            // The client has shown the video.
            case CurrencyKeys.Video:
                break;
            case CurrencyKeys.IAP:
            case CurrencyKeys.Tapjoy:
                throw new TalvoException("There is no payment for it.", TalvoServerErrorCode.InvalidReceipt);
            default:
                ledger.Take(currency, amount);
                break;
        }
    }
}
