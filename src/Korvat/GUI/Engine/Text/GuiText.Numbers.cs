namespace Korvat.GUIEngine;

/// <content>
/// Numbers, distances and time spans, with the separators of the displayed language. Floats are truncated to one decimal, never rounded.
/// </content>
public sealed partial class GuiText
{
    private const string Plain = "0";
    private const string TwoDigits = "00";
    private const string Grouped = "#,0";

    private static string _day = "d";
    private static string _hour = "h";
    private static string _minute = "m";
    private static string _second = "s";
    private static string _thousand = "K";
    private static string _million = "M";

    public static void SetTimeSpanAbreviations(string day, string hour, string minute, string second) =>
        (_day, _hour, _minute, _second) = (day, hour, minute, second);

    public static void SetMultiplierAbreviations(string thousand, string million) => (_thousand, _million) = (thousand, million);

    public GuiText Append(int number, int startIdx = AtEnd) => WriteNumber(number, Plain, startIdx);

    public GuiText Append(long number, int startIdx = AtEnd) => WriteNumber(number, Plain, startIdx);

    public GuiText Append(float number, int startIdx = AtEnd) => WriteFloat(number, "0.#", startIdx);

    /// <summary>Writes the two largest units, such as "2d 05h" or "5m 09s", or the seconds alone.</summary>
    public GuiText Append(TimeSpan timeSpan, int startIdx = AtEnd) =>
        timeSpan switch
        {
            { Days: > 0 } => WriteUnits(timeSpan.Days, _day, timeSpan.Hours, _hour, startIdx),
            { Hours: > 0 } => WriteUnits(timeSpan.Hours, _hour, timeSpan.Minutes, _minute, startIdx),
            { Minutes: > 0 } => WriteUnits(timeSpan.Minutes, _minute, timeSpan.Seconds, _second, startIdx),
            _ => Append(timeSpan.Seconds, startIdx).Append(_second),
        };

    /// <summary>Writes a number with thousands separators or, shortened from 10,000 on, as "12.3K" or "1.2M".</summary>
    public GuiText AppendFormat(int number, bool shorten) => AppendFormat(number, AtEnd, shorten);

    /// <inheritdoc cref="AppendFormat(int, bool)"/>
    public GuiText AppendFormat(long number, bool shorten) => AppendFormat(number, AtEnd, shorten);

    /// <inheritdoc cref="AppendFormat(int, bool)"/>
    public GuiText AppendFormat(float number, bool shorten) => AppendFormat(number, AtEnd, shorten);

    /// <inheritdoc cref="AppendFormat(int, bool)"/>
    public GuiText AppendFormat(int number, int startIdx, bool shorten) =>
        IsShortened(number, shorten) ? WriteShortened(number, startIdx) : WriteNumber(number, Grouped, startIdx);

    /// <inheritdoc cref="AppendFormat(int, bool)"/>
    public GuiText AppendFormat(long number, int startIdx, bool shorten) =>
        IsShortened(number, shorten) ? WriteShortened(number, startIdx) : WriteNumber(number, Grouped, startIdx);

    /// <inheritdoc cref="AppendFormat(int, bool)"/>
    public GuiText AppendFormat(float number, int startIdx, bool shorten) =>
        IsShortened(number, shorten) ? WriteShortened(number, startIdx) : WriteFloat(number, "#,0.#", startIdx);

    /// <summary>Writes metres as kilometres with two decimals: 12345 becomes "12,34".</summary>
    public GuiText AppendDistance(int value, string? postfix) => AppendDistance(value, AtEnd, postfix);

    /// <inheritdoc cref="AppendDistance(int, string)"/>
    public GuiText AppendDistance(int value, int startIdx, string? postfix) =>
        Append(value / 1000, startIdx).Append(',').WriteNumber(value % 1000 / 10, TwoDigits, AtEnd).Append(postfix);

    private static bool IsShortened(float number, bool shorten) => shorten && MathF.Abs(number) >= 10_000;

    private GuiText WriteShortened(float number, int startIdx) =>
        MathF.Abs(number) < 1_000_000
            ? AppendFormat(number / 1000, startIdx, shorten: false).Append(_thousand)
            : AppendFormat(number / 1_000_000, startIdx, shorten: false).Append(_million);

    private GuiText WriteUnits(int major, string majorUnit, int minor, string minorUnit, int startIdx) =>
        Append(major, startIdx).Append(majorUnit).Append(' ').WriteNumber(minor, TwoDigits, AtEnd).Append(minorUnit);

    /// <summary>Truncates in decimal, because in binary 10.2 is slightly less than that and would become 10.1.</summary>
    private GuiText WriteFloat(float number, string format, int startIdx) =>
        MathF.Abs(number) < 1_000_000
            ? WriteNumber(decimal.Round((decimal)number, 1, MidpointRounding.ToZero), format, startIdx)
            : WriteNumber(Math.Truncate(number * 10d) / 10, format, startIdx);

    private GuiText WriteNumber<T>(T number, string format, int startIdx)
        where T : ISpanFormattable
    {
        Span<char> digits = stackalloc char[64];
        number.TryFormat(digits, out var length, format, Device.Culture);
        return Write(digits[..length], startIdx);
    }
}
