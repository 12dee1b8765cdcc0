using Stage;

namespace Talvo.Purchasing;

/// <summary>A product as the purchasing SDK reports it.</summary>
public sealed class Product(string id, ProductType type)
{
    public string Id { get; } = id;
    public ProductType Type { get; } = type;
    public bool IsPurchasable { get; init; }
    public decimal Price { get; init; }
    public string IsoCurrencyCode { get; init; } = "";

    /// <summary>The numeric format of the price, with the currency's symbol.</summary>
    public string PriceFormat { get; init; } = "";

    /// <summary>The price with the separators of the displayed language, which the player may change at any time.</summary>
    public string LocalizedPriceString => Price.ToString(PriceFormat, Device.Culture);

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
