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
        var (currencies, amounts) = option == 0 ? (row.Price1Types, row.Price1Values) : (row.Price2Types, row.Price2Values);
        var entries = Enumerable.Range(0, currencies.Length).Where(entry => row.IsValidPrice(option, entry)).ToList();
        // An empty price next to a real one is no gift.
        if (entries.Count == 0 && !row.IsFree())
            throw new TalvoException($"There is no price {option}.", TalvoServerErrorCode.ParameterError);
        foreach (var entry in entries)
            Take(currencies[entry], int.CreateSaturating((long)amounts[entry] * times), request.Ledger);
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
