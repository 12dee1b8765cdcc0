using Talvo.Balance.Data;
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>
/// Delivers each store payment exactly once: by the buy request that follows it, by a replay of its receipt, or by an inbox message at
/// the next start. No real money is involved, so receipts are not verified with a store.
/// </summary>
internal static class Payments
{
    private const int MaxTransactionIdLength = 128;

    /// <summary>Records the request's receipt. Sending it again returns the same payment until that is delivered.</summary>
    public static Payment Accept(PlayerRequest request)
    {
        var (transactionId, sku) = (request.Text(PURCHASE_TRANSACTION_ID), request.Text(SKU));
        if (transactionId.Length is 0 or > MaxTransactionIdLength || sku == "" || request.Balance.GetBuyableBalanceDataBySku(sku) == null)
            throw InvalidReceipt();
        var payments = request.Player.Payments;
        if (payments.TrueForAll(payment => payment.TransactionId != transactionId))
            payments.Add(new(payments.Count + 1, transactionId, sku));
        return FindUndelivered(sku, request);
    }

    /// <summary>Uses up the payment that a buy request names.</summary>
    public static void Redeem(string sku, PlayerRequest request)
    {
        var payment = FindUndelivered(sku, request);
        if (request.Number<long>(ID) != payment.Id)
            throw InvalidReceipt();
        payment.IsDelivered = true;
    }

    /// <summary>Grants the goods of a replayed receipt, which no buy request follows.</summary>
    public static void Deliver(Payment payment, PlayerRequest request) =>
        GrantedItems.Give(MarkDelivered(payment, request), 1, request.Ledger);

    /// <summary>Sends the goods of payments whose buy request never succeeded to the inbox.</summary>
    public static void MailUndelivered(PlayerRequest request)
    {
        // A product may have been removed from the balance since it was paid.
        foreach (var payment in request.Player.Payments)
            if (!payment.IsDelivered && request.Balance.GetBuyableBalanceDataBySku(payment.Sku) != null)
                request.Player.Inbox.Send(
                    request.Now,
                    "Letter_LateDelivery",
                    GrantedItems.Of(MarkDelivered(payment, request)).ToDictionary()
                );
    }

    private static BuyableBalanceData MarkDelivered(Payment payment, PlayerRequest request)
    {
        payment.IsDelivered = true;
        return request.Balance.GetBuyableBalanceDataBySku(payment.Sku)!;
    }

    private static Payment FindUndelivered(string sku, PlayerRequest request)
    {
        var transactionId = request.TextOrEmpty(PURCHASE_TRANSACTION_ID);
        var payment = request.Player.Payments.Find(payment => payment.TransactionId == transactionId && payment.Sku == sku);
        return payment switch
        {
            null => throw InvalidReceipt(),
            { IsDelivered: true } => throw new TalvoException(
                "The payment was already delivered.",
                TalvoServerErrorCode.PurchaseAlreadyCompleted
            ),
            _ => payment,
        };
    }

    private static TalvoException InvalidReceipt() => new("There is no such payment.", TalvoServerErrorCode.InvalidReceipt);
}
