using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>Charges the price option that the request selects.</summary>
internal static class Price
{
    public static void Take(BuyableBalanceData row, int times, PlayerRequest request)
    {
        if (request.Player.Level < row.UserLevelRequirement)
            throw new TalvoException(
                $"The item requires player level {row.UserLevelRequirement}.",
                TalvoServerErrorCode.ConditionsNotFullfilled
            );
        var option = request.Number<int>(PRICE_INDEX);
        var (currencies, amounts) = option == 0 ? (row.Price1Types, row.Price1Values) : (row.Price2Types, row.Price2Values);
        var entries = Enumerable.Range(0, currencies.Length).Where(entry => row.IsValidPrice(option, entry)).ToList();
        // Selecting the empty option of a priced item must not make it free.
        if (entries.Count == 0 && !row.IsFree())
            throw new TalvoException($"There is no price {option}.", TalvoServerErrorCode.ParameterError);
        foreach (var entry in entries)
            Take(currencies[entry], int.CreateSaturating((long)amounts[entry] * times), request.Ledger);
    }

    private static void Take(uint currency, int amount, Ledger ledger)
    {
        switch ((CurrencyKeys)BalanceUtils.GetSubKind(currency))
        {
            // The client has already shown the video.
            case CurrencyKeys.Video:
                if (amount > 1)
                    throw new TalvoException("A video pays for one item only.", TalvoServerErrorCode.ParameterError);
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
