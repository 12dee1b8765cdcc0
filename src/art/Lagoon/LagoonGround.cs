using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>Ground texture with road, pavement and quay side by side.</summary>
public static class LagoonGround
{
    private const int Size = GroundTexture.Size;

    public static readonly UvArea Kerb = GroundTexture.Strip(left: 512, width: 14);
    public static readonly UvArea Pavement = GroundTexture.Strip(left: 570, width: 194);
    public static readonly UvArea Quay = GroundTexture.Strip(left: 768, width: 96);

    public static byte[] Image() => ArtCache.Get("lagoon/ground", Paint);

    private static byte[] Paint()
    {
        var random = new Random(4);
        using var painter = new Painter(Size, Size);
        painter.Canvas.Clear(Color.Hex("CBB6A6").ToSkia());
        painter.PaintSlabs(0, 512, Size, new(Color.Hex("F9E6C8"), Color.Hex("E6C8A6"), 24, 46, 92), random);
        foreach (var lane in GroundTexture.LaneLines)
            painter.PaintInlay(lane, 7.2f, 64, Color.Hex("B99A8C"));
        foreach (var border in (ReadOnlySpan<float>)[11, 501])
            painter.PaintInlay(border, 18, 128, Color.Hex("A5857E"));
        painter.Mottle(0, 0, 512, Size, random, 0.045f, 70);
        painter.Mottle(0, 0, 512, Size, random, 0.03f, 22);

        painter.PaintSlabs(512, 256, Size, new(Color.Hex("E9B596"), Color.Hex("D99A80"), 24, 36, 64), random);
        painter.Mottle(512, 0, 256, Size, random, 0.05f, 50);
        painter.Box(512, 0, 14, Size, Color.Hex("F7E9DA"));
        painter.Box(526, 0, 3, Size, Color.Hex("8A5A5E").Fade(0.5f));

        painter.PaintSlabs(768, 256, Size, new(Color.Hex("FFF8EC"), Color.Hex("F1E4D4"), 8, 128, 256, 2), random);
        return painter.ToPng();
    }
}
