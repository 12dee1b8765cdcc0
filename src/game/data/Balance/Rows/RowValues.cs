using System.Globalization;
using Korvat.Json;
using Talvo.Balance.Utils;

namespace Talvo.Balance.Data;

/// <summary>Reads what a row writes in a form of its own: lists and dates.</summary>
internal static class RowValues
{
    /// <summary>Holds at least one element, which is 0 where the row has none.</summary>
    public static uint[] Ids(this JObject row, string key) =>
        row[key].AsArray() is { Count: > 0 } list ? [.. list.Select(id => (uint)id)] : [0];

    /// <inheritdoc cref="Ids"/>
    public static int[] Ints(this JObject row, string key) =>
        row[key].AsArray() is { Count: > 0 } list ? [.. list.Select(number => (int)number)] : [0];

    public static DateTime Date(this JObject row, string key) =>
        DateTime.TryParseExact(row[key], BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : throw new FormatException(
                $"Row {BalanceUtils.Show(row["id"])}: \"{key}\" is '{row[key].AsString()}', not a date like {BalanceUtils.GetDateFormat()}."
            );

    /// <summary>The month comes first on every device; what is no date is the smallest one.</summary>
    public static DateTime DateOrNone(this JObject row, string key) =>
        DateTime.TryParse(row[key], CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}
