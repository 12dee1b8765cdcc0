namespace Korvat.MicroTransaction;

/// <summary>The adapter of a store that takes real money.</summary>
public interface IStore
{
    List<string> SKUs { get; }

    bool IsAvailable { get; }

    /// <summary>Empty from the start of a purchase until it is done.</summary>
    string LastPurchaseId { get; }

    /// <inheritdoc cref="LastPurchaseId"/>
    string LastTransactionId { get; }

    /// <summary>Ends when the store has answered, whatever it said.</summary>
    Task Initialize();

    StoreProduct? GetProduct(string sku);

    Task<PurchaseResult> PurchaseProduct(string productId, uint bundleId);

    void RestorePurchases();
}
