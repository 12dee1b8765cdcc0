namespace Korvat.MicroTransaction;

/// <summary>Adapter for an in-app purchase store.</summary>
public interface IStore
{
    List<string> SKUs { get; }

    bool IsAvailable { get; }

    /// <summary>Empty while a purchase is in progress.</summary>
    string LastPurchaseId { get; }

    /// <inheritdoc cref="LastPurchaseId"/>
    string LastTransactionId { get; }

    /// <summary>Completes when the store has responded, successfully or not.</summary>
    Task Initialize();

    StoreProduct? GetProduct(string sku);

    Task<PurchaseResult> PurchaseProduct(string productId, uint bundleId);

    void RestorePurchases();
}
