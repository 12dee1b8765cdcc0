using System.Globalization;
using Korvat.Json;
using Talvo.Balance.Utils;

namespace Talvo.Balance.Data;

/// <summary>Parses the list and date columns of a row.</summary>
internal static class RowParsing
{
    /// <summary>Returns at least one element: a single 0 if the list is missing or empty.</summary>
    public static uint[] Ids(this JObject row, string key) =>
        row[key].AsArray() is { Count: > 0 } list ? [.. list.Select(id => (uint)id)] : [0];

    /// <inheritdoc cref="Ids"/>
    public static int[] Ints(this JObject row, string key) =>
        row[key].AsArray() is { Count: > 0 } list ? [.. list.Select(number => (int)number)] : [0];

    public static DateTime Date(this JObject row, string key) =>
        DateTime.TryParseExact(row[key], BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : throw new FormatException(
                $"Row {BalanceUtils.FormatId(row["id"])}: \"{key}\" is '{row[key].AsString()}', not a date like {BalanceUtils.GetDateFormat()}."
            );

    /// <summary>Parses month first regardless of the device culture; returns <see cref="DateTime.MinValue"/> for an invalid date.</summary>
    public static DateTime DateOrMinValue(this JObject row, string key) =>
        DateTime.TryParse(row[key], CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}
