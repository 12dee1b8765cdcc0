using Korvat.Core;
using Korvat.Localization;
using Korvat.Utils;
using Stage;

namespace Korvat.Util;

/// <summary>Formats numbers, prices, distances and times for display, with the separators and units of the displayed language.</summary>
public static class FormatUtil
{
    private const int MILLION = 1_000_000;
    private const int KILOMETER = 1000;

    /// <summary>
    /// Formats a localized string, or returns it unformatted if its placeholders are invalid. Floats are written without rounding noise, and
    /// "{0:coin/coins}" selects a plural form.
    /// </summary>
    public static string FormatText(string? text, params object?[] values)
    {
        try
        {
            return string.Format(new PluralFormatter(Device.Culture), text ?? "", values);
        }
        catch (FormatException)
        {
            return text!;
        }
    }

    /// <summary>
    /// Formats as 1,234,567 or, shortened, 1.2M (12K from ten thousand up). Numbers below a thousand keep their fraction.
    /// </summary>
    public static string FormatNumber(float number, bool shorten) =>
        number < 1000 ? number.ToString("G7", Device.Culture)
        : shorten && number >= 10_000 ? Shorten(number)
        : FormatNumber((long)number, shorten: false);

    /// <summary>Overload for integers too large to be exact as floats.</summary>
    public static string FormatNumber(long number, bool shorten) =>
        number < 1000 ? number.ToString()
        : shorten && number >= 10_000 ? Shorten(number)
        : number.ToString("N0", Device.Culture);

    public static string IntAddLeadingZero(int number) => number.ToString("D3");

    public static string FormatPrice(float price) => price.ToString("0.##", Device.Culture);

    public static string FormatPercent(int percent) => Localize("percent", percent);

    public static string FormatDistance(int distance) =>
        distance < MILLION ? Localize("meters", distance) : Localize("kilometers", (float)distance / KILOMETER);

    /// <summary>Shows the two largest units: days and hours, hours and minutes, or minutes and seconds.</summary>
    public static string FormatTimeSpan(TimeSpan duration) =>
        duration switch
        {
            { Days: >= 1 } => Localize("time_days_hours", duration.Days, duration.Hours),
            { Hours: >= 1 } => Localize("time_hours_mins", duration.Hours, duration.Minutes),
            { Minutes: >= 1 } => Localize("time_mins_secs", duration.Minutes, duration.Seconds),
            _ => Localize("time_secs", duration.Seconds),
        };

    /// <summary>
    /// Formats the time left until a server time. The server clock is ahead of the local one by <paramref name="serverTimeDiff"/>.
    /// </summary>
    public static string FormatRemainingTime(DateTime currentLocalTime, DateTime targetServerTime, TimeSpan serverTimeDiff)
    {
        var left = targetServerTime - serverTimeDiff - currentLocalTime;
        return FormatTimeSpan(left > TimeSpan.Zero ? left : TimeSpan.Zero);
    }

    /// <summary>Looks up the service each time, because a game restart replaces it.</summary>
    private static string Localize(string textId, params object[] values) =>
        FormatText(ServiceLocator.Find<LocalizationService>()?.Localize(textId), values);

    private static string Shorten(double number)
    {
        if (number < MILLION)
            return FormatNumber((long)Math.Round(number / 1000), shorten: false) + Localize("Multiplier_Thousand");
        var millions = number / MILLION;
        var isWhole = MathUtils.Approximately(millions, Math.Round(millions), MathUtils.Epsilon);
        return millions.ToString(isWhole ? "F0" : "F1", Device.Culture) + Localize("Multiplier_Million");
    }
}
