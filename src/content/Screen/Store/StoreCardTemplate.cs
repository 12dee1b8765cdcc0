/*
 * Builds the card that shows one article of the store, with its goods, price and state. Build
 * layers the coloured face, a place for effects, the title and the goods, and puts the buttons and
 * marks on top. Buying, the offerwall and the sold mark are separate groups that fields switch on
 * and off. The view receives the colours, renderers, skins and icons, so it can change the card's
 * look without knowing its layout.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Store;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

internal sealed class StoreCardTemplate : StoreViewTemplate<GUIStoreItemDisplay>
{
    /// <summary>
    /// Also the size of the buy button's touch area, so that area follows when the card changes
    /// size.
    /// </summary>
    public static Vector2 CardSize => new(StoreSprites.CardWidth, StoreSprites.CardHeight);

    protected override Vector2? Size => CardSize;

    /// <summary>
    /// Shared by the two item slots, which show their content in the same spot.
    /// </summary>
    private static Placement GoodsPlace => Center(0, 6, 288, 288);

    /// <summary>
    /// Shared by the buy button and the offerwall button, so one can replace the other without a
    /// shift.
    /// </summary>
    private static Placement ButtonPlace => Bottom(0, 18, 300, 100);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        (View.GeneralBackground, View.GeneralGradient) = (Color.Hex("2A52D0"), Color.Hex("86BEFF"));
        (View.MaterialBackground, View.MaterialGradient) = (Color.Hex("0F86B4"), Color.Hex("8CF0FF"));
        (View.CharacterTokenBackground, View.CharacterTokenGradient) = (Color.Hex("6E2CD8"), Color.Hex("DCA8FF"));
        (View.MainCurrenciesBackground, View.MainCurrenciesGradient) = (Color.Hex("E8741A"), Color.Hex("FFE27A"));
        // The renderers are given to the view together with the colour pairs above, so that it can
        // tint the face to suit the article.
        View.BackgroundInnerFrame = Root.Sprite(Art.Card, Root.Area).Get<SpriteRenderer>();
        View.BackgroundGradient = Root.Sprite(Art.CardLight, Root.Area).Get<SpriteRenderer>();
        // This group comes after the face and before the title and goods. An effect placed in it
        // can cover the face, as the blue one of the gem packs does, without hiding the rest.
        View.vfxParent = Root.Group(Root.Area).Named("Effect").Rect;

        Root.Outlined(LabelText.Localized(fields.Title), Top(0, 18, 310, 98)).Sized(40).Wrapped();
        // The card is the frame of its goods, so both slots host the unframed item.
        Root.Slot<ItemPackDisplaySlot>(fields.ItemSlot, GoodsPlace);
        Root.Slot<ItemPackDisplaySlot>(fields.ItemPackSlot, GoodsPlace);

        AddBuyButton(Root.Group(Root.Area).ShownBy(fields.NotCompletedComponent).InFrontOfSlots(), fields);
        Root.Group(Root.Area)
            .ShownBy(fields.OfferwallComponent)
            .Hidden()
            .PriceButton(fields.OfferwallPriceValue, fields.OnOfferwall, ButtonPlace, ButtonColor.Violet);
        AddSoldMark(Root.Group(Root.Area).ShownBy(fields.CompletedComponent).Hidden().InFrontOfSlots());

        var sale = Root.Sprite(ScreenSprite.SaleFlag, TopLeft(-14, 120, 180, 66)).ShownBy(fields.SaleComponent).Hidden().InFrontOfSlots();
        sale.Outlined(fields.SaleValue, Left(12, 0, 140, 60)).Sized(44);
    }

    /// <summary>
    /// The veil's name comes from the view class, so both sides use the same constant to refer to
    /// it.
    /// </summary>
    private static void AddSoldMark(Widget sold)
    {
        sold.Sprite(ScreenSprite.CardVeil, sold.Area).Named(GUIStoreItemDisplay.VeilName);
        var plate = sold.Plate(ScreenColors.Ink9.Fade(0.85f), Center(0, 18, 300, 108)).Tilted(8);
        // The plate is tilted by 8 degrees and the stamp follows as its child; its own tilt is set
        // to 0 so that the angles do not add up.
        plate.Stamp("Stamp_Sold", ScreenColors.Good, plate.Area).Tilted(0);
    }

    /// <summary>
    /// Creates one button with two skins and two hidden icons for the view to choose from. The
    /// touch area is offset by the negated position of the button, which centres it on the card and
    /// not on the button.
    /// </summary>
    private void AddBuyButton(Widget parent, StoreItemDisplayField fields)
    {
        var button = parent.PriceButton(fields.PriceValue, fields.OnBuy, ButtonPlace);
        View.BuyButton = button.Get<GUISkinnedButton>();
        (View.PriceSkin, View.VideoSkin) = (button.ButtonSkin(ButtonColor.Green), button.ButtonSkin(ButtonColor.Violet));
        button.Sized(50).Get<TextLabel>().SceneObject.Name = GUIStoreItemDisplay.PriceLabelName;
        View.NotificationIcon = button.Image(ScreenIcon.Bell, Center(0, 4, 72, 72)).Hidden().Object;
        View.VideoIcon = button.Image(ScreenIcon.Video, TopLeft(-14, -40, 72, 72)).Tilted(10).Hidden().Object;

        // The button's touch area covers the whole card.
        var touchArea = button.Get<BoxCollider2D>();
        (touchArea.FillsRect, touchArea.Size, touchArea.Offset) = (false, CardSize, -button.Rect.LocalPosition.AsVector2());
    }
}
