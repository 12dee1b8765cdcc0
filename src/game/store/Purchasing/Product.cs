using System.Globalization;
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

    public string CurrencySymbol { get; init; } = "";

    /// <summary>The price as the displayed language writes it, such as "$1.99" or "1,99 $". The player may change the language at any time.</summary>
    public string LocalizedPriceString
    {
        get
        {
            var format = (NumberFormatInfo)Device.Culture.NumberFormat.Clone();
            format.CurrencySymbol = CurrencySymbol;
            // A non-breaking space keeps the symbol on the line of its number.
            return Price.ToString("C2", format).Replace(' ', '\u00a0');
        }
    }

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
