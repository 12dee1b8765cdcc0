/*
 * Imitates an app store with a payment dialog and receipts that survive a restart. A paid purchase
 * puts its transaction id both on the product and in the preferences before the listener hears of
 * it, and ConfirmPendingPurchase removes both. Initialize restores the unconfirmed receipts, so
 * the listener can replay them.
 */
using Korvat.Core;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.GUI;

namespace Talvo.Purchasing;

/// <summary>The desktop stand-in for an app store. It asks the player and issues a receipt; no money is charged.</summary>
public sealed class TestStore : IPurchasingSdk
{
    /// <summary>Prices in US dollars, by SKU. Products that are not listed cannot be bought.</summary>
    public static readonly IReadOnlyDictionary<string, decimal> Prices = new Dictionary<string, decimal>
    {
        ["talvo.diamonds.1"] = 0.99m,
        ["talvo.diamonds.2"] = 2.99m,
        ["talvo.diamonds.3"] = 5.99m,
        ["talvo.diamonds.4"] = 11.99m,
        ["talvo.diamonds.5"] = 24.99m,
        ["talvo.diamonds.6"] = 49.99m,
        ["talvo.offer.welcome"] = 1.99m,
        ["talvo.offer.yarla"] = 2.99m,
        ["talvo.offer.rennik"] = 2.99m,
        ["talvo.offer.dravel"] = 2.99m,
        ["talvo.offer.comeback"] = 2.99m,
        ["talvo.noads"] = 2.99m,
    };

    private IStoreListener _listener = null!;

    public IReadOnlyList<Product> Products { get; private set; } = [];

    public void Initialize(IEnumerable<(string Id, ProductType Type)> products, IStoreListener listener)
    {
        _listener = listener;
        // The products must be in place before the call below, because the listener reads them in
        // OnInitialized.
        Products = [.. products.Select(product => CreateProduct(product.Id, product.Type))];
        listener.OnInitialized();
    }

    public void InitiatePurchase(Product product) => TaskRunner.Run(Purchase(product));

    public void ConfirmPendingPurchase(Product product)
    {
        product.Receipt = null;
        Preferences.Delete(PendingKey(product.Id));
    }

    private async Task Purchase(Product product)
    {
        // An unconfirmed receipt blocks another purchase of the same product, so its transaction
        // id is not overwritten.
        if (product.Receipt != null)
        {
            _listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
            return;
        }
        var item = ServiceLocator.Get<BalanceService>().GetBuyableBalanceDataBySku(product.Id)!;
        if (!await ServiceLocator.Get<GUIService>().ShowTestPayment(item.ID, product.LocalizedPriceString))
        {
            _listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
            return;
        }
        product.Receipt = CreateReceipt($"{Guid.NewGuid()}");
        // Stored before the listener is called. If the game ends before the confirmation,
        // CreateProduct finds the key, such as TestStore_Pending_talvo.noads, and issues the
        // receipt with the same transaction id.
        Preferences.SetString(PendingKey(product.Id), product.Receipt.TransactionID);
        _listener.ProcessPurchase(product);
    }

    /// <summary>
    /// An unlisted SKU gets price 0 and is not purchasable, since TryGetValue sets both.
    /// </summary>
    private static Product CreateProduct(string id, ProductType type) =>
        new(id, type)
        {
            IsPurchasable = Prices.TryGetValue(id, out var price),
            Price = price,
            IsoCurrencyCode = "USD",
            CurrencySymbol = "$",
            Receipt = Preferences.Has(PendingKey(id)) ? CreateReceipt(Preferences.GetString(PendingKey(id))) : null,
        };

    private static Receipt CreateReceipt(string transactionId) => new(nameof(TestStore), transactionId, Payload: "");

    private static string PendingKey(string id) => $"TestStore_Pending_{id}";
}
