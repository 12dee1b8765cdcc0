using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>Several items sold together; <see cref="BundleContentData"/> rows list them.</summary>
public class BundleData(JObject row) : ContentableBalanceData(row)
{
    /// <summary>The special offer that sells this bundle.</summary>
    public uint SpecialOfferId { get; } = row["refspecialoffer"];

    public bool IsSoftCurrencyPack() => SubKind == 1;

    public bool IsHardCurrencyPack() => SubKind == 2;

    public bool IsInShop() => SubKind == 3;

    public bool IsEnergyBundle() => SubKind == 4;
}
