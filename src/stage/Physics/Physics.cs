#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Physics
{
    public static bool RayCast(Vector3 from, Vector3 direction, float length, int layers, out CastHit hit) => throw null!;

    public static CastHit BoxCast(
        Vector3 center,
        Vector3 halfExtents,
        Vector3 direction,
        Quaternion orientation,
        float length,
        int layers = ~0
    ) => throw null!;

    public static void OverlapSphere(Vector3 center, float radius, List<Collider> found, int layers = ~0) => throw null!;

    public static void FindUnder(Camera camera, Vector2 pixel, List<BoxCollider2D> found, int layers = ~0) => throw null!;
}
