using Stage;

namespace Talvo.Art.Figures;

/// <summary>Colours of a figure's corners. Alpha is the share of outer light: what shines by itself has less than 1.</summary>
public static class Dye
{
    public static Color Of(int rgb) => new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    public static Color Mix(Color from, Color to, float share) =>
        new(
            float.Lerp(from.R, to.R, share),
            float.Lerp(from.G, to.G, share),
            float.Lerp(from.B, to.B, share),
            float.Lerp(from.A, to.A, share)
        );

    public static Color Darken(this Color color, float share) => Mix(color, new(0, 0, 0, color.A), share);

    public static Color Lighten(this Color color, float share) => Mix(color, new(1, 1, 1, color.A), share);
}
