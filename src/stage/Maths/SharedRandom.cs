using System.Numerics;

namespace Stage;

/// <summary>The global random number generator. Code that needs an independent sequence uses its own <see cref="Random"/>.</summary>
public static class SharedRandom
{
    private const int Steps = 1 << 24;
    private static Random _random = new();

    public static void Seed(int seed) => _random = new Random(seed);

    public static int Range(int from, int below) => _random.Next(from, below);

    /// <summary>Both bounds are inclusive.</summary>
    public static float Range(float from, float to) => Geometry.Lerp(from, to, _random.Next(Steps + 1) / (float)Steps);

    public static Vector3 InsideSphere()
    {
        Vector3 point;
        do point = new(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
        while (point.LengthSquared() > 1);
        return point;
    }
}
