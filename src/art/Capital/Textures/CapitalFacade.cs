/*
 * Paints one facade into its cell of a larger image, with left and top as the cell's corner and y
 * growing downwards. The index selects the colours, the random seed and the kind of building, and
 * the private properties derive bays, floors and materials from it. Paint works from back to
 * front: wall, windows, pilasters, ground floor, cornice. Later layers cover the edges of earlier
 * ones, so the order matters.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Painting.Facades;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <summary>Paints a government building with pilasters above an arched base, or a brick townhouse with shutters.</summary>
/// <param name="index">Index in <see cref="CapitalColors.Facades"/>.</param>
internal sealed class CapitalFacade(Painter painter, float left, float top, int index)
{
    public const int Width = 512;
    public const int Height = 832;

    /// <summary>Number of government facades; the townhouses follow them.</summary>
    public const int GovernmentCount = 4;

    private const float CorniceHeight = 44;
    private const float BaseHeight = 220;
    private const float BaseTop = Height - BaseHeight;
    /// <summary>
    /// This facade has a brick wall and no pilasters, but keeps the bays, floors and stone base of
    /// a government building.
    /// </summary>
    private const int RedBrickIndex = 1;

    private static readonly Color Groove = Color.Hex("5A4A6A");

    private readonly FacadeStyle _style = CapitalColors.Facades[index];
    /// <summary>
    /// Each index has its own repeatable sequence, so a change to one facade leaves the others as
    /// they are.
    /// </summary>
    private readonly Random _random = new(index * 5 + 2);

    private bool IsTownhouse => index >= GovernmentCount;
    private bool IsBrick => IsTownhouse || index == RedBrickIndex;
    private int Bays => IsTownhouse ? 3 : 4;
    private int Floors => IsTownhouse ? 2 : 3;
    /// <summary>
    /// Gives 128 pixels for a government building and about 170.7 for a townhouse. The cast avoids
    /// integer division.
    /// </summary>
    private float BayWidth => (float)Width / Bays;

    public void Paint()
    {
        // Shadows, offset bricks and the outer pilasters reach past the cell, and the clip keeps
        // them out of the neighbouring facades.
        using var _ = painter.Clip(left, top, Width, Height);
        PaintWall();
        for (var floor = 0; floor < Floors; floor++)
        for (var bay = 0; bay < Bays; bay++)
            PaintWindow(floor, bay);
        if (!IsBrick)
            for (var edge = 0; edge <= Bays; edge++)
                PaintPilaster(left + edge * BayWidth);
        PaintGroundFloor();
        PaintCornice();
    }

    private float CenterOf(int bay) => left + BayWidth * (bay + 0.5f);

    private void PaintWall()
    {
        const float brickWidth = 24;
        const float brickHeight = 10;
        const float courseHeight = 54;
        var wall = _style.Wall;
        painter.Box(left, top, Width, Height, Brush.Vertical(wall.Lighter(0.15f), wall, wall.Darker(0.1f)));
        if (IsBrick)
            for (var row = 0; row * brickHeight < Height; row++)
            for (var x = left - row % 2 * brickWidth / 2; x < left + Width; x += brickWidth)
            {
                // About one brick in three is lighter. Each is drawn faintly and a pixel short on
                // every side, so the wall's gradient shows through and forms the mortar.
                var brick = _random.Next(3) == 0 ? wall.Lighter(0.25f) : wall.Darker(0.12f);
                painter.Box(x + 1, top + row * brickHeight + 1, brickWidth - 2, brickHeight - 2, brick.Fade(0.35f));
            }
        else
            for (var y = top; y < top + Height; y += courseHeight)
                painter.Box(left, y, Width, height: 2, Groove.Fade(0.18f));
        painter.Mottle(left, top, Width, Height, _random, strength: 0.06f, size: 50);
    }

    private void PaintWindow(int floor, int bay)
    {
        const float pedimentHalfWidth = 46;
        const float pedimentHeight = 24;
        var floorHeight = (BaseTop - CorniceHeight) / Floors;
        // Floor 0 is the topmost one. For a government building a floor is 568 / 3 = 189.3 pixels
        // high, so its window starts 45.4 below the floor's top and is 109.8 high.
        var (x, y) = (CenterOf(bay), top + CorniceHeight + floorHeight * (floor + 0.24f));
        // Pediments go over the lower government windows, since the top row is round-arched. The
        // tip is 36 pixels above the window and so stays within its floor.
        if (!IsTownhouse && floor > 0)
        {
            var bottom = y - 12;
            using var pediment = Paths.Polygon(x - pedimentHalfWidth, bottom, x, bottom - pedimentHeight, x + pedimentHalfWidth, bottom);
            painter.DropShadow(pediment, thickness: 0.6f);
            painter.Fill(pediment, _style.Stone);
        }
        new WindowPainter(painter, _style, _random).Paint(
            new(
                !IsTownhouse && floor == 0 ? OpeningKind.Round : OpeningKind.Straight,
                x,
                y,
                Width: IsTownhouse ? 66 : 54,
                floorHeight * 0.58f
            )
            {
                HasShutters = IsTownhouse,
                HasFlowers = IsTownhouse && floor == Floors - 1,
                IsLit = _random.Next(4) == 0,
            }
        );
    }

    private void PaintPilaster(float center)
    {
        const float width = 26;
        const float capHeight = 14;
        var (x, y, height) = (center - width / 2, top + CorniceHeight, BaseTop - CorniceHeight);
        painter.DropShadow(x, y, width, height);
        painter.Box(x, y, width, height, Brush.Horizontal(_style.Trim.Darker(0.1f), Color.White, _style.Trim.Darker(0.2f)));
        foreach (var flute in (ReadOnlySpan<float>)[-7, 0, 7])
            painter.Box(center + flute - 1, y, width: 2, height, Groove.Fade(0.22f));
        // Blocks at head and foot come after the flutes and cover their ends.
        foreach (var cap in (ReadOnlySpan<float>)[y, y + height - capHeight])
            painter.Box(x - 5, cap, width + 10, capHeight, _style.Stone);
    }

    private void PaintGroundFloor()
    {
        const float courseHeight = 36;
        // This is the middle bay of a townhouse and the second of four in a government building.
        const int doorBay = 1;
        var y = top + BaseTop;
        if (!IsTownhouse)
        {
            // The red-brick building gets its own stone colour here, because its wall colour is
            // that of the bricks. Townhouses skip this block and keep their wall down to the
            // ground.
            var stone = IsBrick ? Color.Hex("E9DCCB") : _style.Wall;
            painter.Box(left, y, Width, BaseHeight, Brush.Vertical(stone.Lighter(0.1f), stone.Darker(0.12f)));
            for (var joint = y + courseHeight; joint < top + Height; joint += courseHeight)
                painter.Box(left, joint, Width, height: 3, Groove.Fade(0.28f));
        }
        painter.DropShadow(left - 10, y - 6, Width + 20, height: 14);
        painter.Box(left, y - 6, Width, height: 14, _style.Stone);
        for (var bay = 0; bay < Bays; bay++)
            PaintArch(CenterOf(bay), isDoor: bay == doorBay);
    }

    private void PaintArch(float center, bool isDoor)
    {
        const float frame = 10;
        const float transom = 46;
        var width = BayWidth * 0.52f;
        // A door starts 40 below the base's top and is 180 high, so it reaches the ground. A
        // window is 144 high and ends 36 above it.
        var (y, height) = (top + BaseTop + 40, isDoor ? BaseHeight - 40 : BaseHeight - 76);
        // Extends the frame by 10 on all sides. Below a door that part falls outside the cell and
        // is clipped, so no threshold shows.
        using var surround = Paths.Opening(OpeningKind.Round, center, y - frame, width + 2 * frame, height + 2 * frame);
        painter.DropShadow(surround);
        painter.Fill(surround, _style.Stone);
        using var opening = Paths.Opening(OpeningKind.Round, center, y, width, height);
        // From here on the opening limits all drawing, so bars and outline can't spill onto the
        // frame.
        using var _ = painter.Clip(opening);
        var (upright, crossbar) = (SKRect.Create(center - 1.5f, y, 3, height), SKRect.Create(center - width / 2, y + transom, width, 4));
        if (isDoor)
            painter.Fill(opening, Brush.Vertical(_style.Shutter.Darker(0.2f), _style.Shutter.Lighter(0.15f)));
        else
        {
            painter.Fill(opening, Brush.Vertical(Color.Hex("5A3A5E"), Color.Hex("FFB765"), Color.Hex("FFDF9E")));
            painter.MarkPanes(opening, [upright, crossbar]);
        }
        painter.Box(upright.Left, upright.Top, upright.Width, upright.Height, isDoor ? StreetColors.Gold : _style.Trim);
        painter.Box(crossbar.Left, crossbar.Top, crossbar.Width, crossbar.Height, _style.Trim);
        painter.Outline(opening, Color.Hex("2A1440").Fade(0.5f), width: 9);
    }

    private void PaintCornice()
    {
        const float dentilSpacing = 13;
        const float edgeShade = 10;
        painter.DropShadow(left - 10, top, Width + 20, CorniceHeight, strength: 0.5f);
        painter.Box(left, top, Width, CorniceHeight, _style.Stone);
        // Blocks 7 wide at steps of 13 leave gaps of 6. The last one starts at 511 and is cut off
        // by the cell.
        for (var x = left + 4; x < left + Width; x += dentilSpacing)
            painter.Box(x, top + CorniceHeight - 16, width: 7, height: 9, Groove.Fade(0.35f));
        painter.Box(left, top, edgeShade, Height, Brush.Horizontal(Groove.Fade(0.3f), Groove.Fade(0)));
    }
}
