/*
 * Paints the ground texture and defines the UV strips that address it. The strips lie side by side
 * from GroundTexture.SurroundingsLeft, each left edge derived from the one before, so widening one
 * shifts all that follow. Both the areas and the painting code use these edges. Paint fills the
 * road through GroundTexture.PaintRoads, then the surroundings from left to right, and Image
 * passes it to ArtCache.
 */
using SkiaSharp;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <summary>Ground texture with road, lawn, stone paving, asphalt, gutter and brick paving side by side.</summary>
public static class CapitalGround
{
    private const int Size = GroundTexture.Height;
    private const float LawnLeft = GroundTexture.SurroundingsLeft;
    private const float PavingLeft = LawnLeft + 192;
    private const float GutterLeft = PavingLeft + 80;
    private const float AsphaltLeft = GutterLeft + 32;
    private const float BricksLeft = AsphaltLeft + 96;

    /// <summary>Keeps the colours of neighbouring strips from bleeding in at lower mip levels.</summary>
    private const float Inset = 8;

    /// <summary>
    /// Strips are painted to their full width but sampled 8 pixels in from both edges: 176 of the
    /// lawn's 192 pixels, 64 of the paving's 80.
    /// </summary>
    public static readonly UvArea Lawn = Between(LawnLeft, PavingLeft);
    public static readonly UvArea Paving = Between(PavingLeft, GutterLeft);

    /// <summary>The edge of an asphalt road, from the solid line to the kerb.</summary>
    public static readonly UvArea Gutter = GroundTexture.Strip(GutterLeft + 4, AsphaltLeft - GutterLeft - 8);

    /// <summary>
    /// The right half of an asphalt lane, from its centre to the middle of the dashed line. The left half is its mirror image.
    /// </summary>
    public static readonly UvArea Asphalt = Between(AsphaltLeft, BricksLeft);

    /// <summary>Plain white, for road markings that are separate quads.</summary>
    public static readonly UvArea Marking = GroundTexture.Strip(BricksLeft - Inset - 4, 4) with { Bottom = 0.9f, Top = 0.9f };
    public static readonly UvArea Bricks = Between(BricksLeft, GroundTexture.Width);

    private static readonly Color Stone = Color.Hex("EBE1D6");
    private static readonly Color[] Petals = [Color.Hex("FFE9F1"), Color.Hex("FFD3E4"), Color.Hex("F9BFD6")];

    public static byte[] Image() => ArtCache.Get("capital/ground", Paint);

    /// <summary>
    /// A strip has to be wider than twice the inset, or nothing is left to sample.
    /// </summary>
    private static UvArea Between(float left, float right) => GroundTexture.Strip(left + Inset, right - left - 2 * Inset);

    private static byte[] Paint()
    {
        var random = new Random(4);
        using var painter = new Painter(GroundTexture.Width, Size);
        painter.Canvas.Clear(Color.Hex("C4B8BC").ToSkia());
        // The callbacks use the generator that PaintRoads hands them, which hides the outer
        // variable of the same name. Changes to the road's decoration therefore don't alter the
        // lawn, slabs or bricks, which draw from the outer one.
        GroundTexture.PaintRoads(
            painter,
            random => PaintRoad(painter, random),
            (100, random => painter.PaintCrack(Stone, random)),
            (180, random => painter.PaintLitter(46, new(5, 3.4f), Petals, random)),
            (256, random => painter.PaintMosaic(Stone, Color.Hex("B4C0D6"), points: 5, random)),
            (390, random => painter.PaintLitter(40, new(5, 3.4f), Petals, random)),
            (412, _ => painter.PaintDrain(Color.Hex("D5D3D8"))),
            (256, random => painter.PaintCrack(Stone, random)),
            (100, _ => painter.PaintDrain(Color.Hex("D5D3D8")))
        );
        painter.PaintLawn(new SKRect(LawnLeft, 0, PavingLeft, Size), random);
        // The slabs also run under the gutter, 112 pixels in all, so PaintAsphalt has to come
        // later to cover that part.
        painter.PaintSlabs(
            PavingLeft,
            AsphaltLeft - PavingLeft,
            Size,
            new(Color.Hex("FFF8F0"), Color.Hex("EEE0DA"), Rows: 8, Shortest: 36, Longest: 44, Joint: 0.8f),
            random
        );
        PaintAsphalt(painter);
        painter.PaintSlabs(
            BricksLeft,
            GroundTexture.Width - BricksLeft,
            Size,
            new(Color.Hex("EBA488"), Color.Hex("D9846E"), Rows: 32, Shortest: 18, Longest: 26, Joint: 0.6f),
            random
        );
        return painter.ToPng();
    }

    private static void PaintRoad(Painter painter, Random random)
    {
        const float width = GroundTexture.RoadWidth;
        const float borderWidth = 24;
        const float borderBrick = 16;
        painter.Box(0, 0, width, Size, Color.Hex("C4B8BC"));
        painter.PaintSquares(
            [borderWidth, 101, 178, 256, 334, 411, width - borderWidth],
            Size,
            rows: 13,
            Color.Hex("F4ECE0"),
            Color.Hex("E6DBD2"),
            inlay: Color.Hex("C3C9D8"),
            random
        );
        // Inlays lie on top of the squares, so this has to follow PaintSquares.
        foreach (var line in GroundTexture.LaneLines)
            painter.PaintInlay(line, width: 7.2f, length: 64, joint: Color.Hex("8A7A8E"));
        foreach (var left in (ReadOnlySpan<float>)[0, width - borderWidth])
        {
            painter.Box(left, 0, borderWidth, Size, Color.Hex("9A5450"));
            // Each brick is 20 by 14 pixels within its 24 by 16 place. The darker ground painted
            // before shows between them as joints.
            for (var y = 0f; y < Size; y += borderBrick)
                painter.Box(
                    left + 2,
                    y + 1,
                    borderWidth - 4,
                    borderBrick - 2,
                    CapitalColors.Brick.Darker(random.Between(0, 0.12f)),
                    cornerRadius: 2
                );
        }
        // Comes last so that the mottling runs over squares, inlays and borders alike.
        painter.Mottle(0, 0, width, Size, random, strength: 0.045f, size: 70);
    }

    private static void PaintAsphalt(Painter painter)
    {
        // Measures only the sampled part, 96 - 16 = 80 pixels, so the proportions below match what
        // a lane shows.
        const float width = BricksLeft - AsphaltLeft - 2 * Inset;
        // The wheel track is centred 51.2 pixels into the strip and 41.6 wide. It ends at 72,
        // clear of the dashes that start at 83.2.
        const float track = AsphaltLeft + Inset + 0.54f * width;
        const float trackWidth = 0.52f * width;
        const float line = 0.06f * width;
        const float dashPeriod = Size / 2;
        var tar = Color.Hex("99A7B0");
        painter.Box(AsphaltLeft, 0, BricksLeft - AsphaltLeft, Size, tar);
        painter.Box(track - trackWidth / 2, 0, trackWidth, Size, Brush.Horizontal(tar, tar.Darker(0.12f), tar.Darker(0.12f), tar));
        for (var y = 0f; y < Size; y += dashPeriod)
            painter.Box(BricksLeft - Inset - line, y, line + Inset, dashPeriod / 2, Color.White);

        // The gutter is sampled from pixel 4 to 28, which shows tar, the solid line at 8 to 15,
        // tar again, and the kerb from 19 on.
        painter.Box(GutterLeft, 0, AsphaltLeft - GutterLeft, Size, tar);
        painter.Box(GutterLeft + 8, 0, 7, Size, Color.White);
        painter.Box(GutterLeft + 19, 0, AsphaltLeft - GutterLeft - 19, Size, Color.Hex("C9C4C2"));
        // A thin dark joint on the kerb's edge, painted over the kerb and so after it.
        painter.Box(GutterLeft + 19, 0, 1.5f, Size, tar.Darker(0.35f));
    }
}
