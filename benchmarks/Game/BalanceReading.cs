/*
 * Builds a synthetic balance of 1600 Bundle rows and 400 Level rows, turns it into JSON text and
 * times one parse of that text with InitBalance. Table makes the rows of each kind, and
 * RepeatedCall then times lookups of two ids that these rows contain.
 */
using System.Diagnostics;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Benchmarks;

/// <summary>Reading a balance as large as the game's from its text, as it happens once in a start, and finding rows in it.</summary>
internal sealed class BalanceReading : IBenchmark
{
    /// <summary>
    /// Matches Bundle row 1100, as 1100 / 200 is 5 and 1100 % 200 is 100, so that table must keep
    /// more than 1100 rows.
    /// </summary>
    private static readonly uint Item = BalanceUtils.GetID(16, 5, 1, 100);
    /// <summary>
    /// Matches Level row 300 of 400: 300 / 200 is 1 and 300 % 200 is 100.
    /// </summary>
    private static readonly uint Level = BalanceUtils.GetID(14, 1, 1, 100);

    public IEnumerable<Figure> Measure()
    {
        var text = new JObject
        {
            ["Bundle"] = Table(16, 1600, "refprice1types", "refprice2types", "refreward1types"),
            ["Level"] = Table(14, 400, "levels"),
        }.ToJson();
        var balance = new BalanceService();

        var start = Stopwatch.GetTimestamp();
        balance.InitBalance(JsonParser.ParseObject(text));
        var time = Stopwatch.GetElapsedTime(start);

        return
        [
            new("First reading of a balance of 2000 rows, at most 100", time.TotalMilliseconds, "ms"),
            .. RepeatedCall.Measure("Finding a row in its table", () => balance.Levels.Get(Level)),
            .. RepeatedCall.Measure("Finding a row of any table", () => balance.GetBalanceData(Item)),
            .. RepeatedCall.Measure("Asking whether a row is available", () => balance.IsAvailable(Level)),
        ];
    }

    private static JObject Table(int kind, int count, params string[] lists)
    {
        var rows = new JArray();
        for (var i = 0; i < count; i++)
        {
            // Each row gets its own pair of group and place: i = 199 gives 0 and 199, i = 200
            // gives 1 and 0.
            var row = new JObject
            {
                ["id"] = BalanceUtils.GetID(kind, i / 200, 1, i % 200),
                ["desc"] = $"Row {i}",
                ["order"] = i % 200,
                ["price1values"] = new JArray { 100, 200 },
                ["objective1value1"] = i,
            };
            foreach (var list in lists)
                row[list] = new JArray { BalanceUtils.HARD_CURRECY_ID, BalanceUtils.SOFT_CURRECY_ID };
            rows.Add(row);
        }
        return new() { ["kind"] = kind, ["prototypes"] = rows };
    }
}
