namespace Talvo.Content.Agents.Posing;

/// <summary>Fits a curve with few keys to sampled values.</summary>
internal static class CurveFit
{
    /// <param name="tolerance">The largest allowed error at a sample.</param>
    public static Curve Through(float[] values, float step, bool loops, float tolerance)
    {
        if (values.All(value => MathF.Abs(value - values[0]) <= tolerance / 2))
            return new(new CurveKey(0, values[0]));
        var keys = new SortedSet<int> { 0, values.Length - 1 };
        // A looping angle may end a full turn away from its start; then the end tangents are not matched.
        var closes = loops && MathF.Abs(values[^1] - values[0]) < tolerance;
        while (true)
        {
            var curve = new Curve([.. keys.Select(KeyAt)]);
            var worst = Enumerable.Range(0, values.Length).MaxBy(DistanceFrom);
            if (DistanceFrom(worst) <= tolerance || !keys.Add(worst))
                return curve;

            float DistanceFrom(int i) => MathF.Abs(curve.Evaluate(i * step) - values[i]);
        }

        CurveKey KeyAt(int i)
        {
            var (before, after) = (Math.Max(0, i - 1), Math.Min(values.Length - 1, i + 1));
            var slope = (values[after] - values[before]) / ((after - before) * step);
            if (closes && (i == 0 || i == values.Length - 1))
                slope = (values[1] - values[0] + values[^1] - values[^2]) / (2 * step);
            return new(i * step, values[i], slope, slope);
        }
    }
}
