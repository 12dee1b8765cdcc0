namespace Korvat.Utils;

/// <summary>Comparisons with the framework's tolerance, clamping and interpolation.</summary>
public static class MathUtils
{
    public const float Epsilon = 0.0004f;

    public static bool Approximately(float a, float b, float epsilon) => Math.Abs(a - b) < epsilon;

    public static bool Approximately(double a, double b, double epsilon) => Math.Abs(a - b) < epsilon;
}
