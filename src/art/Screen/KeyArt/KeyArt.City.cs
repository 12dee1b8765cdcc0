/*
 * Paints the city from back to front: landmarks, two rows of houses, a line of flags and a roof at
 * each side. Coordinates are those of the key art, with y growing downwards. The caller supplies
 * the random generator, so the same seed and the same earlier draws give the same city. Houses
 * draws from it house by house, and an extra draw anywhere changes everything drawn after it.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <content>The city in three layers, from the skyline to the two roofs.</content>
public static partial class KeyArt
{
    private static readonly Color WindowLight = Color.Hex("FFD66A");

    private static void City(Painter painter, Random random)
    {
        Landmarks(painter);
        Houses(painter, random, eavesY: 1690, houseWidth: 110, Gradient("C8528E", "7A3C96"), litShare: 0.25f);
        // The nearer row has larger houses, lower eaves and more lit windows, which gives the
        // depth.
        Houses(painter, random, eavesY: 1830, houseWidth: 170, Gradient("5E3494", "2A2672"), litShare: 0.55f);
        Bunting(painter);
        Roof(painter, eavesY: 1790);
        // Flips the same roof about the middle of the picture, which puts its centre on the right
        // edge.
        using (painter.Mirrored(-1, Width / 2))
            Roof(painter, eavesY: 1850);
    }

    private static void Landmarks(Painter painter)
    {
        var bellTower = Shape(
            "M170 1900 V1400 H160 V1380 H174 V1300 H166 V1284 H180 L215 1160 L250 1284 H264 V1300 H256 V1380 H270 V1400 H260 V1900 Z"
        );
        var church = Shape(
            "M880 1900 V1610 H900 Q900 1540 945 1524 V1496 H955 V1524 Q1000 1540 1000 1610 H1040 V1570 H1054 Q1050 1450 1146 1424 V1390 L1160 1350 L1174 1390 V1424 Q1270 1450 1266 1570 H1280 V1900 Z"
        );
        painter.Fill(Union(bellTower, church), Gradient("B04E9E", "F07A84"));
        for (var arch = 0; arch < 3; arch++)
            painter.Fill(Paths.Opening(OpeningKind.Round, centerX: 191 + arch * 24, top: 1316, width: 14, height: 50), WindowLight);
    }

    private static void Houses(Painter painter, Random random, float eavesY, float houseWidth, Brush brush, float litShare)
    {
        // Houses beyond the middle section use a generator of their own. Their number can then
        // change with SideWidth without shifting the draws for the middle houses or for anything
        // painted later.
        var sideRandom = new Random(1);
        var sideCount = (int)(SideWidth / houseWidth);
        // The row starts at -40, so 40 is added to the width, and rounding up makes the last house
        // reach the right edge.
        var count = (int)MathF.Ceiling((Width + 40) / houseWidth);
        for (var house = -sideCount; house < count + sideCount; house++)
            House(
                painter,
                house is >= 0 && house < count ? random : sideRandom,
                house * houseWidth - 40,
                eavesY,
                houseWidth,
                brush,
                litShare
            );
    }

    private static void House(Painter painter, Random random, float left, float eavesY, float houseWidth, Brush brush, float litShare)
    {
        // The eaves vary by up to 0.35 of the width, or 59.5 units for a house of 170. The extra 1
        // on the right overlaps the neighbour to avoid a seam.
        var (top, right) = (eavesY + random.Between(-0.35f, 0.35f) * houseWidth, left + houseWidth + 1);
        // An inset of 0.2 gives a broad flat ridge. At the limit of 0.5 the ridge is just 1 unit
        // wide and the roof looks pointed, but its corners don't cross.
        var (ridge, inset) = (top - houseWidth * 0.2f, houseWidth * random.Between(0.2f, 0.5f));
        var house = Paths.Polygon(
            left,
            2200,
            left,
            top,
            left - 6,
            top,
            left + inset,
            ridge,
            right - inset,
            ridge,
            right + 6,
            top,
            right,
            top,
            right,
            2200
        );
        // Starts 0.16 of the width above the ridge and ends 0.04 below the eaves, so it is joined
        // to the house at any position.
        var chimney = Paths.Box(
            left + houseWidth * random.Between(0.15f, 0.7f),
            top - houseWidth * 0.36f,
            houseWidth * 0.1f,
            houseWidth * 0.4f
        );
        painter.Fill(Union(house, chimney), brush);
        for (var window = 0; window < 6; window++)
        {
            // Two rows of three: the remainder gives the column and the integer division the row.
            // In a house of 170 the centres are 40.8, 85 and 129.2 from the left, and the rows
            // start 27.2 and 95.2 below the eaves.
            var (x, y) = (left + houseWidth * (0.24f + 0.26f * (window % 3)), top + houseWidth * (0.16f + 0.4f * (window / 3)));
            var color = random.NextSingle() < litShare ? WindowLight : Ink.Fade(0.22f);
            painter.Fill(Paths.Opening(OpeningKind.Round, x, y, houseWidth * 0.12f, houseWidth * 0.24f), color);
        }
    }

    private static void Bunting(Painter painter)
    {
        string[] colors = ["FF5A4E", "FFCB3A", "35E0F2", "7BEB72"];
        var line = Shape("M430 1830 Q685 1990 940 1890");
        using var measure = new SKPathMeasure(line);
        painter.Stroke(line, Ink, 4);
        for (var flag = 1; flag < 11; flag++)
        {
            // Measures along the curve, so the ten flags are evenly spaced and both ends stay
            // free.
            measure.GetPositionAndTangent(measure.Length * flag / 11, out var at, out var tangent);
            // Turns each flag about its own point on the line, so that its top edge follows the
            // slope. The rotation ends with each pass.
            using var _ = painter.Rotated(float.RadiansToDegrees(MathF.Atan2(tangent.Y, tangent.X)), at.X, at.Y);
            painter.Fill(Paths.Polygon(at.X - 18, at.Y, at.X + 18, at.Y, at.X, at.Y + 44), Color.Hex(colors[flag % colors.Length]));
        }
    }

    /// <summary>
    /// A tiled roof with a chimney and the wall below. Its centre is at the left edge of the narrow sprite, which shows only half of it.
    /// </summary>
    private static void Roof(Painter painter, float eavesY)
    {
        // Moves the origin to the middle of the eaves for the whole method: negative y is the
        // roof, positive y the wall.
        using var _ = painter.Placed(0, eavesY);
        painter.Solid(Shape("M-430 0 H430 V500 H-430 Z"), "3A3488", "141C4E", edge: 6);
        for (var window = -3; window < 3; window++)
            painter.Fill(Paths.Opening(OpeningKind.Ogee, centerX: 90 + window * 126, top: 70, width: 62, height: 130), WindowLight);
        // Painted before the roof, which hides its foot: the chimney ends at -100, below the ridge
        // at -140.
        painter.Solid(Shape("M96 -100 V-214 L76 -262 H166 L146 -214 V-100 Z"), "F08A6A", "8A3A62", edge: 6);

        var roof = Shape("M-340 -140 H340 L470 0 V22 H-470 V0 Z");
        painter.Solid(roof, "FF8A52", "B8344E", edge: 6);
        using var clip = painter.Clip(roof);
        // Each arc has a radius of 22, half the step of 44, so neighbours nearly touch. Odd rows
        // shift by 22 to stagger the tiles. The row runs from -484 to 506, past the roof's 470,
        // and the clip trims it.
        for (var row = 0; row < 4; row++)
        for (var tile = -11; tile < 12; tile++)
            painter.Arc(
                tile * 44 + row % 2 * 22,
                -128 + row * 36,
                radius: 22,
                from: 10,
                degrees: 160,
                width: 4,
                Color.Hex("7A1E44").Fade(0.55f)
            );
    }
}
