using System.Globalization;

namespace Korvat.Util;

/// <summary>The texts of numbers, prices, distances and times as the player reads them.</summary>
public static class FormatUtil
{
    private const int MILLION = 1_000_000;

    /// <summary>1,234,567 or, shortened, 1.2M; 12K from ten thousand on. Below a thousand a fraction is kept.</summary>
    public static string FormatNumber(float number, bool shorten) =>
        number < 1000 ? number.ToString("G7")
        : shorten && number >= 10_000 ? Shorten(number)
        : FormatNumber((long)number, shorten: false);

    /// <summary>For whole numbers, of which a float would lose units.</summary>
    public static string FormatNumber(long number, bool shorten) =>
        number < 1000 ? number.ToString()
        : shorten && number >= 10_000 ? Shorten(number)
        : number.ToString("N0", CultureInfo.InvariantCulture);

    public static string IntAddLeadingZero(int number) => number.ToString("D3");

    public static string FormatPrice(float price) => price.ToString("0.##");

    private static string Shorten(double number)
    {
        if (number < MILLION)
            return $"{FormatNumber((long)Math.Round(number / 1000), shorten: false)}K";
        var millions = number / MILLION;
        return $"{millions.ToString(millions % 1 < Utils.MathUtils.Epsilon ? "F0" : "F1")}M";
    }
}
