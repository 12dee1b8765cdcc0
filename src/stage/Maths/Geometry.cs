#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Geometry
{
    public static float Lerp(float from, float to, float t) => throw null!;

    public static Quaternion Blend(Quaternion from, Quaternion to, float t) => throw null!;

    public static float MoveTowards(float from, float to, float step) => throw null!;

    public static Vector3 TurnTowards(Vector3 from, Vector3 to, float radians) => throw null!;

    public static float SmoothDamp(float from, float to, ref float velocity, float time, float delta) => throw null!;

    public static float SmoothStep(float t) => throw null!;

    public static float Angle(Quaternion a, Quaternion b) => throw null!;

    public static Quaternion FromEuler(Vector3 degrees) => throw null!;

    public static Vector3 ToEuler(Quaternion rotation) => throw null!;

    public static Quaternion LookRotation(Vector3 forward, Vector3? up = null) => throw null!;

    public static bool AreSame(Vector3 a, Vector3 b) => throw null!;

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => throw null!;

    public static Color Lerp(Color from, Color to, float t) => throw null!;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step) => throw null!;
}
