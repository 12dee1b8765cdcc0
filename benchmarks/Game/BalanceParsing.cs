/*
 * Times one InitBalance call on the packed balance.json, JSON parsing included, and then hands
 * three lookups on the same service to RepeatedCall. The lookups have to come after InitBalance,
 * since they search the rows it reads.
 */
using System.Diagnostics;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Benchmarks;

/// <summary>Measures parsing the balance data, which happens once at startup, and row lookups.</summary>
internal sealed class BalanceParsing : IBenchmark
{
    private static readonly uint Item = BalanceUtils.GetID(16, 1, 1, 1);
    private static readonly uint Level = BalanceUtils.GetID(14, 1, 3, 1);

    public IEnumerable<Measurement> Measure()
    {
        var text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "packed", "balance.json"));
        var balance = new BalanceService();

        // The file is already in memory here, so the figure holds no disk access. The call runs
        // once without warm-up, so it also pays for JIT compilation.
        var start = Stopwatch.GetTimestamp();
        balance.InitBalance(JsonParser.ParseObject(text));
        var time = Stopwatch.GetElapsedTime(start);

        return
        [
            new("First reading of the balance, at most 100", time.TotalMilliseconds, "ms"),
            .. RepeatedCall.Measure("Finding a row in its table", () => balance.Levels.Get(Level)),
            .. RepeatedCall.Measure("Finding a row of any table", () => balance.GetBalanceData(Item)),
            .. RepeatedCall.Measure("Asking whether a row is available", () => balance.IsAvailable(Level)),
        ];
    }
}
