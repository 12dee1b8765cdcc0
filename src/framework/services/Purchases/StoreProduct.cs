namespace Korvat.MicroTransaction;

/// <summary>A product as the store knows it. The store's adapter fills it.</summary>
public sealed class StoreProduct(string sku)
{
    public string SKU { get; } = sku;

    /// <summary>Whether the store offers it.</summary>
    public bool IsAvailable { get; set; }

    /// <summary>In the store's currency.</summary>
    public decimal Price { get; set; }

    public float SalePrice { get; set; }

    /// <summary>The ISO 4217 code.</summary>
    public string Currency { get; set; } = "USD";

    /// <summary>The price as the store shows it to the player.</summary>
    public string LocalizedPriceString { get; set; } = "";
}
