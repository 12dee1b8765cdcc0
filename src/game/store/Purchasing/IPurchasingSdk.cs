namespace Talvo.Purchasing;

/// <summary>The platform's in-app purchasing library. It calls its listener on the main thread.</summary>
public interface IPurchasingSdk
{
    /// <summary>The registered products, available once the listener's <see cref="IStoreListener.OnInitialized"/> is called.</summary>
    IReadOnlyList<Product> Products { get; }

    void Initialize(IEnumerable<(string Id, ProductType Type)> products, IStoreListener listener);

    void InitiatePurchase(Product product);

    /// <summary>Ends a purchase. Until then, the product keeps its receipt, even across restarts.</summary>
    void ConfirmPendingPurchase(Product product);
}

public interface IStoreListener
{
    void OnInitializeFailed(string reason);

    /// <summary>The player has paid; the purchase stays pending until it is confirmed.</summary>
    void ProcessPurchase(Product product);

    void OnPurchaseFailed(Product product, PurchaseFailureReason reason);

    void OnInitialized();
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
