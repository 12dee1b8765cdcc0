/*
 * Builds one JSON text and has both parsers read it in turn, then compares the medians of their
 * times. The text is made once, outside the timing.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Korvat.Json;

namespace Benchmarks;

/// <summary>Parses one megabyte of JSON and compares the time with System.Text.Json.</summary>
internal sealed class JsonParsing : IBenchmark
{
    /// <summary>
    /// An odd number, so that index 50 is the exact middle of the sorted times. The loop starts at
    /// -101, which adds as many unrecorded rounds for warming up.
    /// </summary>
    private const int Runs = 101;

    public IEnumerable<Measurement> Measure()
    {
        var text = Table();
        var ours = new double[Runs];
        var theirs = new double[Runs];
        // Alternate the parsers so that background load affects both equally.
        for (var run = -Runs; run < Runs; run++)
        {
            var (own, platform) = (Time(() => JsonParser.ParseObject(text)), Time(() => ReadAll(JsonNode.Parse(text))));
            if (run >= 0)
                (ours[run], theirs[run]) = (own, platform);
        }
        Array.Sort(ours);
        Array.Sort(theirs);
        yield return new("JSON of 1 MB, median", ours[Runs / 2], "ms");
        // Below 1 means that JsonParser is faster: 4 ms against 5 ms gives 0.8.
        yield return new("JSON of 1 MB against JsonNode, at most 1", ours[Runs / 2] / theirs[Runs / 2], "times");
    }

    private static string Table()
    {
        // The rows mix escapes, fractions, booleans, a nested array and null, so that parsing
        // covers more than plain text. At roughly 140 characters each, 7600 rows come to about a
        // million.
        var rows = new JArray();
        for (var i = 0; i < 7600; i++)
            rows.Add(
                new JObject
                {
                    ["id"] = 201392386 + i,
                    ["name"] = $"Item number {i}",
                    ["desc"] = "A \"quoted\" text\nin two lines",
                    ["price"] = i * 0.37,
                    ["enabled"] = i % 2 == 0,
                    ["tags"] = new JArray { 1, 2, 3 },
                    ["next"] = null,
                }
            );
        return new JObject { ["rows"] = rows }.ToJson();
    }

    /// <summary>Reads every value, because JsonNode creates and decodes its values only when they are read.</summary>
    private static void ReadAll(JsonNode? node)
    {
        // A JSON null arrives as a null node and matches no branch. Other values are tried as a
        // string first and as a double if that fails.
        if (node is JsonObject members)
            foreach (var (_, member) in members)
                ReadAll(member);
        else if (node is JsonArray elements)
            foreach (var element in elements)
                ReadAll(element);
        else if (node is JsonValue value && !value.TryGetValue(out string? _))
            value.TryGetValue(out double _);
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
