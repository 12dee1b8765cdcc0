/*
 * Packs the pictures for lane objects into one 1024-pixel texture, so that models can share it.
 * Each static field reserves a rectangle together with the method that paints it, and keeps the UV
 * area that models pass to the mesh builder. Image asks the atlas to paint and returns the bytes
 * through ArtCache. The painters work in pixels from the corner of their own area, and the signs
 * share PaintBoard and PaintChevron.
 */
using SkiaSharp;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Texture atlas for all obstacles, ramps and boosters.</summary>
public static class LaneObjectAtlas
{
    /// <summary>
    /// This field must stay above the areas: static fields are initialised in the order of the
    /// text, and each area calls Add on it.
    /// </summary>
    private static readonly TextureAtlas Atlas = new(size: 1024);

    /// <summary>
    /// The numbers are left, top, width and height in pixels. Areas must not overlap: this one ends
    /// at y = 200, where the next begins.
    /// </summary>
    public static readonly UvArea JumpSign = Atlas.Add(0, 0, 512, 200, PaintJumpSign);
    public static readonly UvArea SlideSign = Atlas.Add(0, 200, 512, 160, PaintSlideSign);
    public static readonly UvArea EitherSign = Atlas.Add(0, 360, 512, 200, PaintEitherSign);
    public static readonly UvArea ForwardSign = Atlas.Add(0, 560, 512, 256, PaintForwardSign);
    public static readonly UvArea AvoidSign = Atlas.Add(512, 0, 256, 512, PaintAvoidSign);
    public static readonly UvArea KickSign = Atlas.Add(512, 768, 256, 256, PaintKickSign);
    public static readonly UvArea Crate = Atlas.Add(768, 0, 256, 256, PaintCrate);
    public static readonly UvArea Container = Atlas.Add(768, 256, 256, 128, PaintContainer);

    /// <summary>The bark of a tree whose trunk runs from left to right.</summary>
    public static readonly UvArea Bark = Atlas.Add(768, 384, 256, 128, PaintBark);
    public static readonly UvArea Planks = Atlas.Add(512, 512, 512, 256, PaintPlanks);

    public static readonly UvArea SlideLamp = AddLamp(0, glass: LaneObjectColors.Slide, bulb: Color.Hex("E8C8FF"));
    public static readonly UvArea AvoidLamp = AddLamp(128, glass: Color.Hex("F01420"), bulb: Color.Hex("FFA860"));
    public static readonly UvArea JumpLamp = AddLamp(256, glass: Color.Hex("FF9000"), bulb: Color.Hex("FFF0A0"));
    public static readonly UvArea ForwardLamp = AddLamp(384, glass: LaneObjectColors.ForwardDark, bulb: Color.Hex("B0FFFF"));

    /// <summary>One course of <see cref="TilesPerCourse"/> round tiles, to the right of the <see cref="UvArea.Plain"/> white.</summary>
    public static readonly UvArea RoofTiles = Atlas.Add(64, 960, 448, 64, PaintRoofTiles);
    public const int TilesPerCourse = 7;

    /// <summary>The only translucent area of the atlas.</summary>
    public static readonly UvArea Ice = Atlas.Add(768, 768, 256, 256, PaintIce);

    /// <summary>
    /// These colours are initialised after the areas whose painters use them, so painting must not
    /// start before the class is initialised. Image starts it through Atlas.Paint.
    /// </summary>
    private static readonly Color SignEdge = Color.Hex("2A1C4A");
    private static readonly Color JumpShade = Color.Hex("8A2E00");
    private static readonly Color SlideShade = Color.Hex("2A0A7A");

    public static byte[] Image() => ArtCache.Get("lane-objects/atlas", () => Atlas.Paint());

    private static void PaintJumpSign(Painter painter, Vector2 size)
    {
        PaintBoard(painter, size, LaneObjectColors.Jump, LaneObjectColors.JumpDark);
        // Gives three chevrons, at x = 60, 200 and 340. The last one ends at 452, which leaves the
        // same margin of 60 on the right.
        for (var x = 60f; x < 400; x += 140)
            PaintChevron(painter, x, 50, 112, 50, 34, isUp: true, JumpShade);
    }

    private static void PaintSlideSign(Painter painter, Vector2 size)
    {
        PaintBoard(painter, size, LaneObjectColors.Slide, LaneObjectColors.SlideDark);
        // Gives four chevrons, at x = 44, 156, 268 and 380, with a margin of 44 on both sides.
        for (var x = 44f; x < 400; x += 112)
            PaintChevron(painter, x, 32, 88, 40, 26, isUp: false, SlideShade);
    }

    /// <summary>Paints the jump sign's colours on the left half and the slide sign's on the right half.</summary>
    private static void PaintEitherSign(Painter painter, Vector2 size)
    {
        PaintBoard(painter, size, LaneObjectColors.Jump, LaneObjectColors.JumpDark);
        // The second board is painted at full size and clipped, so its rim and rounded corners
        // line up with the left half. The clip ends here, before the dividing line that covers the
        // seam.
        using (painter.Clip(size.X / 2, 0, size.X / 2, size.Y))
            PaintBoard(painter, size, LaneObjectColors.Slide, LaneObjectColors.SlideDark);
        painter.Box(252, 6, 8, 188, Color.White);
        PaintChevron(painter, 72, 46, 116, 54, 36, isUp: true, JumpShade);
        PaintChevron(painter, 324, 52, 116, 54, 36, isUp: false, SlideShade);
    }

    private static void PaintForwardSign(Painter painter, Vector2 size)
    {
        PaintBoard(painter, size, LaneObjectColors.Forward, LaneObjectColors.ForwardDark);
        // Gives three chevrons, at y = 20, 94 and 168. The last one ends at 168 + 56 + 30 = 254,
        // just inside the 256 pixels.
        for (var y = 20f; y < 180; y += 74)
            PaintChevron(painter, 150, y, 212, 56, 30, isUp: true, Color.Hex("0A5A9A"));
    }

    private static void PaintAvoidSign(Painter painter, Vector2 size)
    {
        painter.Box(0, 0, size.X, size.Y, SignEdge);
        using var board = Paths.RoundedBox(5, 5, size.X - 10, size.Y - 10, 16);
        // The clip holds until the method returns, so it trims the stripes to the rounded board
        // and also applies to the rim and the symbol.
        using var _ = painter.Clip(board);
        painter.Fill(board, Brush.Vertical(Color.Hex("FF5468"), LaneObjectColors.Avoid, Color.Hex("C8143A")));
        // Stripes are 45 high and repeat every 90, so red and white get equal shares. They climb
        // 170 from left to right, which is why the loop starts far above the board and runs past
        // its lower edge: otherwise corners would stay bare.
        for (var y = -270f; y < 800; y += 90)
        {
            using var stripe = Paths.Polygon(0, y + 60, size.X, y - 110, size.X, y - 65, 0, y + 105);
            painter.Fill(stripe, Color.White.Fade(0.96f));
        }
        using var rim = Paths.RoundedBox(9, 9, size.X - 18, size.Y - 18, 13);
        painter.Outline(rim, Color.White, 5);
        // The same disc, 6 pixels lower and faint, acts as the symbol's shadow, so it has to come
        // first.
        painter.Circle(128, 256, 74, SignEdge.Fade(0.25f));
        painter.Circle(128, 250, 74, Color.White);
        painter.Circle(128, 250, 62, LaneObjectColors.Avoid);
        painter.Box(86, 238, 84, 24, Color.White, 6);
    }

    /// <summary>
    /// The lamps form one row at y = 832, each 128 wide, so x has to be a multiple of 128 below
    /// 512. The lambda keeps the two colours for when the atlas paints.
    /// </summary>
    private static UvArea AddLamp(int x, Color glass, Color bulb) =>
        Atlas.Add(x, 832, 128, 128, (painter, size) => PaintLamp(painter, size, glass, bulb));

    /// <summary>Paints a glass dome seen from the side, with a bulb that shines through it and a highlight.</summary>
    private static void PaintLamp(Painter painter, Vector2 size, Color glass, Color bulb)
    {
        painter.Box(0, 0, size.X, size.Y, Brush.Horizontal(glass.Darker(0.6f), glass, glass, glass.Darker(0.6f)));
        using var glow = Paths.Oval(64, 76, 38, 44);
        // The gradient ends in the glass colour, so the bulb's glow has no hard edge against the
        // dome.
        painter.Fill(glow, Brush.Radial(bulb, bulb.Mix(glass, 0.6f), glass));
        using var highlight = Paths.Oval(40, 40, 9, 20);
        painter.Fill(highlight, Color.White);
    }

    /// <summary>Paints two downward chevrons above the sole of a shoe that kicks a shield.</summary>
    private static void PaintKickSign(Painter painter, Vector2 size)
    {
        const float outline = 12;
        PaintBoard(painter, size, LaneObjectColors.Slide, LaneObjectColors.SlideDark);
        foreach (var y in (ReadOnlySpan<float>)[14, 44])
            PaintChevron(painter, 68, y, 120, 32, 20, isUp: false, SlideShade);
        using var shield = Paths.Polygon(69, 124, 128, 109, 187, 124, 181, 188, 128, 238, 75, 188);
        // The outline comes before the fill, which then covers the part of the stroke that lies
        // inside the shape. The sole below is painted in the same order.
        painter.Outline(shield, SignEdge, outline);
        painter.Fill(shield, Brush.Vertical(Color.Hex("FFE27A"), Color.Hex("FFB52E")));

        using var sole = SKPath.ParseSvgPathData(
            "M-65 0 C-65 -22 -41 -22 -29 -18 C-15 -13 -5 -26 21 -27 C50 -28 65 -14 65 2 C65 19 46 26 22 24 C0 22 -14 12 -29 17 C-43 22 -65 20 -65 0 Z"
        );
        using var tread = SKPath.ParseSvgPathData(
            "M-58 0 C-58 -15 -40 -15 -31 -12 V11 C-40 15 -58 14 -58 0 Z M-2 -17 H10 V17 H-2 Z M17 -20 H29 V18 H17 Z M36 -19 H47 V16 H36 Z"
        );
        // Both paths are drawn around (0, 0), so this moves the shoe onto the shield and tilts it
        // about its own middle. It stays in force to the end of the method, so upright details
        // belong above it.
        using var _ = painter.Moved(128, 172, angle: -62);
        painter.Outline(sole, SignEdge, outline);
        painter.Fill(sole, Color.White);
        painter.Fill(tread, LaneObjectColors.SlideDark);
    }

    private static void PaintBoard(Painter painter, Vector2 size, Color color, Color dark)
    {
        // The full rectangle comes first and fills the corners outside the rounded board, which
        // keeps the sign opaque.
        painter.Box(0, 0, size.X, size.Y, SignEdge);
        painter.Box(5, 5, size.X - 10, size.Y - 10, Brush.Vertical(color.Lighter(0.22f), color, dark), 16);
        using var rim = Paths.RoundedBox(9, 9, size.X - 18, size.Y - 18, 13);
        painter.Outline(rim, Color.White.Fade(0.85f), 5);
    }

    private static void PaintChevron(Painter painter, float x, float y, float width, float height, float thickness, bool isUp, Color shade)
    {
        // The tip is the middle point and the edge the two outer ones. With y = 50, height 50 and
        // isUp, the upper line runs from 100 to 50 and back, and the lower line is the same
        // shifted down by the thickness. The whole chevron is therefore height + thickness tall.
        var (edge, tip) = isUp ? (y + height, y) : (y, y + height);
        using var chevron = Paths.Polygon(
            x,
            edge,
            x + width / 2,
            tip,
            x + width,
            edge,
            x + width,
            edge + thickness,
            x + width / 2,
            tip + thickness,
            x,
            edge + thickness
        );
        painter.Blur(chevron, shade.Fade(0.4f), 1, down: 4);
        painter.Fill(chevron, Color.White);
    }

    private static void PaintCrate(Painter painter, Vector2 size)
    {
        var random = new Random(2);
        painter.Box(0, 0, size.X, size.Y, Color.Hex("7A4630"));
        // Planks are 38 high and start every 41 pixels, so the dark ground shows through as gaps
        // of 3. The fixed seed repeats the same boards each time.
        for (var board = 0; board < 5; board++)
            painter.PaintPlank(20, 26 + board * 41, size.X - 40, 38, random);
        var frame = (Light: Color.Hex("FAD29A"), Dark: Color.Hex("D08A4E"));
        // The frame is painted after the planks to cover their ends: the planks run from x = 20 to
        // 236, the uprights from 8 to 40 and from 216 to 248.
        foreach (var x in (ReadOnlySpan<float>)[8, size.X - 40])
            painter.Box(x, 6, 32, size.Y - 12, Brush.Horizontal(frame.Light, frame.Dark), 5);
        foreach (var y in (ReadOnlySpan<float>)[6, size.Y - 36])
            painter.Box(6, y, size.X - 12, 30, Brush.Vertical(frame.Light, frame.Dark), 5);
        // The nails sit where the middles of the uprights and crossbars meet, for example at 8 +
        // 16 = 24 and 6 + 15 = 21.
        foreach (var x in (ReadOnlySpan<float>)[24, size.X - 24])
        foreach (var y in (ReadOnlySpan<float>)[21, size.Y - 21])
            painter.Circle(x, y, 4.5f, Color.Hex("7A4630"));
    }

    private static void PaintPlanks(Painter painter, Vector2 size)
    {
        const int boards = 5;
        var random = new Random(4);
        var height = size.Y / boards;
        painter.Box(0, 0, size.X, size.Y, Color.Hex("8A5638"));
        // Each board takes a fifth of the height, 51.2 pixels, and is painted 4 smaller, so dark
        // seams remain.
        for (var board = 0; board < boards; board++)
            painter.PaintPlank(2, 2 + board * height, size.X - 4, height - 4, random);
    }

    /// <summary>Paints tiles that are shaded by the course above and have a bright lower edge.</summary>
    private static void PaintRoofTiles(Painter painter, Vector2 size)
    {
        const float cornerRadius = 24;
        const float gap = 2;
        var random = new Random(5);
        var width = size.X / TilesPerCourse;
        painter.Box(0, 0, size.X, size.Y, Color.Hex("8E1230"));
        for (var tile = 0; tile < TilesPerCourse; tile++)
        {
            var color = LaneObjectColors.Avoid.Darker(random.Between(0, 0.12f));
            // The tile starts 24 pixels above the area, so only its lower corners look round. In
            // an area 64 high its height is 64 - 4 + 24 = 84, and it ends at y = 60.
            var (left, height) = (tile * width + gap, size.Y - 2 * gap + cornerRadius);
            painter.Box(left, -cornerRadius, width - 2 * gap, height, color.Lighter(0.45f), cornerRadius);
            // The shaded tile is 5 shorter than the pale one beneath it, which leaves the pale one
            // showing as the bright lower edge.
            painter.Box(left, -cornerRadius, width - 2 * gap, height - 5, Brush.Vertical(color.Darker(0.45f), color, color), cornerRadius);
        }
    }

    /// <summary>Paints vertical ribs between two edges. The models stretch them to about twice this height.</summary>
    private static void PaintContainer(Painter painter, Vector2 size)
    {
        painter.Box(0, 0, size.X, size.Y, Brush.Vertical(Color.Hex("3F5488"), Color.Hex("2A3A68")));
        // Gives eight ribs, from x = 12 to 222, each 15 wide with a gap of 15. The limit keeps the
        // last one, which ends at 237, inside the area.
        for (var rib = 12f; rib < size.X - 20; rib += 30)
            painter.Box(rib, 7, 15, size.Y - 14, Brush.Horizontal(Color.Hex("5C75B0"), Color.Hex("2C3D70")));
        painter.Box(0, 0, size.X, 6, Color.Hex("7E97D0"));
        painter.Box(0, size.Y - 6, size.X, 6, Color.Hex("1E2B52"));
    }

    private static void PaintBark(Painter painter, Vector2 size)
    {
        const float scale = 0.5f;
        using var turned = painter.Moved(size.X, 0, angle: 90);
        using var scaled = painter.Scaled(0, 0, scale);
        // The bark is painted upright, so width and height are swapped to suit the quarter turn.
        // Dividing by the scale makes up for the shrinking: an area of 256 by 128 is painted as
        // 256 wide and 512 high, with grain at half size.
        NaturalSurfaces.PaintBark(painter, new Vector2(size.Y, size.X) / scale, new Random(6));
    }

    /// <summary>Paints blue ice with white edges and two diagonal highlights.</summary>
    private static void PaintIce(Painter painter, Vector2 size)
    {
        const float slant = 0.6f;
        // Clearing replaces pixels where a box would blend with them, so the ice keeps its own
        // transparency. It acts on the whole current clip, so the painter must be limited to this
        // area.
        painter.Canvas.Clear(SKColors.Transparent);
        painter.Box(
            0,
            0,
            size.X,
            size.Y,
            Brush.Vertical(Color.Hex("A6E2FF").Fade(0.66f), Color.Hex("52AEF6").Fade(0.66f), Color.Hex("2A84E6").Fade(0.72f))
        );
        foreach (var (start, width) in ((float, float)[])[(0.5f, 0.17f), (0.76f, 0.06f)])
        {
            // Corners are fractions of the area. The first gleam spans 0.5 to 0.67 at the top and,
            // moved left by the slant, -0.1 to 0.07 at the bottom.
            Vector2[] corners = [new(start, 0), new(start + width, 0), new(start + width - slant, 1), new(start - slant, 1)];
            using var gleam = Paths.Polygon(corners.Select(corner => corner * size));
            painter.Fill(gleam, Color.White.Fade(0.45f));
        }
        using var edge = Paths.RoundedBox(0, 0, size.X, size.Y, 12);
        // The wide, faint stroke goes under the narrow, bright one, so the white edge fades
        // inwards in two steps.
        painter.Outline(edge, Color.White.Fade(0.35f), 44);
        painter.Outline(edge, Color.White.Fade(0.9f), 18);
    }
}
