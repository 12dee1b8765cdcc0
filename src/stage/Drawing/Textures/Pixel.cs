/*
 * Converts colours between floats and bytes, and averages four pixels into one.
 */
namespace Stage;

/// <summary>An 8-bit RGBA colour.</summary>
internal readonly record struct Pixel(byte R, byte G, byte B, byte A)
{
    public static Pixel From(Color color) => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    public Color ToColor() => new(R / 255f, G / 255f, B / 255f, A / 255f);

    /// <summary>
    /// Adding 2 rounds to nearest: 0, 0, 0 and 2 give 1. The sums are ints, so they cannot overflow
    /// a byte.
    /// </summary>
    public static Pixel Mix(Pixel a, Pixel b, Pixel c, Pixel d) =>
        new(
            (byte)((a.R + b.R + c.R + d.R + 2) / 4),
            (byte)((a.G + b.G + c.G + d.G + 2) / 4),
            (byte)((a.B + b.B + c.B + d.B + 2) / 4),
            (byte)((a.A + b.A + c.A + d.A + 2) / 4)
        );

    /// <summary>
    /// 0.5 becomes 127.5 + 0.5 = 128.
    /// </summary>
    private static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
