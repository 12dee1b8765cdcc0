namespace Benchmarks;

internal static class Statistics
{
    /// <summary>
    /// For an even count this is the upper middle value: 1, 2, 3, 4 gives 3. An empty list throws.
    /// </summary>
    public static double Median(this List<double> values) => values.Order().ElementAt(values.Count / 2);
}
