namespace Korvat.Utils;

/// <summary>Comparisons with the framework's tolerance, clamping and interpolation.</summary>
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

    /// <summary>Gives <paramref name="min"/> when the bounds are the wrong way round.</summary>
    public static float Clamp(float value, float min, float max) => Math.Max(min, Math.Min(value, max));

    /// <summary>Goes on beyond both ends.</summary>
    public static float Lerp(float v0, float v1, float t) => v1 * t + (1 - t) * v0;

    /// <summary>Takes a value from the range r0 to r1 into the range v0 to v1, and goes on beyond both ends.</summary>
    public static float Lerp(float v0, float v1, float r0, float r1, float r) =>
        Approximately(r0, r1, Epsilon) ? throw new ArgumentException("Improper reference range.") : Lerp(v0, v1, (r - r0) / (r1 - r0));

    /// <summary>Ranges that only touch meet when they are closed. The ends of a range may stand in either order.</summary>
    public static bool RangesIntersect(float u0, float u1, float v0, float v1, bool closedRanges)
    {
        var (umin, umax) = (Math.Min(u0, u1), Math.Max(u0, u1));
        var (vmin, vmax) = (Math.Min(v0, v1), Math.Max(v0, v1));
        return closedRanges
            ? ApproxOrGreater(umax, vmin) && ApproxOrGreater(vmax, umin)
            : ApproxStrictlyGreater(umax, vmin) && ApproxStrictlyGreater(vmax, umin);
    }

    /// <summary>A sample of the normal distribution.</summary>
    public static double SampleGaussian(Random random, double mean, double stddev)
    {
        var u1 = 1 - random.NextDouble();
        var u2 = 1 - random.NextDouble();
        return Math.Sqrt(-2 * Math.Log(u1)) * Math.Cos(Math.Tau * u2) * stddev + mean;
    }
}
