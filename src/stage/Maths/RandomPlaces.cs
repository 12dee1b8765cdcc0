/*
 * Extends a Random with floats in a range and evenly spread points in a unit circle or ball. The
 * points are drawn from the enclosing square or cube until one fits.
 */
using System.Numerics;

namespace Stage;

/// <summary>What a generator gives besides whole numbers.</summary>
internal static class RandomPlaces
{
    /// <summary>
    /// A float holds each integer up to 2^24 exactly.
    /// </summary>
    private const int Steps = 1 << 24;

    /// <summary>Both ends are possible.</summary>
    public static float Within(this Random random, float from, float to) =>
        Geometry.Lerp(from, to, random.Next(Steps + 1) / (float)Steps);

    public static Vector2 InsideCircle(this Random random)
    {
        Vector2 point;
        do point = new(random.Within(-1, 1), random.Within(-1, 1));
        while (point.LengthSquared() > 1);
        return point;
    }

    public static Vector3 InsideSphere(this Random random)
    {
        Vector3 point;
        do point = new(random.Within(-1, 1), random.Within(-1, 1), random.Within(-1, 1));
        while (point.LengthSquared() > 1);
        return point;
    }
}
