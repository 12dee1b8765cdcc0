using System.Globalization;
using Korvat.Core;
using Korvat.Localization;
using Korvat.Utils;

namespace Korvat.Util;

/// <summary>The texts of numbers, prices, distances and times as the player reads them.</summary>
public static class FormatUtil
{
    private const int MILLION = 1_000_000;
    private const int KILOMETER = 1000;

    /// <summary>
    /// Puts values into a translated text. A text that cannot take them is shown as it stands. Of floats no more digits are written
    /// than they hold.
    /// </summary>
    public static string FormatText(string? text, params object?[] values)
    {
        try
        {
            return string.Format(text ?? "", [.. values.Select(value => value is float number ? Exact(number) : value)]);
        }
        catch (FormatException)
        {
            return text!;
        }
    }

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

    public static string FormatDistance(int distance) =>
        distance < MILLION ? Localize("meters", distance) : Localize("kilometers", (float)distance / KILOMETER);

    /// <summary>The two largest units: days and hours, hours and minutes, or minutes and seconds.</summary>
    public static string FormatTimeSpan(TimeSpan duration) =>
        duration switch
        {
            { Days: >= 1 } => Localize("time_days_hours", duration.Days, duration.Hours),
            { Hours: >= 1 } => Localize("time_hours_mins", duration.Hours, duration.Minutes),
            { Minutes: >= 1 } => Localize("time_mins_secs", duration.Minutes, duration.Seconds),
            _ => Localize("time_secs", duration.Seconds),
        };

    /// <summary>What is left until a moment of the server's clock, which is ahead of the local one by the difference.</summary>
    public static string FormatRemainingTime(DateTime currentLocalTime, DateTime targetServerTime, TimeSpan serverTimeDiff)
    {
        var left = targetServerTime - serverTimeDiff - currentLocalTime;
        return FormatTimeSpan(left > TimeSpan.Zero ? left : TimeSpan.Zero);
    }

    /// <summary>Looks the service up each time, since a restart of the game makes a new one.</summary>
    private static string Localize(string textId, params object[] values) =>
        FormatText(ServiceLocator.Find<LocalizationService>()?.Localize(textId), values);

    /// <summary>A sum of floats as people expect it: 5.4 and not 5.4000001.</summary>
    private static object Exact(float number) => MathF.Abs(number) < 1e28f ? (decimal)number : number;

    private static string Shorten(double number)
    {
        if (number < MILLION)
            return $"{FormatNumber((long)Math.Round(number / 1000), shorten: false)}K";
        var millions = number / MILLION;
        return $"{millions.ToString(millions % 1 < MathUtils.Epsilon ? "F0" : "F1")}M";
    }
}
