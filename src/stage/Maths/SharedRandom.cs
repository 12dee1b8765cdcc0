#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class SharedRandom
{
    public static void Seed(int seed) => throw null!;

    public static int Range(int from, int below) => throw null!;

    public static float Range(float from, float to) => throw null!;

    public static Vector2 InsideCircle() => throw null!;

    public static Vector3 InsideSphere() => throw null!;
}
