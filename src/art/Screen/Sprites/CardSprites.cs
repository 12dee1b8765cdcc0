/*
 * Paints the layers of an item card: a framed background per rarity, a light, a footer and a veil.
 * Each layer is a sprite of its own, so they agree only through repeated measures such as corner
 * radii and cuts. ShadesOf is the one source of a rarity's colours, and Name gives the matching
 * sprite its name; both are public for use outside the class.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Item card sprites: a frame in the rarity's colour, a glow behind the icon and a footer for the amount.</summary>
internal static class CardSprites
{
    private const float Width = 140;
    private const float Height = 256;
    private const float LightWidth = 178;
    private const float LightHeight = 224;

    /// <summary>Width of the card's frame.</summary>
    public const float Frame = 11;

    /// <summary>
    /// One card is made per CardRarity value, so a new value gets a sprite without a change here.
    /// ShadesOf then gives it the gold shades of its last arm.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
        [
            .. Enum.GetValues<CardRarity>()
                .Select(rarity => new SpriteRecipe(Name(rarity), Width, Height, 36, 64, 64, painter => Card(painter, rarity))),
            new(ScreenSprite.CardLight, LightWidth, LightHeight, 0, 0, 0, Light),
            new(ScreenSprite.CardFoot, 60, 60, 0, 24, 24, Foot),
            new(ScreenSprite.CardVeil, Width, 140, 8, 64, 64, Veil),
        ];

    public static string Name(CardRarity rarity) => $"card {rarity}";

    /// <summary>The frame's highlight, top and bottom colours.</summary>
    public static (Color Light, Color Top, Color Foot) ShadesOf(CardRarity rarity) =>
        rarity switch
        {
            CardRarity.Common => (Color.Hex("C9D8FA"), Color.Hex("8FA6DC"), Color.Hex("4A63A6")),
            CardRarity.Rare => (Color.Hex("BDF0FF"), Color.Hex("5FD3FF"), Color.Hex("1B6FE0")),
            CardRarity.Epic => (Color.Hex("EBCBFF"), Color.Hex("C07BFF"), Color.Hex("6A26D9")),
            _ => (Color.Hex("FFF0B0"), Color.Hex("FFD45A"), Color.Hex("F07A12")),
        };

    private static void Card(Painter painter, CardRarity rarity)
    {
        var (light, top, foot) = ShadesOf(rarity);
        // Veil repeats the radius 30 and the cut 46; change them together, or the veil no longer
        // follows the frame's corners.
        using var frame = CutCorner.Outline(0, 0, Width, Height, 30, 46);
        // Insetting by 11 on each side leaves 118 by 234. The radius of 21 is the one Foot uses
        // for its lower corners.
        using var inner = CutCorner.Outline(Frame, Frame, Width - 2 * Frame, Height - 2 * Frame, 21, 40);
        painter.Blur(frame, Shadow.Fade(0.45f), 14, 0, 12);
        painter.Outline(frame, Ink9, 14);
        painter.Fill(frame, PanelSprites.SlicedGradient(light, top, foot));
        painter.Fill(inner, PanelSprites.SlicedGradient(top, top.Mix(foot, 0.5f), foot));
    }

    /// <summary>Covers the card's inner area: a bright centre, eight fading rays and the icon's ground shadow.</summary>
    private static void Light(Painter painter)
    {
        const float x = LightWidth / 2;
        const float y = LightHeight * 0.42f;
        var white = Color.White;
        using var inner = CutCorner.Outline(0, 0, LightWidth, LightHeight, 18, 34);
        // This clip lasts until the method ends. It is needed because the glow's radius of 124 and
        // the rays' length of 200 go past the sprite's edges.
        using var _ = painter.Clip(inner);
        painter.Circle(x, y, 124, Brush.Radial(white.Fade(0.5f), white.Fade(0)));
        for (var ray = 0; ray < 8; ray++)
        {
            // The rays start 45 degrees apart, and each is 0.26 radians wide, about 15 degrees, so
            // about 30 degrees stay dark between two of them.
            var (fromSin, fromCos) = MathF.SinCos(ray * MathF.PI / 4 + 0.2f);
            var (toSin, toCos) = MathF.SinCos(ray * MathF.PI / 4 + 0.46f);
            // The triangle's far side is about 198 from the centre, beyond the circle's radius of
            // 170, so a ray ends in the gradient's fade and not in a straight edge.
            using var shape = Paths.Polygon(x, y, x + 200 * fromCos, y + 200 * fromSin, x + 200 * toCos, y + 200 * toSin);
            using (painter.Clip(shape))
                painter.Circle(x, y, 170, Brush.Radial(white.Fade(0.1f), white.Fade(0.1f), white.Fade(0)));
        }
        painter.Blur(Paths.Oval(x, y + 60, 50, 10), Color.Hex("0A0F30").Fade(0.55f), 8);
    }

    /// <summary>Square at the top; the lower corners match the card's inner area.</summary>
    private static void Foot(Painter painter)
    {
        using var _ = painter.Clip(0, 0, 60, 60);
        // The box starts 30 above the sprite, so its upper rounded corners, which end at -9, are
        // clipped away and the top stays square.
        painter.Box(0, -30, 60, 90, Ink9.Fade(0.62f), 21);
    }

    /// <summary>The overlay of a locked card.</summary>
    private static void Veil(Painter painter) => painter.Fill(CutCorner.Outline(0, 0, Width, 140, 30, 46), Ink9.Fade(0.55f));
}
