/*
 * Picks the colour scheme that suits a currency; GUIStoreItemDisplay.SetPanelColor turns the
 * scheme into colours.
 */
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The colour scheme of a store card.</summary>
public enum StoreItemPanelType
{
    General,
    CharacterToken,
    MainCurrencies,
    Material,
}

public static class StoreItemPanelTypeHelper
{
    /// <summary>
    /// The cases are tried from the top, so a material wins over a token. Null, as for a reward
    /// that is no currency, gives General.
    /// </summary>
    public static StoreItemPanelType GetType(CurrencyData? currency) =>
        currency switch
        {
            not null when currency.IsMaterial() => StoreItemPanelType.Material,
            not null when currency.IsCharacterToken() => StoreItemPanelType.CharacterToken,
            { ID: (uint)CurrencyType.HardCurrency or (uint)CurrencyType.SoftCurrency } => StoreItemPanelType.MainCurrencies,
            _ => StoreItemPanelType.General,
        };
}
