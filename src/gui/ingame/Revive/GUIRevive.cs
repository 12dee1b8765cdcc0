/*
 * Holds the view of the revive popup: a data row with the countdown, price, currencies and
 * buttons, and the buy button's transform. ReviveController fills the row and handles the clicks.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class ReviveFields : DataRow
{
    public DataField RemainingTime = null!;
    public DataField RemainingProgress = null!;
    public EventField OnClose = null!;
    public EventField OnSkip = null!;
    public EventField OnReviveVideo = null!;
    public EventField OnReviveBuy = null!;
    public DataField RevivePriceValue = null!;
    public DataField RevivePriceIcon = null!;
    public DataField HardCurrency = null!;
    public DataField SoftCurrency = null!;
}

public class GUIRevive : GUIScreen
{
    public DataModel<ReviveFields> Fields = new();
    public RectTransform ReviveBuy = null!;

    /// <summary>
    /// Changes only X, so the button keeps its height; the controller calls it when the video
    /// button is hidden.
    /// </summary>
    public void AlignBuyButtonToCenter() => ReviveBuy.LocalPosition = ReviveBuy.LocalPosition with { X = 0 };
}
