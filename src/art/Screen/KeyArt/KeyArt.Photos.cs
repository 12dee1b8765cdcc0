using Talvo.Art.Painting;
using Talvo.Art.Screen.Illustrations;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <content>Pictures in 4:3 that reuse the key art's city. They are as wide as the key art and show a band of its height.</content>
public static partial class KeyArt
{
    private const float PhotoHeight = Width * 3 / 4;

    /// <summary>The agent chases a carrier pigeon over the roofs by moonlight. Returns a PNG file.</summary>
    public static byte[] PuzzlePicture() => ArtCache.Get("screen/puzzle", PaintPuzzle);

    /// <summary>A carrier pigeon over the city in the morning. Returns a PNG file.</summary>
    public static byte[] PigeonPost() => ArtCache.Get("screen/pigeon-post", PaintPigeonPost);

    private static byte[] PaintPuzzle()
    {
        const float top = 990;
        var (moonX, moonY) = (1010f, 1290f);
        var random = new Random(3);
        using var painter = BeginPhoto(pixels: 1024, top);
        painter.Box(0, top, Width, PhotoHeight, Gradient("101C5C", "2A3FA8", "7A4FC8", "F07A9A"));
        for (var star = 0; star < 60; star++)
            painter.Sparkle(random.Between(0, Width), top + random.Between(0, 560), radius: random.Between(4, 14), Color.White.Fade(0.8f));
        painter.Circle(moonX, moonY, 440, Brush.Radial(Color.Hex("FFF6D0"), Color.Hex("C8D0FF").Fade(0.5f), Color.Hex("8A8AF0").Fade(0)));
        painter.Circle(moonX, moonY, 240, Gradient("FFFDF0", "FFE8A0"));
        City(painter, random);
        using (painter.Placed(x: 70, y: 1060, size: 640))
            Agent(painter);
        using (painter.Placed(x: 850, y: 1110, size: 360))
            MailIllustrations.CarrierPigeon(painter);
        return painter.ToPng();
    }

    private static byte[] PaintPigeonPost()
    {
        const float top = 900;
        using var painter = BeginPhoto(pixels: 720, top);
        painter.Box(0, top, Width, PhotoHeight, Gradient("3A8CF0", "8FD4FF", "FFF0C8", "FFC890"));
        painter.Rays(Width / 2, y: 1300, count: 16, length: 1000, halfWidth: 100, Color.White.Fade(0.2f));
        City(painter, new(5));
        using (painter.Placed(x: 350, y: 950, size: 680))
            MailIllustrations.CarrierPigeon(painter);
        return painter.ToPng();
    }

    /// <param name="top">The key art's y coordinate at the picture's top edge.</param>
    private static Painter BeginPhoto(int pixels, float top)
    {
        var painter = new Painter(pixels, pixels * 3 / 4);
        painter.Canvas.Scale(pixels / Width);
        painter.Canvas.Translate(0, -top);
        return painter;
    }
}
