namespace Korvat.MicroTransaction;

/// <summary>A store product, filled in by the store adapter.</summary>
public sealed class StoreProduct(string sku)
{
    public string SKU { get; } = sku;

    /// <summary>True if the store offers the product.</summary>
    public bool IsAvailable { get; set; }

    /// <summary>In the store's currency.</summary>
    public decimal Price { get; set; }

    public float SalePrice { get; set; }

    /// <summary>The ISO 4217 code.</summary>
    public string Currency { get; set; } = "USD";

    /// <summary>The price as formatted by the store.</summary>
    public string LocalizedPriceString { get; set; } = "";
}
