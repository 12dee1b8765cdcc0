using SkiaSharp;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Texture atlas for all obstacles, ramps and boosters.</summary>
public static class LaneObjectAtlas
{
    private const int Size = 1024;

    public static readonly UvArea JumpSign = UvArea.OfPixels(0, 0, 512, 200, Size);
    public static readonly UvArea SlideSign = UvArea.OfPixels(0, 200, 512, 160, Size);
    public static readonly UvArea EitherSign = UvArea.OfPixels(0, 360, 512, 200, Size);
    public static readonly UvArea ForwardSign = UvArea.OfPixels(0, 560, 512, 256, Size);
    public static readonly UvArea AvoidSign = UvArea.OfPixels(512, 0, 256, 512, Size);
    public static readonly UvArea KickSign = UvArea.OfPixels(512, 768, 256, 256, Size);
    public static readonly UvArea Crate = UvArea.OfPixels(768, 0, 256, 256, Size);
    public static readonly UvArea Container = UvArea.OfPixels(768, 256, 256, 256, Size);
    public static readonly UvArea Planks = UvArea.OfPixels(512, 512, 512, 256, Size);

    /// <summary>The only translucent area of the atlas.</summary>
    public static readonly UvArea Ice = UvArea.OfPixels(768, 768, 256, 256, Size);

    private static readonly Color SignEdge = Color.Hex("2A1C4A");

    public static byte[] Image() => ArtCache.Get("lane-objects/atlas", Paint);

    private static byte[] Paint()
    {
        using var painter = new Painter(Size, Size);
        painter.Canvas.Clear(SKColors.White);
        PaintJumpSign(painter);
        PaintSlideSign(painter);
        PaintEitherSign(painter);
        PaintForwardSign(painter);
        PaintAvoidSign(painter);
        PaintKickSign(painter);
        PaintCrate(painter, 768, 0, 256, new Random(2));
        PaintContainer(painter, 768, 256, 256);
        PaintPlanks(painter, 512, 512, 512, 256, new Random(4));
        PaintIce(painter, 768, 768, 256);
        return painter.ToPng();
    }

    /// <summary>Paints blue ice with white edges and two diagonal highlights.</summary>
    private static void PaintIce(Painter painter, float x, float y, float size)
    {
        using var _ = painter.Clip(x, y, size, size);
        painter.Canvas.Clear(SKColors.Transparent);
        painter.Box(
            x,
            y,
            size,
            size,
            Brush.Vertical(Color.Hex("A6E2FF").Fade(0.66f), Color.Hex("52AEF6").Fade(0.66f), Color.Hex("2A84E6").Fade(0.72f))
        );
        foreach (var (start, width) in ((float, float)[])[(0.5f, 0.17f), (0.76f, 0.06f)])
        {
            using var gleam = Paths.Polygon(
                x + start * size,
                y,
                x + (start + width) * size,
                y,
                x + (start + width - 0.6f) * size,
                y + size,
                x + (start - 0.6f) * size,
                y + size
            );
            painter.Fill(gleam, Color.White.Fade(0.45f));
        }
        using var edge = Paths.RoundedBox(x, y, size, size, 12);
        painter.Outline(edge, Color.White.Fade(0.35f), 44);
        painter.Outline(edge, Color.White.Fade(0.9f), 18);
    }

    private static void PaintJumpSign(Painter painter)
    {
        PaintBoard(painter, 0, 0, 512, 200, LaneObjectColors.Jump, LaneObjectColors.JumpDark);
        for (var x = 60f; x < 400; x += 140)
            PaintChevron(painter, x, 50, 112, 50, 34, isUp: true, Color.Hex("8A2E00"));
    }

    private static void PaintSlideSign(Painter painter)
    {
        PaintBoard(painter, 0, 200, 512, 160, LaneObjectColors.Slide, LaneObjectColors.SlideDark);
        for (var x = 44f; x < 400; x += 112)
            PaintChevron(painter, x, 232, 88, 40, 26, isUp: false, Color.Hex("2A0A7A"));
    }

    /// <summary>Paints two downward chevrons above the sole of a shoe that kicks a shield.</summary>
    private static void PaintKickSign(Painter painter)
    {
        const float outline = 12;
        PaintBoard(painter, 512, 768, 256, 256, LaneObjectColors.Slide, LaneObjectColors.SlideDark);
        foreach (var y in (ReadOnlySpan<float>)[782, 812])
            PaintChevron(painter, 580, y, 120, 32, 20, isUp: false, Color.Hex("2A0A7A"));
        using var shield = Paths.Polygon(581, 892, 640, 877, 699, 892, 693, 956, 640, 1006, 587, 956);
        painter.Outline(shield, SignEdge, outline);
        painter.Fill(shield, Brush.Vertical(Color.Hex("FFE27A"), Color.Hex("FFB52E")));

        using var sole = SKPath.ParseSvgPathData(
            "M-65 0 C-65 -22 -41 -22 -29 -18 C-15 -13 -5 -26 21 -27 C50 -28 65 -14 65 2 C65 19 46 26 22 24 C0 22 -14 12 -29 17 C-43 22 -65 20 -65 0 Z"
        );
        using var tread = SKPath.ParseSvgPathData(
            "M-58 0 C-58 -15 -40 -15 -31 -12 V11 C-40 15 -58 14 -58 0 Z M-2 -17 H10 V17 H-2 Z M17 -20 H29 V18 H17 Z M36 -19 H47 V16 H36 Z"
        );
        painter.Canvas.Save();
        painter.Canvas.Translate(640, 940);
        painter.Canvas.RotateDegrees(-62);
        painter.Outline(sole, SignEdge, outline);
        painter.Fill(sole, Color.White);
        painter.Fill(tread, LaneObjectColors.SlideDark);
        painter.Canvas.Restore();
    }

    private static void PaintEitherSign(Painter painter)
    {
        using (painter.Clip(0, 360, 256, 200))
            PaintBoard(painter, 0, 360, 512, 200, LaneObjectColors.Jump, LaneObjectColors.JumpDark);
        using (painter.Clip(256, 360, 256, 200))
            PaintBoard(painter, 0, 360, 512, 200, LaneObjectColors.Slide, LaneObjectColors.SlideDark);
        painter.Box(252, 366, 8, 188, Color.White);
        PaintChevron(painter, 72, 406, 116, 54, 36, isUp: true, Color.Hex("8A2E00"));
        PaintChevron(painter, 324, 412, 116, 54, 36, isUp: false, Color.Hex("2A0A7A"));
    }

    private static void PaintForwardSign(Painter painter)
    {
        PaintBoard(painter, 0, 560, 512, 256, LaneObjectColors.Forward, LaneObjectColors.ForwardDark);
        for (var y = 580f; y < 740; y += 74)
            PaintChevron(painter, 150, y, 212, 56, 30, isUp: true, Color.Hex("0A5A9A"));
    }

    private static void PaintAvoidSign(Painter painter)
    {
        painter.Box(512, 0, 256, 512, SignEdge);
        using var board = Paths.RoundedBox(517, 5, 246, 502, 16);
        using var _ = painter.Clip(board);
        painter.Fill(board, Brush.Vertical(Color.Hex("FF5468"), LaneObjectColors.Avoid, Color.Hex("C8143A")));
        for (var y = -270f; y < 800; y += 90)
        {
            using var stripe = Paths.Polygon(512, y + 60, 768, y - 110, 768, y - 65, 512, y + 105);
            painter.Fill(stripe, Color.White.Fade(0.96f));
        }
        using var rim = Paths.RoundedBox(521, 9, 238, 494, 13);
        painter.Outline(rim, Color.White, 5);
        painter.Circle(640, 256, 74, SignEdge.Fade(0.25f));
        painter.Circle(640, 250, 74, Color.White);
        painter.Circle(640, 250, 62, LaneObjectColors.Avoid);
        painter.Box(598, 238, 84, 24, Color.White, 6);
    }

    private static void PaintBoard(Painter painter, float x, float y, float width, float height, Color color, Color dark)
    {
        painter.Box(x, y, width, height, SignEdge);
        painter.Box(x + 5, y + 5, width - 10, height - 10, Brush.Vertical(color.Lighter(0.22f), color, dark), 16);
        using var rim = Paths.RoundedBox(x + 9, y + 9, width - 18, height - 18, 13);
        painter.Outline(rim, Color.White.Fade(0.85f), 5);
    }

    private static void PaintChevron(Painter painter, float x, float y, float width, float height, float thickness, bool isUp, Color shade)
    {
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

    private static void PaintCrate(Painter painter, float x, float y, float size, Random random)
    {
        painter.Box(x, y, size, size, Color.Hex("7A4630"));
        for (var board = 0; board < 5; board++)
            painter.PaintPlank(x + 20, y + 26 + board * 41, size - 40, 38, random);
        var frame = (Light: Color.Hex("FAD29A"), Dark: Color.Hex("D08A4E"));
        foreach (var offset in (ReadOnlySpan<float>)[8, size - 40])
            painter.Box(x + offset, y + 6, 32, size - 12, Brush.Horizontal(frame.Light, frame.Dark), 5);
        foreach (var offset in (ReadOnlySpan<float>)[6, size - 36])
            painter.Box(x + 6, y + offset, size - 12, 30, Brush.Vertical(frame.Light, frame.Dark), 5);
        foreach (var right in (ReadOnlySpan<float>)[24, size - 24])
        foreach (var down in (ReadOnlySpan<float>)[21, size - 21])
            painter.Circle(x + right, y + down, 4.5f, Color.Hex("7A4630"));
    }

    private static void PaintPlanks(Painter painter, float x, float y, float width, float height, Random random)
    {
        painter.Box(x, y, width, height, Color.Hex("8A5638"));
        for (var board = 0; board < 5; board++)
            painter.PaintPlank(x + 2, y + 2 + board * height / 5, width - 4, height / 5 - 4, random);
    }

    private static void PaintContainer(Painter painter, float x, float y, float size)
    {
        painter.Box(x, y, size, size, Brush.Vertical(Color.Hex("3F5488"), Color.Hex("2A3A68")));
        for (var rib = x + 12; rib < x + size - 20; rib += 30)
            painter.Box(rib, y + 14, 15, size - 28, Brush.Horizontal(Color.Hex("5C75B0"), Color.Hex("2C3D70")));
        painter.Box(x, y, size, 12, Color.Hex("7E97D0"));
        painter.Box(x, y + size - 12, size, 12, Color.Hex("1E2B52"));
    }
}
