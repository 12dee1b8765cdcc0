/*
 * Paints the league emblems into one texture and returns a sprite for each. The table of Emblem
 * records drives everything: its colours, feather count and flags decide which ornaments Paint
 * adds and how much room the shield gets. CreateSprites builds the atlas once for painting and
 * once for cutting out sprites, and finds them again through NameOf.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Illustrations;

/// <summary>The emblems of the five leagues, from bronze to diamond. Each has a richer outline than the one before.</summary>
public static class LeagueEmblems
{
    private const float Size = 360;
    private const float Edge = 2.6f;

    /// <summary>
    /// The position is the league: index 0 becomes "league 1". Reordering the rows changes which
    /// league gets which emblem.
    /// </summary>
    private static readonly Emblem[] All =
    [
        new(Light: "FFC08A", Dark: "B85A26", FieldTop: "A8502A", FieldBottom: "5E2618", Feathers: 0),
        new(Light: "FFFFFF", Dark: "8FA3D4", FieldTop: "6C84C4", FieldBottom: "2E4080", Feathers: 2),
        new(Light: "FFF09A", Dark: "F08A12", FieldTop: "F2503E", FieldBottom: "9E1230", Feathers: 3),
        new(Light: "E8FFF8", Dark: "46C4B0", FieldTop: "1E9C9C", FieldBottom: "0E4660", Feathers: 4) { HasCrown = true },
        new(Light: "E6FBFF", Dark: "4AA8FF", FieldTop: "9A5CFF", FieldBottom: "3A1C9E", Feathers: 5) { HasCrown = true, HasGem = true },
    ];

    /// <summary>Returns the sprites, lowest league first.</summary>
    public static Sprite[] CreateSprites()
    {
        var texture = ScreenTexture.Paint("screen/leagues", () => Atlas().Paint());
        // This second atlas must have the same layout as the one that was painted. Both come from
        // Atlas(), with the same width, recipes and order.
        var sprites = Atlas().CreateSprites(texture);
        return [.. All.Select((_, index) => sprites[NameOf(index + 1)].Sprite)];
    }

    /// <param name="league">From 1 to 5.</param>
    public static string NameOf(int league) => $"league {league}";

    private static SpriteAtlas Atlas() =>
        new(
            width: 1024,
            All.Select((emblem, index) => IllustrationRecipes.Recipe(NameOf(index + 1), painter => Paint(painter, emblem), Size))
        );

    /// <summary>
    /// Wings and crown are painted first so that the shield covers their inner ends.
    /// </summary>
    private static void Paint(Painter painter, Emblem emblem)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            using (painter.Mirrored(side, 50))
                Wing(painter, emblem);
        if (emblem.HasCrown)
            Crown(painter, emblem);

        // The shield leaves room for the ornaments around it.
        var size = emblem.HasCrown ? 84 : 100 - 4 * emblem.Feathers;
        // Each feather takes 4 units off the shield, which stays centred: 3 feathers give a size
        // of 88 at offset 6. A crown fixes the size at 84 and moves the top down to 17, whatever
        // the feather count.
        using (painter.Placed(50 - size / 2f, emblem.HasCrown ? 17 : 50 - size / 2f, size))
            Shield(painter, emblem);
    }

    private static void Wing(Painter painter, Emblem emblem)
    {
        const float spacing = 11;
        // Goes from the lowest feather to the highest, so that each overlaps the one below. Lower
        // feathers start further in and are smaller. With 5 feathers the lowest is at (53, 73.5)
        // with size 88 and the highest at (63, 29.5) with size 100. The 4.5 per feather lifts a
        // longer fan to keep it centred near the same height. Zero feathers draw nothing.
        for (var feather = emblem.Feathers - 1; feather >= 0; feather--)
            using (painter.Placed(63 - 2.5f * feather, 52 - 4.5f * emblem.Feathers + spacing * feather, 100 - 3 * feather))
                painter.Solid(Shape("M0 3 Q24 0 38 -15 Q40 12 0 19 Z"), emblem.Light, emblem.Dark, edge: 2.2f);
    }

    private static void Crown(Painter painter, Emblem emblem)
    {
        // The base at y 32 ends up behind the shield, whose rim begins at 17 + 5 × 0.84 = 21.2 in
        // the middle.
        painter.Solid(Paths.Polygon(33, 32, 28, 10, 41, 17, 50, 3, 59, 17, 72, 10, 67, 32), "FFF09A", "F08A12", edge: 2.2f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(28, 9), (50, 3), (72, 9)])
            painter.Solid(Paths.Disc(x, y, 3), emblem.Light, emblem.Dark, edge: 1.8f);
    }

    private static void Shield(Painter painter, Emblem emblem)
    {
        var rim = Shape("M50 5 Q66 16 85 17 V52 Q85 80 50 96 Q15 80 15 52 V17 Q34 16 50 5 Z");
        var field = Shape("M50 15.5 Q63 23 76.5 25 V52 Q76.5 73.5 50 86.5 Q23.5 73.5 23.5 52 V25 Q37 23 50 15.5 Z");
        painter.Solid(rim, emblem.Light, emblem.Dark, Edge);
        // Darkens the right half of the metal. The box is larger than the shield and needs the
        // clip.
        using (painter.Clip(rim))
            painter.Box(50, 0, 50, 100, Color.Hex(emblem.Dark).Darker(0.3f).Fade(0.25f));
        painter.Outline(field, Ink, Edge);
        painter.Fill(field, Brush.Vertical(Color.Hex(emblem.FieldTop), Color.Hex(emblem.FieldBottom)));
        using (painter.Clip(field))
            painter.Fill(Shape("M10 10 H82 L10 74 Z"), Color.White.Fade(0.12f));
        if (emblem.HasGem)
            Gem(painter);
        else
            painter.Solid(Paths.Star(50, 51, 21, 9.5f), emblem.Light, emblem.Dark, edge: 2);
        // The radius grows with the rank, from 5 without feathers to 10 with five.
        painter.Sparkle(78, 21, 5 + emblem.Feathers, Color.White);
    }

    private static void Gem(Painter painter)
    {
        // The facets below reuse these corners and meet along y 46 and at the tip (50, 73). Move
        // the points together, or gaps appear between the facets.
        painter.Solid(Paths.Polygon(38, 33, 62, 33, 72, 46, 50, 73, 28, 46), "D8FBFF", "2CA8F5", edge: 2);
        painter.Fill(Paths.Polygon(41, 46, 50, 33, 59, 46), Color.White.Fade(0.85f));
        painter.Fill(Paths.Polygon(41, 46, 59, 46, 50, 73), Color.White.Fade(0.4f));
        painter.Fill(Paths.Polygon(59, 46, 72, 46, 50, 73), Color.Hex("1B6FE0").Fade(0.55f));
    }

    /// <summary>The colours are RRGGBB strings: the metal's gradient, then the field's.</summary>
    private sealed record Emblem(string Light, string Dark, string FieldTop, string FieldBottom, int Feathers)
    {
        public bool HasCrown { get; init; }
        public bool HasGem { get; init; }
    }
}
