using Korvat.GUIEngine;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Data;
using Talvo.Definitions;
using BuyableBalanceData = Talvo.Balance.Data.BuyableBalanceData;

namespace Talvo.GUI;

/// <content>Price labels, and the tints of locked items.</content>
public partial class GUIService
{
    /// <summary>Transparent, so that only the lock behind the icon is seen.</summary>
    public static readonly Color LockedColor = new(1, 1, 1, 0);

    public static readonly Color UnlockedColor = new(1, 1, 1, 1);

    /// <summary>Writes a price as a text id with its arguments or as a finished text; the label's binding must accept both.</summary>
    /// <param name="iconField">It is hidden, because the text contains the currency's icon.</param>
    /// <param name="amount">The amount that the player owns; shown for materials and tokens.</param>
    public void SetPrice(DataField priceField, DataField? iconField, uint priceId, float priceValue, int amount)
    {
        iconField?.SetVisible(false);
        var number = FormatUtil.FormatNumber(priceValue, shorten: false);
        var tag = GetSmileText(priceId);
        object[] free = [_localizationService.Localize(LocalizationKeys.FREE)];
        priceField.Set(
            (CurrencyKeys)BalanceUtils.GetSubKind(priceId) switch
            {
                CurrencyKeys.Material or CurrencyKeys.VehiclePuzzle or CurrencyKeys.CharacterToken =>
                [
                    $"{FormatUtil.FormatNumber(amount, shorten: false)} / {number}{tag}",
                ],
                CurrencyKeys.Video => [LocalizationKeys.WATCH_VIDEO],
                CurrencyKeys.IAP => StorePriceOf(priceId) is { } price ? [LocalizationKeys.PRICE, price, ""] : ["-"],
                CurrencyKeys.LootboxKey or CurrencyKeys.Tapjoy => free,
                _ when MathF.Abs(priceValue) < MathUtils.Epsilon => free,
                CurrencyKeys.General => [LocalizationKeys.PRICE, number, tag],
                _ => [LocalizationKeys.PRICE, $"x{number}", tag],
            }
        );
    }

    /// <summary>Writes the first entry of a row's first (0) or second (1) price.</summary>
    /// <param name="count">How many are bought.</param>
    public void SetPrice(DataField priceField, DataField? iconField, BuyableBalanceData row, int priceIndex, int count = 1)
    {
        var (currency, value) = row.GetPrice(priceIndex).FirstOrDefault();
        SetPrice(priceField, iconField, currency, value * count, _userService.Me.Inventory.GetItemAmount(currency));
    }

    /// <summary>Returns the markup for a currency's inline icon; empty if it has none.</summary>
    public string GetSmileText(uint priceId) =>
        AssetDataBase.Instance.GetItemAssetData(DataBaseType.Currencies, priceId) is CurrencyData currency
            ? GetSmileText(currency.SmileIndex)
            : "";

    /// <inheritdoc cref="GetSmileText(uint)"/>
    public string GetSmileText(int index) => index == -1 ? "" : $"<sprite={index}>";

    private string? StorePriceOf(uint priceId) =>
        _balanceService.Currencies[priceId] is { } currency
            ? _microTransactionService.GetProduct(currency.SKU)?.LocalizedPriceString
            : null;
}
