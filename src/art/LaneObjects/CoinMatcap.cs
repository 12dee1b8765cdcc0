/*
 * Paints a 256-pixel square of layered gradients and returns it as PNG bytes through ArtCache,
 * which is handed Paint as the way to make them.
 */
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Reflection map (matcap) for coins: a bright room with two lamps.</summary>
public static class CoinMatcap
{
    private const int Size = 256;

    public static byte[] Image() => ArtCache.Get("lane-objects/studio", Paint);

    private static byte[] Paint()
    {
        using var painter = new Painter(Size, Size);
        painter.Box(
            0,
            0,
            Size,
            Size,
            Brush.Vertical(Color.White, Color.Hex("FFF6E0"), Color.Hex("D9B99A"), Color.Hex("A87A66"), Color.Hex("C9A284"))
        );
        painter.Box(0, 96, Size, 14, Color.White.Fade(0.55f));
        // Each lamp fades to its own colour at zero opacity, so its rim melts into the room
        // without a visible edge.
        painter.Circle(84, 66, 46, Brush.Radial(Color.White, Color.White.Fade(0)));
        painter.Circle(190, 180, 60, Brush.Radial(Color.Hex("FFC98A").Fade(0.6f), Color.Hex("FFC98A").Fade(0)));
        return painter.ToPng();
    }
}
