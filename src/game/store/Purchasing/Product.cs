namespace Talvo.Purchasing;

/// <summary>A product as the purchasing SDK reports it.</summary>
public sealed class Product(string id, ProductType type)
{
    public string Id { get; } = id;
    public ProductType Type { get; } = type;
    public bool IsPurchasable { get; init; }
    public decimal Price { get; init; }
    public string IsoCurrencyCode { get; init; } = "";
    public string LocalizedPriceString { get; init; } = "";

    /// <summary>The receipt of the pending purchase, or null.</summary>
    public Receipt? Receipt { get; set; }
}

public sealed record Receipt(string Store, string TransactionID, string Payload);

public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}
