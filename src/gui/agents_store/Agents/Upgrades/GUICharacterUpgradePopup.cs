/*
 * Declares the view of the rank purchase popup, which CharacterUpgradePopupController fills.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>Tutorials point at its child "Button".</summary>
public class GUICharacterUpgradePopup : GUIScreen
{
    public DataModel<CharacterUpgradePopupFields> Fields = new();
    /// <summary>
    /// Holds one row per currency in the next rank's price, rebuilt on each refresh.
    /// </summary>
    public DataModel<CharacterUpgradePrices> Prices = new();
}

public class CharacterUpgradePopupFields : DataRow
{
    public DataField UpgradeButtonText = null!;
    public EventField OnTrain = null!;
    public EventField OnClose = null!;
}

public class CharacterUpgradePrices : DataRow
{
    public DataField CurrencyIcon = null!;
    public DataField CurrencyAmount = null!;
}
