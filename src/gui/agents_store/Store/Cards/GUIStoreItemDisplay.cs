/*
 * Holds the scene parts and bound fields of a store card, and applies the two looks that depend on
 * the item: the panel colours and the buy button. StoreItemDisplayController puts the row for sale
 * in Data, calls SetButtonLook and SetPanelColor, and fills the fields. When a purchase ends it
 * calls OnBuy, which passes the news on to the listeners of Buy.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <summary>The store card.</summary>
public class GUIStoreItemDisplay : GUIDisplay
{
    /// <summary>The sold-out overlay and the price label. Both are hidden while <see cref="NotificationIcon"/> is shown.</summary>
    public const string VeilName = "sprBgr (1)";

    /// <inheritdoc cref="VeilName"/>
    public const string PriceLabelName = "lblText";

    public DataModel<StoreItemDisplayField> Fields = new();

    public Color MaterialBackground;
    public Color MaterialGradient;
    public Color CharacterTokenBackground;
    public Color CharacterTokenGradient;
    public Color MainCurrenciesBackground;
    public Color MainCurrenciesGradient;
    public Color GeneralBackground;
    public Color GeneralGradient;
    public SpriteRenderer BackgroundInnerFrame = null!;
    public SpriteRenderer BackgroundGradient = null!;
    public Transform vfxParent = null!;

    public GUISkinnedButton BuyButton = null!;
    public GUISkinnedButton.Skin PriceSkin = null!;
    public GUISkinnedButton.Skin VideoSkin = null!;
    public SceneObject VideoIcon = null!;
    public SceneObject NotificationIcon = null!;

    /// <summary>Raised when a purchase has ended, whatever its result.</summary>
    public event Action? Buy;

    public void OnBuy() => Buy?.Invoke();

    /// <summary>
    /// Sets frame and gradient together, so the two cannot come from different schemes. A type
    /// without a case of its own gets the general colours.
    /// </summary>
    public void SetPanelColor(StoreItemPanelType type) =>
        (BackgroundInnerFrame.Color, BackgroundGradient.Color) = type switch
        {
            StoreItemPanelType.Material => (MaterialBackground, MaterialGradient),
            StoreItemPanelType.CharacterToken => (CharacterTokenBackground, CharacterTokenGradient),
            StoreItemPanelType.MainCurrencies => (MainCurrenciesBackground, MainCurrenciesGradient),
            _ => (GeneralBackground, GeneralGradient),
        };

    /// <param name="asksForNotifications">Shows a bell in place of the price.</param>
    public void SetButtonLook(bool costsVideo, bool asksForNotifications)
    {
        // The bell wins over the video icon: with both flags true the icon is off, and the next
        // line, which reads it back, picks the price skin.
        VideoIcon.IsActive = costsVideo && !asksForNotifications;
        BuyButton.NormalSkin = VideoIcon.IsActive ? VideoSkin : PriceSkin;
        BuyButton.SetState(ButtonState.Normal);
        NotificationIcon.IsActive = asksForNotifications;
        // Inactive objects are searched too, because an earlier call may have hidden these two and
        // they must be found to be shown again. A name that is not on the card is skipped.
        foreach (var name in (ReadOnlySpan<string>)[VeilName, PriceLabelName])
            GameObjectFinder.GetSceneObjectByName(SceneObject, name, includeInactive: true)?.IsActive = !asksForNotifications;
    }
}

public class StoreItemDisplayField : DisplayField
{
    /// <summary>The row that the button buys.</summary>
    public BuyableBalanceData Data = null!;
    public DataField ItemSlot = null!;
    /// <summary>
    /// Takes the goods in place of ItemSlot when the card sells a soft or hard currency pack.
    /// </summary>
    public DataField ItemPackSlot = null!;
    public DataField Title = null!;
    public DataField Description = null!;
    public DataField CompletedComponent = null!;
    public DataField NotCompletedComponent = null!;
    public DataField BuyPerDayValue = null!;
    public DataField PriceValue = null!;
    public DataField PriceIcon = null!;
    public DataField OfferwallComponent = null!;
    /// <summary>
    /// Takes the price of an offerwall deal in place of PriceValue; PriceIcon serves both.
    /// </summary>
    public DataField OfferwallPriceValue = null!;
    public DataField SaleComponent = null!;
    public DataField SaleValue = null!;
    public EventField OnBuy = null!;
    public EventField OnOfferwall = null!;
}
