namespace Korvat.Utils;

/// <summary>Approximate comparisons, clamping and interpolation.</summary>
public static class MathUtils
{
    public const float Epsilon = 0.0004f;

    /// <summary>True when the difference is smaller than epsilon.</summary>
    public static bool Approximately(float a, float b, float epsilon) => Math.Abs(a - b) < epsilon;

    /// <inheritdoc cref="Approximately(float, float, float)"/>
    public static bool Approximately(double a, double b, double epsilon) => Math.Abs(a - b) < epsilon;

    public static bool ApproxOrGreater(float a, float b) => a >= b || Approximately(a, b, Epsilon);

    public static bool ApproxOrLess(float a, float b) => a <= b || Approximately(a, b, Epsilon);

    public static bool ApproxStrictlyGreater(float a, float b) => a > b && !Approximately(a, b, Epsilon);

    public static bool ApproxStrictlyLess(float a, float b) => a < b && !Approximately(a, b, Epsilon);

    /// <summary>Returns <paramref name="min"/> if it is greater than <paramref name="max"/>.</summary>
    public static float Clamp(float value, float min, float max) => Math.Max(min, Math.Min(value, max));

    /// <summary>Unclamped linear interpolation.</summary>
    public static float Lerp(float v0, float v1, float t) => v1 * t + (1 - t) * v0;

    /// <summary>Remaps r from the range r0..r1 to the range v0..v1, unclamped.</summary>
    public static float Lerp(float v0, float v1, float r0, float r1, float r) =>
        Approximately(r0, r1, Epsilon) ? throw new ArgumentException("Improper reference range.") : Lerp(v0, v1, (r - r0) / (r1 - r0));

    /// <summary>Closed ranges also intersect when they only touch. The ends of a range may be given in either order.</summary>
    public static bool RangesIntersect(float u0, float u1, float v0, float v1, bool closedRanges)
    {
        var (umin, umax) = (Math.Min(u0, u1), Math.Max(u0, u1));
        var (vmin, vmax) = (Math.Min(v0, v1), Math.Max(v0, v1));
        return closedRanges
            ? ApproxOrGreater(umax, vmin) && ApproxOrGreater(vmax, umin)
            : ApproxStrictlyGreater(umax, vmin) && ApproxStrictlyGreater(vmax, umin);
    }

    /// <summary>Samples the normal distribution.</summary>
    public static double SampleGaussian(Random random, double mean, double stddev)
    {
        var u1 = 1 - random.NextDouble();
        var u2 = 1 - random.NextDouble();
        return Math.Sqrt(-2 * Math.Log(u1)) * Math.Cos(Math.Tau * u2) * stddev + mean;
    }
}
