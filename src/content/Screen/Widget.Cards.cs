/*
 * Builds item cards, and the veil that marks one as locked, as child sprites of the current
 * widget. Measures are shares of the given place, except for the card's fixed frame width, so a
 * card keeps its proportions at different sizes.
 */
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    /// <summary>An item card with a 5:6 aspect ratio: an icon on a glow, and a footer for the amount.</summary>
    public Widget Card(CardRarity rarity, ScreenIcon icon, string amount, Placement place, string title = "")
    {
        var (width, height) = (place.Size.X, place.Size.Y);
        // The frame takes its width from both sides, so light, footer and texts stay inside it.
        var inner = width - 2 * ScreenSprites.CardFrame;
        // A title moves the icon up: on a card 360 high its centre is 28.8 above the middle
        // instead of 18.
        var iconHeight = height * (title == "" ? 0.05f : 0.08f);
        var card = Sprite("Card", Parts.Card(rarity), place);
        card.Sprite("Light", Parts[ScreenSprite.CardLight], Placement.Center(inner, height - 2 * ScreenSprites.CardFrame));
        card.Sprite("Foot", Parts[ScreenSprite.CardFoot], Placement.Bottom(0, ScreenSprites.CardFrame, inner, height * 0.215f));
        card.Icon(icon, Placement.Center(width * 0.6f, width * 0.6f, 0, iconHeight));
        // An empty amount adds no "Amount" child, though the footer stays.
        if (amount != "")
            card.Text(
                    kit.Texts.Outlined with
                    {
                        Size = height * 0.135f,
                    },
                    amount,
                    Placement.Bottom(0, ScreenSprites.CardFrame, inner * 0.94f, height * 0.215f),
                    HorizontalAlign.Center
                )
                .Named("Amount");
        if (title != "")
            card.Text(
                    kit.Texts.Outlined with
                    {
                        Size = height * 0.083f,
                    },
                    title,
                    Placement.Top(0, height * 0.065f, inner * 0.8f, height * 0.12f),
                    HorizontalAlign.Center
                )
                .Named("Title");
        return card;
    }

    /// <summary>A dark overlay with a padlock, for a card that is not available yet.</summary>
    public Widget Lock(Placement place)
    {
        var veil = Sprite("Locked", Parts[ScreenSprite.CardVeil], place);
        // On a place of 300 by 360 the padlock is 144 square and 25.2 above the centre.
        veil.Icon(ScreenIcon.Lock, Placement.Center(place.Size.X * 0.48f, place.Size.X * 0.48f, 0, place.Size.Y * 0.07f));
        return veil;
    }
}
