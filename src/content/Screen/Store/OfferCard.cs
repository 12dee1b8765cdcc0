using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Store;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <summary>The card of a special offer, in the store and in the starter pack popup.</summary>
internal static class OfferCard
{
    /// <summary>The setter moves the item slots in the units of full-size cards, so their row is scaled as a whole.</summary>
    private const float ItemScale = 0.72f;
    private const float ItemPitch = 250;
    private const float FootHeight = 186;

    public static Vector2 Size => new(OfferPosters.Width, OfferPosters.Height);

    public static void Fill(Widget card, StoreSpecialOfferFields row, bool showsAgent)
    {
        card.Picture(row.Background, card.Area);
        if (showsAgent)
        {
            card.Picture(row.CharacterIcon, BottomRight(24, FootHeight - 24, 456, 456));
            card.ItemSlot(row.CharacterSlot, BottomRight(30, FootHeight - 60, 240 * ItemScale, 288 * ItemScale));
        }

        card.Headline(LabelText.Localized(row.Title), TopLeft(48, 36, 720, 96), HorizontalAlign.Left).Sized(72);
        card.Outlined(LabelText.Localized(row.Description), TopLeft(48, 138, 528, 156), HorizontalAlign.Left).Wrapped(VerticalAlign.Top);
        AddItems(card.Group(Center(-192, -54, 0, 0)).Scaled(ItemScale), row, showsAgent);

        var burst = card.Group(TopRight(-6, -6, 204, 204)).Tilted(-12).ShownBy(row.Discount);
        burst
            .Sprite(ScreenSprite.Burst, burst.Area)
            .Pulsing(scale: 1.06f, seconds: 1.2f)
            .Title(row.Discount, Center(0, 0, 164, 84))
            .Sized(58);

        card.Image(ScreenIcon.Clock, Left(114, -240, 54, 54)).ShownBy(row.Icon);
        card.Outlined(row.Time, BottomLeft(24, 20, 234, 94)).Sized(38).Wrapped().Tinted(ScreenColors.Gold);
        card.Well(BottomRight(54, 53, 168, 80)).ShownBy(row.Count).Hidden().Outlined(row.Count, Center(0, 0, 144, 60));
        card.PriceButton(row.PriceValue, row.OnBuy, Bottom(0, 28, 480, 130)).Sized(64);
    }

    private static void AddItems(Widget items, StoreSpecialOfferFields row, bool showsAgent)
    {
        foreach (
            var (slot, x) in (ReadOnlySpan<(DataField, float)>)[(row.ItemSlot1, 0), (row.ItemSlot2, -ItemPitch), (row.ItemSlot3, ItemPitch)]
        )
            items.ItemSlot(slot, Center(x, 0, Places.CardSize.X, Places.CardSize.Y));

        // On an agent's card, the fourth content is the token, and the plus leads to it.
        items.Sprite(ScreenSprite.Plus, Center(showsAgent ? 400 : 420, 0, 84, 84)).ShownBy(row.MoreItems).Hidden().InFrontOfSlots();
    }
}
