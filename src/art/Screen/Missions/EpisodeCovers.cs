using Talvo.Art.Painting;
using Talvo.Art.Screen.Illustrations;
using Talvo.Art.Vistas;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Missions;

/// <summary>The object that an episode is about.</summary>
public enum CoverMotif
{
    Seal,
    Plug,
    File,
    Idol,
    Mask,
    Bell,
}

/// <summary>
/// The covers of the missions tab: a motif on rays before a view of the episode's environment, above an ink fade for the texts.
/// </summary>
public static class EpisodeCovers
{
    /// <summary>A cover's width in GUI units.</summary>
    public const float Width = 1032;
    public const float Height = 648;

    /// <summary>Makes width and height even in pixels. The top mip level of an odd size cannot be left out.</summary>
    private const float PixelsPerUnit = 0.7908f;
    private const float MotifSize = 390;

    private static Vector2 MotifCenter => new(770, 222);

    /// <summary>Returns a PNG file.</summary>
    public static byte[] Paint(CoverMotif motif, byte[] vista) =>
        ArtCache.Get(
            "screen/episode-cover",
            $"{motif} {VistaImages.Fingerprint(vista)}",
            () =>
            {
                using var painter = new Painter((int)(Width * PixelsPerUnit), (int)(Height * PixelsPerUnit));
                painter.Canvas.Scale(PixelsPerUnit);
                using (
                    painter.Clip(
                        Shape($"M28 0 H{Width - 64} L{Width} 64 V{Height - 28} q0 28 -28 28 H28 q-28 0 -28 -28 V28 q0 -28 28 -28 Z")
                    )
                )
                {
                    painter.DrawVista(vista, vanishingPoint: new(360, 310), side: 1350);
                    PaintRays(painter);
                    var ink = ScreenColors.Ink9;
                    painter.Box(
                        0,
                        310,
                        Width,
                        Height - 310,
                        Brush.Vertical(ink.Fade(0), ink.Fade(0.72f), ink.Fade(0.92f), ink.Fade(0.96f))
                    );
                    using var _ = painter.Placed(MotifCenter.X - MotifSize / 2, MotifCenter.Y - MotifSize / 2, MotifSize);
                    PaintMotif(painter, motif);
                }

                return painter.ToPng();
            }
        );

    private static void PaintRays(Painter painter)
    {
        const float reach = 400;
        var (x, y) = (MotifCenter.X, MotifCenter.Y);
        var (light, glow) = (Color.Hex("A8F0FF"), Color.Hex("1C54D8"));
        painter.Circle(x, y, reach, Brush.Radial(glow, glow.Fade(0.9f), glow.Fade(0.55f), glow.Fade(0)));
        painter.Rays(x, y, count: 14, reach, halfWidth: 44, Brush.Vertical(light.Fade(0), light.Fade(0.2f), light.Fade(0.8f)));
    }

    private static void PaintMotif(Painter painter, CoverMotif motif)
    {
        Action<Painter> paint = motif switch
        {
            CoverMotif.Plug => CoverMotifs.Plug,
            CoverMotif.File => CoverMotifs.File,
            CoverMotif.Idol => CoverMotifs.Idol,
            CoverMotif.Mask => CoverMotifs.Mask,
            CoverMotif.Bell => CoverMotifs.Bell,
            _ => AgencyIllustrations.Seal,
        };
        paint(painter);
        painter.Sparkle(4, 22, 6, Color.White);
        painter.Sparkle(98, 30, 4.5f, ScreenColors.Gold);
        painter.Sparkle(90, 12, 7, Color.White);
    }
}
