using System.Numerics;

namespace Stage;

/// <summary>The one generator that everybody draws from. A sequence of its own needs a <see cref="Random"/> of its own.</summary>
public static class SharedRandom
{
    private static Random _random = new();

    public static void Seed(int seed) => _random = new Random(seed);

    public static int Range(int from, int below) => _random.Next(from, below);

    /// <summary>Both ends are possible.</summary>
    public static float Range(float from, float to) => _random.Within(from, to);

    public static Vector2 InsideCircle() => _random.InsideCircle();

    public static Vector3 InsideSphere() => _random.InsideSphere();
}
