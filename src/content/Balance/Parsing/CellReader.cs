/*
 * Turns the text of one table cell into typed JSON values on a row. Read picks a route by the
 * column's name: a pair column fills an item key and an amount key, a numbered series fills one
 * key per number, and any other column fills the key of its own name. The three routes meet in
 * Set, which refuses a key the row already has and lets ParseValue convert the text by the type
 * that the schema finds for that key. Text that does not fit raises a FormatException, which
 * TableReader collects for each row.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Korvat.Json;
using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <summary>Parses table cells into JSON row values. Most columns map to the key of the same name; a few fill several keys.</summary>
internal sealed partial class CellReader(RowSchema schema)
{
    /// <summary>Columns that hold amount and item pairs, such as "500 SoftCurrency, 2 HardCurrency".</summary>
    private static readonly Dictionary<string, (string Items, string Amounts)> Pairs = new()
    {
        ["price1"] = ("refprice1types", "price1values"),
        ["price2"] = ("refprice2types", "price2values"),
        ["rewards1"] = ("refreward1types", "reward1values"),
        ["rewards"] = ("refrewards", "rewardamounts"),
        ["reward"] = ("refreward1", "rewardamount1"),
        ["firstreward"] = ("reffirstreward", "firstrewardamount"),
        ["firstrewardhard"] = ("reffirstrewardhard", "firstrewardamounthard"),
    };

    public void Read(string column, string cell, JObject row)
    {
        // A key that a pair column fills cannot be a column itself: 'price1values' is refused with
        // a pointer to 'price1'. If no pair matches, FirstOrDefault returns a default entry whose
        // Key is null, so an ordinary column falls through to Set.
        if (Pairs.TryGetValue(column, out var pair))
            ReadPairs(cell, pair, row);
        else if (Series().Match(column) is { Success: true } series)
            ReadSeries(cell, series, row);
        else if (Pairs.FirstOrDefault(pair => column == pair.Value.Items || column == pair.Value.Amounts).Key is { } joined)
            throw new FormatException($"'{column}' is written by the column '{joined}'");
        else
            Set(row, column, cell);
    }

    private void ReadPairs(string cell, (string Items, string Amounts) keys, JObject row)
    {
        // '500 SoftCurrency, 2 HardCurrency' becomes the items 'SoftCurrency,HardCurrency' and the
        // amounts '500,2', in the same order. A trailing comma leaves an entry without words,
        // which fails the length test.
        var pairs = SplitList(cell).ConvertAll(text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        if (pairs.Exists(pair => pair.Length != 2))
            throw new FormatException($"'{cell}' should be an amount and an item, as in '500 SoftCurrency'");
        Set(row, keys.Items, string.Join(',', pairs.Select(pair => pair[1])));
        Set(row, keys.Amounts, string.Join(',', pairs.Select(pair => pair[0])));
    }

    /// <summary>Expands a column such as "value1..3" into the keys value1, value2 and value3.</summary>
    private void ReadSeries(string cell, Match series, JObject row)
    {
        // For 'value1..3' the cell must hold 3 - 1 + 1 = 3 values, so '5, 6, 7' sets value1 to 5,
        // value2 to 6 and value3 to 7.
        var first = int.Parse(series.Groups["first"].Value);
        var values = SplitList(cell);
        if (values.Count != int.Parse(series.Groups["last"].Value) - first + 1)
            throw new FormatException($"'{cell}' has {values.Count} values");
        for (var i = 0; i < values.Count; i++)
            Set(row, $"{series.Groups["name"].Value}{first + i}", values[i]);
    }

    private void Set(JObject row, string key, string text)
    {
        // A row continued in a later table is the same object, so this also catches a column that
        // two tables both fill.
        if (row.ContainsKey(key))
            throw new FormatException($"'{key}' is defined twice");
        row.Add(key, ParseValue(key, text));
    }

    private JValue ParseValue(string key, string text)
    {
        var type = schema.TypeOf(key) ?? throw new FormatException($"the game reads no column '{key}' in this table");
        if (type == typeof(string))
            return IdInText().Replace(text, id => ItemNames.Read(id.Groups["id"].Value).ToString());
        if (type == typeof(DateTime))
            return ParseDate(text);
        if (type == typeof(float))
            return double.TryParse(text, CultureInfo.InvariantCulture, out var number)
                ? number
                : throw new FormatException($"'{text}' is not a number");
        // TryParse also accepts bare numbers, so IsDefined is needed to refuse one that no member
        // has. The row stores the member's number, not its name.
        if (type.IsEnum)
            return Enum.TryParse(type, text, out var value) && Enum.IsDefined(type, value!)
                ? Convert.ToInt32(value)
                : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");
        return type == typeof(int[]) || type == typeof(uint[]) ? new JArray(SplitList(text).Select(ParseInteger)) : ParseInteger(text);
    }

    private static JValue ParseInteger(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : ItemNames.Read(text);

    /// <summary>
    /// A date without a time means midnight. The result is text again, rewritten in the format that
    /// BalanceUtils gives.
    /// </summary>
    private static JValue ParseDate(string text) =>
        DateTime.TryParseExact(text, ["yyyy-M-d", "yyyy-M-d H:mm"], CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date.ToString(BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture)
            : throw new FormatException($"'{text}' is not a date like 2025-12-31 or 2025-12-31 18:00");

    /// <summary>
    /// Empty entries stay, so '5,,7' counts as three values and the gap reaches the later checks
    /// instead of moving 7 forward.
    /// </summary>
    private static List<string> SplitList(string text) => [.. text.Split(',', StringSplitOptions.TrimEntries)];

    /// <summary>
    /// The name has to end in a non-digit, so 'value10..12' gives 'value', 10 and 12, not 'value1'
    /// and 0.
    /// </summary>
    [GeneratedRegex(@"^(?<name>.*\D)(?<first>\d+)\.\.(?<last>\d+)$")]
    private static partial Regex Series();

    /// <summary>Matches an id name such as {DropBox1} in a string column from which the game parses numeric ids.</summary>
    [GeneratedRegex(@"\{(?<id>[\w.]+)\}")]
    private static partial Regex IdInText();
}
