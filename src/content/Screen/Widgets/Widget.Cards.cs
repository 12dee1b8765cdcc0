using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <content>Cards, photos and stamps.</content>
internal sealed partial class Widget
{
    /// <summary>
    /// An item card, 240 by 288: an image on a glow, and a footer for the amount. The returned widget's sprite is the frame.
    /// </summary>
    public Widget Card(CardRarity rarity, ImageSource image, Placement place, LabelText? amount = null)
    {
        const float frame = ScreenSprites.CardFrame;
        var card = EmptyCard(rarity, place);
        var (width, height) = (card.Width, card.Height);
        card.Image(image, Placement.Center(0, amount == null ? 0 : height * 0.09f, width * 0.62f, width * 0.62f));
        if (amount != null)
        {
            var footer = card.Sprite(ScreenSprite.CardFoot, Placement.Bottom(0, frame, width - 2 * frame, height * 0.235f));
            footer.Outlined(amount.Value, Placement.Center(0, 0, footer.Width - 8, footer.Height)).Sized(54);
            if (amount.Value.Field is { } field)
                footer.ShownBy(field);
        }
        return card;
    }

    /// <summary>A card's frame and glow.</summary>
    public Widget EmptyCard(CardRarity rarity, Placement place)
    {
        const float inset = 2 * ScreenSprites.CardFrame;
        var card = Fixed(place).Drawing(Sprites.Card(rarity));
        card.Sprite(ScreenSprite.CardLight, Placement.Center(0, 0, card.Width - inset, card.Height - inset));
        return card;
    }

    /// <summary>A dark overlay with a padlock, for a card that is not available yet.</summary>
    public Widget Lock(Placement place)
    {
        var veil = Sprite(ScreenSprite.CardVeil, place);
        var size = MathF.Min(veil.Width, veil.Height) * 0.48f;
        veil.Image(ScreenIcon.Lock, Placement.Center(0, veil.Height * 0.07f, size, size));
        return veil;
    }

    /// <summary>A tilted 4:3 photo with a white border and a paper clip. The rectangle is that of the picture.</summary>
    public Widget Photo(ImageSource picture, Placement place, LabelText? caption = null, float tilt = 3)
    {
        const float border = 12;
        var photo = Fixed(place).Tilted(tilt);
        photo.Fill(ScreenColors.Ink7, photo.Area);
        photo.Picture(picture, photo.Area);
        if (caption != null)
        {
            photo.Fill(ScreenColors.Ink9.Fade(0.82f), Placement.Bottom(0, 0, photo.Width, 64));
            photo.Outlined(caption.Value, Placement.Bottom(0, 6, photo.Width - 24, 54));
        }
        photo.Sprite(ScreenSprite.PhotoFrame, Placement.Center(0, 0, photo.Width + 2 * border, photo.Height + 2 * border));
        photo.Sprite(ScreenSprite.Clip, Placement.TopLeft(24, -40, 44, 108)).Tilted(-8);
        return photo;
    }

    /// <summary>A rubber stamp that lands each time it is shown.</summary>
    public Widget Stamp(LabelText word, Color color, Placement place)
    {
        var stamp = Sprite(ScreenSprite.StampFrame, place).Tinted(color).Tilted(8).Entering(0.16f, scale: 1.6f);
        stamp.Title(word, Placement.Center(0, 0, stamp.Width * 0.84f, stamp.Height * 0.7f)).Tinted(color).UpperCase();
        return stamp;
    }
}
