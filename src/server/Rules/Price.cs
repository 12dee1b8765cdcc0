/*
 * Checks the player's level, resolves the selected price option to its valid entries and charges
 * each by its kind of currency. Videos only count toward an objective, store payments are redeemed
 * through Payments, and other accepted currencies are deducted by the ledger. A free row without
 * valid entries passes with no charge.
 */
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Objectives;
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
        // Indexes are kept instead of values because they pair each currency with its amount.
        var entries = Enumerable.Range(0, currencies.Length).Where(entry => row.IsValidPrice(option, entry)).ToList();
        // Selecting the empty option of a priced item must not make it free.
        if (entries.Count == 0 && !row.IsFree())
            throw new TalvoException($"There is no price {option}.", TalvoServerErrorCode.ParameterError);
        foreach (var entry in entries)
            Take(currencies[entry], amounts[entry], times, request);
    }

    private static void Take(uint currency, int amount, int times, PlayerRequest request)
    {
        switch ((CurrencyKeys)BalanceUtils.GetSubKind(currency))
        {
            // This case must stay ahead of the two below, or one video or payment would cover
            // several items.
            case CurrencyKeys.Video or CurrencyKeys.IAP when times != 1:
                throw new TalvoException("A video or a payment buys one item.", TalvoServerErrorCode.ParameterError);
            // The client has already shown the video.
            case CurrencyKeys.Video:
                request.Ledger.Objectives.Add(ObjectiveKeys.WatchVideo);
                break;
            case CurrencyKeys.IAP:
                // The SKU comes from the currency row, and Redeem throws unless the request names
                // a matching undelivered payment.
                Payments.Redeem(request.Balance.Currencies.Get(currency).SKU, request);
                break;
            case CurrencyKeys.Tapjoy:
                throw new TalvoException("Offerwall prices cannot be paid.", TalvoServerErrorCode.InvalidReceipt);
            default:
                // Clamping matters: 2,000,000 times 2,000 would wrap to a negative int, pass the
                // balance check and add currency.
                request.Ledger.Take(currency, int.CreateSaturating((long)amount * times));
                break;
        }
    }
}
