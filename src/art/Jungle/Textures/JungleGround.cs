using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Jungle.Textures;

/// <summary>Ground texture with road, grass, flagstones and a bridge deck side by side.</summary>
public static class JungleGround
{
    private const int Size = GroundTexture.Height;
    private const int GrassLeft = GroundTexture.SurroundingsLeft;
    private const int FlagstoneLeft = GrassLeft + 192;
    private const int DeckLeft = FlagstoneLeft + 96;

    public static readonly UvArea Grass = Between(GrassLeft, FlagstoneLeft);
    public static readonly UvArea Flagstones = Between(FlagstoneLeft, DeckLeft);

    /// <summary>Planks as wide as the road, with its lane lines.</summary>
    public static readonly UvArea Deck = Between(DeckLeft, GroundTexture.Width);

    public static byte[] Image() => ArtCache.Get("jungle/ground", Paint);

    /// <summary>Leaves a margin, so that neighbouring strips do not bleed in.</summary>
    private static UvArea Between(int left, int right) => GroundTexture.Strip(left + 6, right - left - 12);

    private static byte[] Paint()
    {
        var random = new Random(4);
        using var painter = new Painter(GroundTexture.Width, Size);
        painter.Canvas.Clear(Color.Hex("9AA870").ToSkia());
        GroundTexture.PaintRoads(
            painter,
            random => PaintRoad(painter, random),
            (110, random => painter.PaintLitter(16, new(9, 4), JungleColors.Leaves, random)),
            (256, random => painter.PaintCrack(JungleColors.Stone, random)),
            (256, random => painter.PaintMosaic(JungleColors.Stone, Color.Hex("A8CDBB"), points: 8, random)),
            (400, random => painter.PaintCrack(JungleColors.Stone, random)),
            (380, random => painter.PaintLitter(18, new(9, 4), JungleColors.Leaves, random)),
            (100, random => painter.PaintCrack(JungleColors.Stone, random)),
            (250, random => painter.PaintLitter(14, new(9, 4), JungleColors.Leaves, random))
        );
        PaintGrass(painter, random);
        painter.PaintSlabs(
            FlagstoneLeft,
            DeckLeft - FlagstoneLeft,
            Size,
            new(JungleColors.Stone, JungleColors.DarkStone, Rows: 12, Shortest: 50, Longest: 96, Joint: 2),
            random
        );
        painter.PaintBoards(DeckLeft, new(GroundTexture.Width - DeckLeft, Size), count: 20, random);
        foreach (var line in GroundTexture.LaneLines)
            painter.Box(Deck.At(line / GroundTexture.RoadWidth, 0).X * GroundTexture.Width - 1.5f, 0, 3, Size, Color.White.Fade(0.8f));
        return painter.ToPng();
    }

    private static void PaintRoad(Painter painter, Random random)
    {
        const int width = GroundTexture.RoadWidth;
        const float mossSpread = 13;
        const float border = 24;
        const int borderTile = 32;
        painter.Box(0, 0, width, Size, Color.Hex("9AA870"));
        var corners = painter.PaintFlagstones(
            border,
            width - border,
            Size,
            columns: 6,
            rows: 14,
            Color.Hex("F2E4CC"),
            Color.Hex("DCC8A8"),
            random
        );
        corners.RemoveAll(corner => corner.Y is < mossSpread or > Size - mossSpread);
        for (var patch = 0; patch < 34; patch++)
        {
            var corner = random.Pick<Vector2>([.. corners]);
            painter.PaintMoss(corner.X, corner.Y, mossSpread, random);
        }
        foreach (var line in GroundTexture.LaneLines)
            painter.PaintInlay(line, width: 7.2f, length: 64, joint: Color.Hex("7E8C56"));
        foreach (var x in (ReadOnlySpan<float>)[0, width - border])
        {
            painter.Box(x, 0, border, Size, JungleColors.DarkJade);
            for (var y = 0; y < Size; y += borderTile)
            {
                var color = y % (4 * borderTile) == 0 ? Color.Hex("FFC85A") : Color.Hex("4FC4B4");
                painter.Box(x + 2, y + 2, border - 4, borderTile - 4, color, cornerRadius: 4);
                painter.Box(x + 7, y + 9, border - 14, borderTile - 18, color.Darker(0.2f), cornerRadius: 3);
            }
        }
        painter.Mottle(0, 0, width, Size, random, strength: 0.05f, size: 70);
    }

    private static void PaintGrass(Painter painter, Random random)
    {
        const int width = FlagstoneLeft - GrassLeft;
        var (dark, light) = (Color.Hex("3C8440"), Color.Hex("8CBE4C"));
        using var _ = painter.Clip(GrassLeft, 0, width, Size);
        painter.Box(GrassLeft, 0, width, Size, dark.Mix(light, 0.4f));
        Scatter(count: 70, (x, y) => painter.Circle(x, y, 46, Brush.Radial(dark.Fade(0.6f), dark.Fade(0))));
        Scatter(count: 2600, (x, y) => painter.Oval(x, y, 1.6f, 7, dark.Mix(light, x % 1)));
        Scatter(count: 46, (x, y) => painter.Oval(x, y, 3, 4, x % 1 < 0.5f ? Color.White : JungleColors.Gold));

        // Paints each spot again one texture height above and below, so that the strip tiles.
        void Scatter(int count, Action<float, float> paint)
        {
            for (var spot = 0; spot < count; spot++)
            {
                var (x, y) = (GrassLeft + random.Between(0, width), random.Between(0, Size));
                for (var repeat = -1; repeat <= 1; repeat++)
                    paint(x, y + repeat * Size);
            }
        }
    }
}
