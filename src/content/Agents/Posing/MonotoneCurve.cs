namespace Talvo.Content.Agents.Posing;

internal static class MonotoneCurve
{
    /// <summary>A monotone cubic curve through the points: it never overshoots and is flat at their extremes.</summary>
    public static Curve Through(ReadOnlySpan<(float At, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var before = i > 0 ? Slope(points[i - 1], points[i]) : 0;
            var after = i < points.Length - 1 ? Slope(points[i], points[i + 1]) : 0;
            var slope = before * after <= 0 ? 0 : 2 * before * after / (before + after);
            keys[i] = new(points[i].At, points[i].Value, slope, slope);
        }
        return new(keys);
    }

    private static float Slope((float At, float Value) from, (float At, float Value) to) => (to.Value - from.Value) / (to.At - from.At);
}
