/*
 * Draws one whole house front at 64 units per metre, with y = 0 at the top. Paint goes from back
 * to front: plaster, three floors, shops, cornice, soot. The steps and the WindowPainter share one
 * Random, so the order and number of draws affect the look of what comes later. LagoonAtlas paints
 * each house twice with equal seeds, clipped once to the upper floors and once, enlarged, to the
 * shops; both passes must make the same draws for the two cells to match.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Painting.Facades;

namespace Talvo.Art.Lagoon;

/// <summary>Paints an 8 by 13 m house front: three floors of windows above shops.</summary>
public sealed class LagoonFacade(Painter painter, FacadeStyle style, OpeningKind mainFloorWindows, Random random)
{
    public const float Width = 512;
    public const float Height = UpperHeight + ShopHeight;

    /// <summary>Height of the floors above the shops, including the stone band below them.</summary>
    public const float UpperHeight = 604;

    public const float ShopHeight = 228;

    public const int Floors = 3;

    /// <summary>Number of shop windows and doors side by side.</summary>
    public const int ShopOpenings = 3;

    private const float Metre = 64;
    private const float CorniceHeight = 26;
    private const float BandHeight = 13;
    private const float BandTop = UpperHeight - BandHeight;
    /// <summary>
    /// Lies inside the stone band, 4 units below its top: 591 + 4 = 595. The floors end here, and
    /// the shop openings are measured from here.
    /// </summary>
    private const float ShopTop = BandTop + 4;
    /// <summary>
    /// Divides the space between cornice and ShopTop equally: (595 - 26) / 3 is about 189.7. TopOf
    /// uses it to leave out whole floors from the top, so a house with two floors starts at about
    /// 215.7, below the cornice.
    /// </summary>
    private const float FloorHeight = (ShopTop - CorniceHeight) / Floors;

    /// <summary>Distance from the top of the facade to the top of a house with this many floors.</summary>
    public static float TopOf(int floors) => floors == Floors ? 0 : CorniceHeight + (Floors - floors) * FloorHeight;

    private static readonly Color Soot = Color.Hex("5A2A4A");

    private readonly WindowPainter _windows = new(painter, style, random);

    public void Paint()
    {
        using var _ = painter.Clip(0, 0, Width, Height);
        PaintPlaster();
        // The upper bound is exclusive, so this gives 3 or 4 columns, which all floors share to
        // keep their windows aligned.
        var columns = random.Next(3, 5);
        for (var floor = 0; floor < Floors; floor++)
            PaintFloor(floor, columns);
        PaintShops();
        PaintCornice();
        // Comes last so that it darkens wall, openings and cornice alike.
        PaintSoot();
    }

    private void PaintPlaster()
    {
        painter.Box(0, 0, Width, Height, Brush.Vertical(style.Wall.Lighter(0.16f), style.Wall, style.Wall, style.Wall.Darker(0.10f)));
        painter.Mottle(0, 0, Width, Height, random, 0.07f, 46);
        painter.Mottle(0, 0, Width, Height, random, 0.05f, 16);
    }

    /// <summary>The lowest floor has taller windows and often a balcony.</summary>
    private void PaintFloor(int floor, int columns)
    {
        // Floors count from the top, so 2 is the one directly above the shops.
        var isMainFloor = floor == 2;
        var floorTop = CorniceHeight + floor * FloorHeight;
        // The upper floors get a plainer shape than the main floor: ogee becomes round, and round
        // becomes straight. Straight stays as it is.
        var kind =
            isMainFloor ? mainFloorWindows
            : mainFloorWindows == OpeningKind.Ogee ? OpeningKind.Round
            : OpeningKind.Straight;
        // Only the main floor makes this draw, which gives a balcony in two of three cases.
        // Drawing before the floor test would shift the random values of the upper floors too.
        var hasBalcony = isMainFloor && random.Next(3) > 0;
        var height = FloorHeight * (isMainFloor ? 0.57f : 0.50f);
        for (var column = 0; column < columns; column++)
        {
            var middle = Width / columns * (column + 0.5f);
            // Three columns leave about 171 units for each window, four only 128, so windows in
            // four columns are narrower and have no shutters. A balcony rules out both shutters
            // and flowers.
            _windows.Paint(
                new(kind, middle, floorTop + FloorHeight * 0.20f, columns == 3 ? 62 : 50, height)
                {
                    HasShutters = columns == 3 && !hasBalcony,
                    HasFlowers = !hasBalcony && random.Next(5) < 2,
                    IsLit = random.Next(4) == 0,
                }
            );
        }
        // Follows the windows because the railing stands in front of their lower part.
        if (hasBalcony)
            PaintBalcony(Width * 0.14f, floorTop + FloorHeight * 0.20f + height + 2, Width * 0.72f);
        // The main floor needs no course, since PaintShops puts the stone band below it.
        if (!isMainFloor)
            PaintCourse(floorTop + FloorHeight - 2, 5, 0.5f);
    }

    private void PaintBalcony(float x, float foot, float width)
    {
        painter.DropShadow(x, foot, width, 24, 0.55f, 1.6f);
        painter.Box(x, foot - 22, width, 4, style.Trim);
        for (var baluster = x + 5; baluster < x + width - 3; baluster += 10.5f)
            painter.Box(baluster, foot - 19, 4.6f, 21, Brush.Horizontal(Color.White, style.Trim.Darker(0.22f)), 2);
        // The slab comes after the balusters and covers their lowest 2 units.
        painter.Box(x - 5, foot, width + 10, 9, Brush.Vertical(Color.White, style.Trim.Darker(0.22f)), 2);
    }

    /// <summary>Paints a stone band across the whole facade.</summary>
    private void PaintCourse(float y, float height, float thickness)
    {
        // The shadow reaches 10 units past both sides, so its ends fall outside the clip that
        // Paint sets.
        painter.DropShadow(-10, y, Width + 20, height, 0.45f, thickness);
        painter.Box(0, y, Width, height, style.Stone);
    }

    private void PaintShops()
    {
        PaintCourse(BandTop, BandHeight, 1);
        const float baseTop = Height - 0.75f * Metre;
        // Must come before the openings: the door cuts through this base down to about 831.8 of
        // 832, while the windows end at about 762.7, above the base's top at 784.
        painter.Box(0, baseTop, Width, 0.75f * Metre, Brush.Vertical(Color.Hex("E2D4C6"), Color.Hex("B59C8E")));
        for (var joint = 0; joint < Width; joint += 58)
            painter.Box(joint, baseTop, 2, 0.75f * Metre, Color.Hex("7A5A5E").Fade(0.35f));
        painter.Box(0, baseTop, Width, 2.5f, Color.White.Fade(0.5f));

        // Picks exactly one opening as the door; the others become windows.
        var door = random.Next(ShopOpenings);
        for (var i = 0; i < ShopOpenings; i++)
        {
            var middle = Width / ShopOpenings * (i + 0.5f);
            if (i == door)
                PaintDoor(middle, ShopTop + 0.80f * Metre, 82, 2.9f * Metre);
            else
                PaintShopWindow(middle, ShopTop + 0.72f * Metre, 92, 1.9f * Metre);
        }
    }

    private void PaintDoor(float middle, float y, float width, float height)
    {
        // Must come before the clip, which would cut away the part of the surround that lies
        // outside the opening.
        PaintSurround(middle, y, width, height);
        using var opening = Paths.Opening(OpeningKind.Round, middle, y, width, height);
        using var _ = painter.Clip(opening);
        painter.Fill(opening, Brush.Vertical(style.Shutter.Darker(0.35f), style.Shutter));
        for (var wing = 0; wing < 2; wing++)
        for (var panel = 0; panel < 3; panel++)
        {
            // For a door 82 wide, each wing has 41 units and a panel 27. The rows are 42 apart and
            // the panels 34 high, which leaves 8 between them.
            using var frame = Paths.Box(middle - width / 2 + 8 + wing * width / 2, y + 46 + panel * 42, width / 2 - 14, 34);
            painter.Outline(frame, style.Shutter.Lighter(0.25f), 2);
        }
        painter.Box(middle - 1, y, 2, height, style.Shutter.Darker(0.6f));
        painter.Circle(middle + 8, y + height * 0.62f, 3.5f, Color.Hex("FFD56A"));
        painter.Outline(opening, Color.Hex("2A1440").Fade(0.5f), 10);
    }

    private void PaintShopWindow(float middle, float y, float width, float height)
    {
        PaintSurround(middle, y, width, height);
        using var opening = Paths.Opening(OpeningKind.Round, middle, y, width, height);
        using var _ = painter.Clip(opening);
        painter.Fill(opening, Brush.Vertical(Color.Hex("5A2B3E"), Color.Hex("FFB45A"), Color.Hex("FFD98F")));
        new ShopGoods(painter, random).Paint(middle, width, y + height * 0.66f, y + height - 3);
        // The crossbar lies half the width below the top, the height of a semicircular head: 46
        // units for a width of 92. MarkPanes receives the same rectangles that are painted as
        // bars, so both follow a change made here.
        SKRect[] bars = [SKRect.Create(middle - 1.5f, y, 3, height), SKRect.Create(middle - width / 2, y + width * 0.5f, width, 3)];
        foreach (var bar in bars)
            painter.Box(bar.Left, bar.Top, bar.Width, bar.Height, style.Trim);
        painter.MarkPanes(opening, bars);
        painter.Outline(opening, Color.Hex("2A1440").Fade(0.5f), 10);
    }

    private void PaintSurround(float middle, float y, float width, float height)
    {
        // Exceeds the opening by 12 units on each side, 11 at the top and 1 at the bottom. This
        // margin is the stone border that stays visible.
        using var surround = Paths.Opening(OpeningKind.Round, middle, y - 11, width + 24, height + 12);
        painter.DropShadow(surround);
        painter.Fill(surround, style.Stone);
        painter.Outline(surround, Color.Hex("7A4A4E").Fade(0.4f), 1.5f);
    }

    private void PaintCornice()
    {
        painter.DropShadow(-10, 0, Width + 20, 18, 0.55f, 1.5f);
        painter.Box(0, 0, Width, 18, style.Stone);
        // Teeth and gaps are both 8 wide. The first tooth starts at 4 and the last ends at 508 of
        // 512, so the rhythm continues across two adjoining houses.
        for (var tooth = 4; tooth < Width; tooth += 16)
            painter.Box(tooth, 18, 8, 7, Brush.Vertical(style.Trim, style.Trim.Darker(0.3f)));
    }

    /// <summary>Darkens the edges and the base, which visually separates neighbouring houses.</summary>
    private void PaintSoot()
    {
        painter.Box(0, 0, 10, Height, Brush.Horizontal(Soot.Fade(0.22f), Soot.Fade(0)));
        painter.Box(Width - 10, 0, 10, Height, Brush.Horizontal(Soot.Fade(0), Soot.Fade(0.22f)));
        painter.Box(0, Height - 30, Width, 30, Brush.Vertical(Soot.Fade(0), Soot.Fade(0.35f)));
    }
}
