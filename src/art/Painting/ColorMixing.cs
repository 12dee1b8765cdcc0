using SkiaSharp;

namespace Talvo.Art;

/// <summary>Colour operations for defining and varying palettes.</summary>
public static class ColorMixing
{
    private static readonly Color Dusk = new(20 / 255f, 14 / 255f, 50 / 255f);

    extension(Color color)
    {
        public static Color White => new(1, 1, 1);

        /// <summary>Parses an RRGGBB string.</summary>
        public static Color Hex(string digits)
        {
            var rgb = Convert.ToInt32(digits, 16);
            return new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
        }

        public Color Mix(Color other, float amount) =>
            new(
                color.R + (other.R - color.R) * amount,
                color.G + (other.G - color.G) * amount,
                color.B + (other.B - color.B) * amount,
                color.A + (other.A - color.A) * amount
            );

        public Color Lighter(float amount) => color.Mix(Color.White with { A = color.A }, amount);

        /// <summary>Mixes towards deep violet; the art style has no black shadows.</summary>
        public Color Darker(float amount) => color.Mix(Dusk with { A = color.A }, amount);

        public Color Times(float factor) => new(color.R * factor, color.G * factor, color.B * factor, color.A);

        public Color Fade(float alpha) => color with { A = alpha };

        /// <summary>Makes a vertex colour emissive. Mesh shaders read alpha as the fraction of light that comes from the scene.</summary>
        public Color Emissive(float amount) => color with { A = 1 - amount };

        public SKColor ToSkia() => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));
    }

    private static byte ToByte(float amount) => (byte)(Math.Clamp(amount, 0, 1) * 255 + 0.5f);
}
