/*
 * Paints one background per special offer and wraps it in a sprite. CreateSprite asks the art
 * cache for the picture and passes Paint as the way to make it; Paint takes two colours and a hero
 * painter from DesignOf. The scene is built from back to front inside a clipped frame, in units of
 * which 100 make up the height. The random skylines are seeded by the offer, so a poster looks the
 * same each time it is painted.
 */
using Talvo.Art.Painting;
using Talvo.Art.Screen.Icons;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Store;

/// <summary>
/// The backgrounds of the special offers' cards: goods in a sunburst on the right, room for text on the left, and a dark footer.
/// </summary>
public static class OfferPosters
{
    public const float Width = 1008;
    public const float Height = 744;

    /// <summary>Posters are painted in a box that is 100 high.</summary>
    private const float BoxWidth = 100 * Width / Height;
    /// <summary>
    /// The hero's box runs from 75 to 131 across and from 19 to 75 down, so it ends exactly at the
    /// footer.
    /// </summary>
    private const float HeroX = 103;
    private const float HeroY = 47;
    private const float HeroSize = 56;
    private const float FootY = 75;

    /// <summary>
    /// The name serves as texture path, cache key and sprite name, so renaming an enum member
    /// changes all three.
    /// </summary>
    public static string NameOf(OfferPoster poster) => $"poster {poster}";

    public static Sprite CreateSprite(OfferPoster poster)
    {
        var name = NameOf(poster);
        var texture = ScreenTexture.FromFile($"screen/{name}", ArtCache.Get($"screen/{name}", $"{poster}", () => Paint(poster)));
        return new(texture, new(0, 0, texture.Width, texture.Height), ScreenSprites.PixelsPerUnit) { Name = name };
    }

    /// <summary>
    /// Gives the hex colours of the light and the background, and a painter for the 100 by 100 box
    /// of the hero. The last case catches Yarla and any value without a case of its own. The first
    /// kit's large pieces make two rows of five, so its three icons repeat as gear, coin, token,
    /// gear, coin.
    /// </summary>
    private static (string Light, string Dark, Action<Painter> Hero) DesignOf(OfferPoster poster) =>
        poster switch
        {
            OfferPoster.FirstKit => (
                "5CE0FF",
                "1648C0",
                painter => Heaps.Case(painter, new([SupplyIcons.Gear(0), CurrencyIcons.Coin, AgentIcons.TokenRennik1]), pieceSize: 32)
            ),
            OfferPoster.Welcome => ("FFC24A", "D42A52", painter => Heaps.Chest(painter, Goods.Riches, "4F86F0", "1E3690")),
            OfferPoster.Comeback => ("FF7AD0", "4A1CAE", painter => Heaps.Vault(painter, Goods.Riches)),
            OfferPoster.NoAds => ("7CF0C0", "0E5E7A", NoAds),
            OfferPoster.Gizmos => ("6CF0E0", "14549E", Supplies(SupplyIcons.Gizmo)),
            OfferPoster.Gears => ("FFD06A", "B8421E", Supplies(SupplyIcons.Gear)),
            OfferPoster.Chemicals => ("B8F56A", "0E6E52", Supplies(SupplyIcons.Flask)),
            OfferPoster.Rennik => ("FFA070", "B01E46", Reticle),
            OfferPoster.Dravel => ("6CF0CC", "125480", Reticle),
            _ => ("FF9AD0", "5A1CA0", Reticle),
        };

    private static byte[] Paint(OfferPoster poster)
    {
        var (lightHex, darkHex, hero) = DesignOf(poster);
        var (light, dark) = (Color.Hex(lightHex), Color.Hex(darkHex));
        using var painter = new Painter((int)(Width * ScreenSprites.PixelsPerUnit), (int)(Height * ScreenSprites.PixelsPerUnit));
        // From here on 100 units span the height and 100 * 1008 / 744 = 135.5 the width, whatever
        // the pixel density.
        painter.Canvas.Scale(Height * ScreenSprites.PixelsPerUnit / 100);

        // The margin of at least 1.6 leaves room for the outlines around the frame.
        using var frame = CutCorner.Outline(1.6f, 1.6f, BoxWidth - 3.4f, 96.6f, radius: 5, cut: 9);
        using (painter.Clip(frame))
        {
            painter.Box(0, 0, BoxWidth, 100, dark);
            Sunburst(painter, light);
            // The far skyline is taller and paler, and the near one covers its foot. Adding 20 to
            // the seed gives the two different shapes, and no poster shares a seed with another,
            // as the enum's numbers stay below 20.
            Skyline(painter, dark.Darker(0.2f).Fade(0.55f), light, seed: (int)poster, height: 26);
            Skyline(painter, dark.Darker(0.5f), light, seed: (int)poster + 20, height: 14);
            // Darkens the left for the text and fades out at 90, so the hero is barely touched.
            painter.Box(0, 0, 90, 100, Brush.Horizontal(dark.Darker(0.55f).Fade(0.6f), dark.Fade(0)));
            using (painter.Placed(HeroX - HeroSize / 2, HeroY - HeroSize / 2, HeroSize))
                hero(painter);
            foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(77, 33, 2.6f), (129, 40, 2.2f), (96, 17, 1.8f)])
                painter.Sparkle(x, y, radius, Color.White);
            // The footer follows the hero and the skylines to cover whatever hangs below its upper
            // edge.
            painter.Box(0, FootY, BoxWidth, 100 - FootY, Brush.Vertical(ScreenColors.Ink7, ScreenColors.Ink9));
            painter.Box(0, FootY, BoxWidth, 0.6f, light);
        }
        // The outlines wait until the clip has ended, as it would cut off their outer half. The
        // thinner gold line leaves a dark border on both sides.
        painter.Outline(frame, ScreenColors.Ink9, 3);
        painter.Outline(frame, ScreenColors.Gold, 1.2f);
        return painter.ToPng();
    }

    private static void Sunburst(Painter painter, Color light)
    {
        painter.Circle(HeroX, HeroY, 80, Brush.Radial(light, light.Fade(0.45f), light.Fade(0)));
        var rayBrush = Brush.Vertical(Color.White.Fade(0), Color.White.Fade(0.26f));
        // The farthest corner of the poster is about 116 away, so rays of 130 reach every edge and
        // the clip trims them.
        painter.Rays(HeroX, HeroY, count: 14, length: 130, halfWidth: 13, rayBrush, turn: 90);
        painter.Circle(HeroX, HeroY, 34, Brush.Radial(Color.White.Fade(0.7f), Color.White.Fade(0)));
    }

    private static void Skyline(Painter painter, Color wall, Color window, int seed, float height)
    {
        // Each building draws its numbers from the same sequence, so adding or moving a random
        // call changes every later one.
        var random = new Random(seed);
        for (var x = 0f; x < BoxWidth; )
        {
            // Widths of 6 to 12 place the buildings side by side until they pass the right edge.
            // With a height of 26 the walls start between 75 - 26 = 49 and 75 - 10.4 = 64.6.
            var (width, top) = (random.Between(6, 12), FootY - height * random.Between(0.4f, 1));
            // The roof is either flat or has a peak 3 units high.
            painter.Fill(Paths.Polygon(x, FootY, x, top, x + width / 2, top - random.Next(2) * 3, x + width, top, x + width, FootY), wall);
            // Starting at most at width - 2, a window 1.1 wide stays within its wall.
            painter.Box(x + random.Between(1, width - 2), top + 2, 1.1f, 1.8f, window.Fade(0.6f));
            x += width;
        }
    }

    /// <summary>
    /// Two variants of an icon alternate over the five large pieces of the crate.
    /// </summary>
    private static Action<Painter> Supplies(Func<int, Action<Painter>> icon) =>
        painter => Heaps.Crate(painter, new([icon(2), icon(1)]), pieceSize: 34);

    private static void NoAds(Painter painter)
    {
        painter.Rod(Shape("M36 12 L50 28 L66 10"), "C9D8FA", 2.2f, edge: 1.6f);
        painter.Solid(Paths.RoundedBox(14, 27, 72, 54, 9), "C592FF", "6A2CE0");
        painter.Solid(Paths.RoundedBox(21, 34, 58, 40, 6), "294187", "13204A", edge: 1.4f);
        painter.Fill(Paths.Polygon(42, 43, 62, 54, 42, 65), Color.White);
        // The circle ends at 49.9 rather than 50, because an arc that ends where it starts draws
        // nothing. The slash runs 41.7 to each side of the centre at 50, 52 and so meets the ring
        // of radius 42.
        painter.Rod(Shape("M50 10 A42 42 0 1 1 49.9 10 M20.5 22.5 L79.5 81.5"), "F62E48", 8, edge: 2);
    }

    /// <summary>Paints the reticle that appears behind the agent's bust.</summary>
    private static void Reticle(Painter painter)
    {
        // The arcs cover 20 to 70 degrees of each quarter, which leaves gaps of 40 degrees centred
        // on the axes.
        painter.Ring(50, 50, 50, 2, Color.White.Fade(0.6f));
        for (var quarter = 0; quarter < 4; quarter++)
            painter.Arc(50, 50, 57, from: quarter * 90 + 20, degrees: 50, width: 3.5f, Color.White.Fade(0.45f));
    }
}
