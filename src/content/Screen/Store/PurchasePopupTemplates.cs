/*
 * Builds the dialogs that appear around a purchase: confirming it, lacking money or energy, and
 * offering the starter pack. Each template creates a dialog panel, binds texts, lists and buttons
 * to the fields of its view, and hands over the containers or scrolls that the view keeps. The
 * confirmation and the money shortage share ItemWell for their row of items. Store cards and the
 * offer card are laid out elsewhere and are fitted here by scaling.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Store;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <summary>
/// Shows the items about to be bought above a price button. The title comes from a field, so the
/// caller can name the purchase.
/// </summary>
internal sealed class ConfirmBuyPopupTemplate : ViewTemplate<GUIConfirmBuyPopup>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Dialog(840, fields.Title, fields.OnClose);
        panel.Title("ConfirmBuy_Text", Top(0, 120, 888, 84));
        // The view keeps the list's container, unlike in the shortage dialog, which discards the
        // result of ItemWell.
        View.Container = panel.ItemWell(Model(view => view.ItemList), ScreenColors.Gold).Container;
        panel.PriceButton(fields.PriceValue, fields.OnBuy, Places.DialogButton);
    }
}

internal sealed class NotEnoughMoneyTemplate : ViewTemplate<GUINotEnoughMoney>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // No close handler is passed, so the two buttons below are the ways out that this template
        // binds.
        var panel = Dialog(840, "Shortage_Title");
        panel.Title("NotEnoughMoney_Text", Top(0, 120, 888, 84));
        panel.ItemWell(Model(view => view.ItemList), ScreenColors.Line);
        panel.Button(ButtonColor.Blue, "Button_Ok", fields.OnOk, Places.DialogLeftButton);
        panel.Button(ButtonColor.Gold, "Menu_Store", fields.OnStore, Places.DialogRightButton, ScreenIcon.Store);
    }
}

/// <summary>
/// Offers currency cards in a sideways list. CardScale is applied to the list's height and to the
/// cards alike; changing one alone would clip the cards or leave a gap.
/// </summary>
internal sealed class BuyMoreTemplate : ViewTemplate<GUIBuyMore>
{
    private const float CardScale = 0.9f;

    protected override void Build()
    {
        var panel = Dialog(840, "Shortage_Title", Row(view => view.Methods).OnCancel);
        panel.Body("BuyMore_Text", Top(0, 114, 888, 168)).Sized(54);
        View.CurrencyScrollList = panel
            .HorizontalList(Model(view => view.CurrencyFields), Bottom(0, 60, 960, StoreSprites.CardHeight * CardScale), gap: 18)
            .StoreCards(CardScale)
            .Scroll;
    }
}

internal sealed class BuyStarterPackPopupTemplate : ViewTemplate<GUIBuyStarterPackPopup>
{
    private const float CardScale = 0.92f;

    protected override void Build()
    {
        var panel = Dialog(840, "BuyStarterPack_Title", Row(view => view.Methods).OnCancel);
        // The rays are created after the panel and would cover it. Taking over the panel's sibling
        // index pushes the panel one place forward, so they shine from behind it.
        Root.Rays(ScreenColors.Gold.Fade(0.75f), Center(0, 60, 2400, 2400)).Entering(0.4f, scale: 0.3f).Rect.SiblingIndex = panel
            .Rect
            .SiblingIndex;
        // The entry takes the reduced size, while the card is filled at full size and scaled as a
        // whole. The fixed coordinates in OfferCard.Fill therefore stay valid.
        var size = OfferCard.Size * CardScale;
        panel
            .FixedList(Model(view => view.OfferFields), Bottom(0, 42, size.X, size.Y))
            .Entry(
                size.X,
                size.Y,
                (entry, row) =>
                    OfferCard.Fill(entry.Group(Center(0, 0, OfferCard.Size.X, OfferCard.Size.Y)).Scaled(CardScale), row, showsAgent: true)
            );
    }
}

internal sealed class OutOfEnergyTemplate : ViewTemplate<GUIOutOfEnergy>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // Closing the dialog runs OnOk; there is no separate button for it.
        var panel = Dialog(1080, "OutOfEnergy_Title", fields.OnOk);
        // The rays and the bolt share a centre: -36 + 240 and 54 + 150 are both 204 from the left,
        // and 36 + 240 and 126 + 150 are both 276 from the top.
        panel.Rays(ScreenColors.Line.Fade(0.6f), TopLeft(-36, 36, 480, 480));
        panel.Image(ScreenIllustration.DrainedBolt, TopLeft(54, 126, 300, 300)).Pulsing(scale: 1.05f, seconds: 1.6f);
        panel.Body("OutOfEnergy_Text", TopRight(48, 120, 576, 312), HorizontalAlign.Left).Sized(50);
        var well = panel.Well(Bottom(0, 48, 912, 576));
        well.Slot<StoreItemDisplaySlot>(fields.VideoStoreItem, Center(-204, 0, StoreSprites.CardWidth, StoreSprites.CardHeight));
        well.Slot<StoreItemDisplaySlot>(fields.BundleStoreItem, Center(204, 0, StoreSprites.CardWidth, StoreSprites.CardHeight));
    }
}

file static class PurchaseDialogs
{
    /// <summary>A well above a dialog's buttons, with room for four item cards; more scroll sideways.</summary>
    public static ListWidget<RewardItemList> ItemWell(this Widget panel, ModelBinding<RewardItemList> items, Color light)
    {
        var well = panel.Well(Bottom(0, 244, 912, 372));
        well.Rays(light.Fade(0.6f), Center(0, 0, 372, 372));
        // Four cards fill the width exactly: 4 * 210 + 3 * 16 = 888.
        var list = well.HorizontalList(items, Center(0, 0, 888, 252), gap: 16)
            .Entry(210, 252, (entry, row) => entry.ItemSlot(row.Slot, entry.Area).Popping(delay: 0.1f));
        // The arrows span 1032, so they stand 60 outside the well on either side and do not cover
        // the cards.
        well.ScrollArrows(list.Scroll, Center(0, 0, 1032, 252));
        return list;
    }
}
