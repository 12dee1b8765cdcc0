using System.Globalization;

namespace Korvat.Util;

/// <summary>
/// Formats values for a culture and adds plural forms to composite format strings: "{0} {0:coin/coins}" gives "1 coin" and "2 coins".
/// A Russian string has three forms, as for 1, 2 and 5.
/// </summary>
internal sealed class PluralFormatter(CultureInfo culture) : IFormatProvider, ICustomFormatter
{
    private const char Separator = '/';

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : culture.GetFormat(formatType);

    public string Format(string? format, object? value, IFormatProvider? formatProvider)
    {
        // Floats would show their rounding noise: 5.4000001 instead of 5.4.
        if (value is float number && MathF.Abs(number) < 1e28f)
            value = (decimal)number;
        if (format?.Split(Separator) is { Length: > 1 } forms && value is int or long or decimal)
            return forms[Math.Min(FormOf(Convert.ToDecimal(value)), forms.Length - 1)];
        return value is IFormattable formattable ? formattable.ToString(format, culture) : $"{value}";
    }

    /// <summary>Returns the index of the plural form for a number.</summary>
    private int FormOf(decimal number) =>
        (culture.TwoLetterISOLanguageName, number % 10, number % 100) switch
        {
            ("ru", 1, not 11) => 0,
            ("ru", >= 2 and <= 4, not (>= 12 and <= 14)) => 1,
            ("ru", _, _) => 2,
            ("fr" or "pt", _, _) => number < 2 ? 0 : 1,
            _ => number == 1 ? 0 : 1,
        };
}
