/*
 * Paints the lagoon's ground image and names the strips of it that meshes use. Image hands Paint
 * to ArtCache under a fixed key. Paint fills the road part through GroundTexture.PaintRoads, which
 * gets PaintRoad and a list of numbered details, and then paints two blocks, each 256 wide, for
 * pavement and quay. Kerb, Pavement and Quay are cut from these blocks, so the offsets here and in
 * Paint must change together.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>Ground texture with road, pavement and quay side by side.</summary>
public static class LagoonGround
{
    private const int Height = GroundTexture.Height;
    private const int PavementLeft = GroundTexture.SurroundingsLeft;
    private const int QuayLeft = PavementLeft + 256;

    private static readonly Color Stone = Color.Hex("EED5B6");

    public static readonly UvArea Kerb = GroundTexture.Strip(PavementLeft, width: 14);
    /// <summary>
    /// Starts beyond the kerb (14) and the dark line beside it (3), and ends at 58 + 194 = 252,
    /// just inside the block of 256.
    /// </summary>
    public static readonly UvArea Pavement = GroundTexture.Strip(PavementLeft + 58, width: 194);
    public static readonly UvArea Quay = GroundTexture.Strip(QuayLeft, width: 96);

    public static byte[] Image() => ArtCache.Get("lagoon/ground", Paint);

    private static byte[] Paint()
    {
        // The fixed seed makes slabs and mottling repeatable. The lambdas below take their own
        // random, which hides this one.
        var random = new Random(4);
        using var painter = new Painter(GroundTexture.Width, Height);
        painter.Canvas.Clear(Color.Hex("CBB6A6").ToSkia());
        GroundTexture.PaintRoads(
            painter,
            random => PaintRoad(painter, random),
            (100, _ => painter.PaintDrain(Stone)),
            (400, random => painter.PaintCrack(Stone, random)),
            (256, random => painter.PaintMosaic(Stone, Color.Hex("B9CBC9"), points: 8, random)),
            (110, random => painter.PaintCrack(Stone, random)),
            (380, random => painter.PaintLitter(26, new(4.5f, 3), [Color.White, Color.Hex("FFF0C8"), Color.Hex("C9D69A")], random)),
            (262, random => painter.PaintCrack(Stone, random)),
            (412, _ => painter.PaintDrain(Stone))
        );

        painter.PaintSlabs(PavementLeft, 256, Height, new(Color.Hex("E9B596"), Color.Hex("D99A80"), 24, 36, 64), random);
        painter.Mottle(PavementLeft, 0, 256, Height, random, 0.05f, 50);
        // Painted after slabs and mottling, so that the kerb stays a plain colour. The width must
        // match Kerb.
        painter.Box(PavementLeft, 0, 14, Height, Color.Hex("F7E9DA"));
        painter.Box(PavementLeft + 14, 0, 3, Height, Color.Hex("8A5A5E").Fade(0.5f));

        painter.PaintSlabs(QuayLeft, 256, Height, new(Color.Hex("FFF8EC"), Color.Hex("F1E4D4"), 8, 128, 256, 2), random);
        return painter.ToPng();
    }

    private static void PaintRoad(Painter painter, Random random)
    {
        const int width = GroundTexture.RoadWidth;
        painter.Box(0, 0, width, Height, Color.Hex("CBB6A6"));
        painter.PaintHerringbone(width, Height, courses: 20, Color.Hex("F9E6C8"), Color.Hex("E6C8A6"), random);
        foreach (var lane in GroundTexture.LaneLines)
            painter.PaintInlay(lane, 7.2f, 64, Color.Hex("B99A8C"));
        foreach (var border in (ReadOnlySpan<float>)[11, 501])
            painter.PaintInlay(border, 18, 128, Color.Hex("A5857E"));
        // Mottling comes last so that it covers the inlays as well as the herringbone.
        painter.Mottle(0, 0, width, Height, random, 0.045f, 70);
        painter.Mottle(0, 0, width, Height, random, 0.03f, 22);
    }
}
