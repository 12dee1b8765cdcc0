using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon;

/// <summary>Texture atlas for everything in the lagoon city except the ground: eight facades above a strip of surface textures.</summary>
public static class LagoonAtlas
{
    private const int Size = 2048;
    private const int StripTop = 2 * (int)LagoonFacade.Height;
    private const int StripHeight = Size - StripTop;

    public static readonly UvArea RoofTiles = UvArea.OfPixels(128, StripTop, StripHeight, StripHeight, Size);
    public static readonly UvArea Masonry = UvArea.OfPixels(896, StripTop, StripHeight, StripHeight, Size);

    /// <summary>One plank with horizontal grain.</summary>
    public static readonly UvArea Plank = UvArea.OfPixels(512, StripTop + 256, 256, 64, Size);

    public static readonly UvArea Church = UvArea.OfPixels(1280, StripTop, StripHeight, StripHeight, Size);

    /// <summary>The shops behind an arcade, covering 6 by 4 m.</summary>
    public static readonly UvArea ArcadeShops = UvArea.OfPixels(1664, StripTop, StripHeight, 256, Size);

    private static readonly (Color Stripe, Color Between)[] Awnings =
    [
        (Color.Hex("FF5A4E"), Color.White),
        (Color.Hex("2F9E97"), Color.White),
        (Color.Hex("FFB83D"), Color.Hex("FFF6E2")),
    ];

    /// <summary>The facade of the house style with this index in <see cref="LagoonColors.Houses"/>.</summary>
    public static UvArea Facade(int house) =>
        UvArea.OfPixels(house % 4 * LagoonFacade.Width, house / 4 * LagoonFacade.Height, LagoonFacade.Width, LagoonFacade.Height, Size);

    public static UvArea Awning(int kind) => UvArea.OfPixels(512 + kind % Awnings.Length * 128, StripTop, 128, 256, Size);

    public static byte[] Image() => ArtCache.Get("lagoon/atlas", Paint);

    private static byte[] Paint()
    {
        using var painter = new Painter(Size, Size);
        painter.Canvas.Clear(SkiaSharp.SKColors.White);
        for (var house = 0; house < LagoonColors.Houses.Length; house++)
        {
            var finest = (house % 3) switch
            {
                0 => OpeningKind.Ogee,
                1 => OpeningKind.Round,
                _ => OpeningKind.Straight,
            };
            var (x, y) = (house % 4 * LagoonFacade.Width, house / 4 * LagoonFacade.Height);
            new LagoonFacade(painter, x, y, LagoonColors.Houses[house], finest, new Random(100 + house * 7)).Paint();
        }
        painter.PaintRoofTiles(128, StripTop, StripHeight, Color.Hex("F08A52"), Color.Hex("CF5C38"), new Random(5));
        painter.PaintMasonry(896, StripTop, StripHeight, Color.Hex("EADCCB"), Color.Hex("C9B3A4"), new Random(8));
        for (var kind = 0; kind < Awnings.Length; kind++)
            PaintAwning(painter, 512 + kind * 128, Awnings[kind].Stripe, Awnings[kind].Between);
        painter.PaintPlank(512, StripTop + 256, 256, 64, new Random(4));
        new ChurchFront(painter, 1280, StripTop, StripHeight).Paint();
        new ArcadeShops(painter, 1664, StripTop, StripHeight, 256, new Random(3)).Paint();
        return painter.ToPng();
    }

    private static void PaintAwning(Painter painter, float x, Color stripe, Color between)
    {
        for (var i = 0; i < 8; i++)
            painter.Box(x + i * 16, StripTop, 16, 256, i % 2 == 0 ? stripe : between);
        var shade = Color.Hex("4A1F46");
        painter.Box(x, StripTop, 128, 256, Brush.Vertical(Color.White.Fade(0.12f), shade.Fade(0), shade.Fade(0.18f)));
    }
}
