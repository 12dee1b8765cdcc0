#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Pointer
{
    public static Vector2 Position { get; }
    public static bool WentDown { get; }
    public static bool IsDown { get; }
    public static bool WentUp { get; }
    public static bool SecondaryWentDown { get; }
    public static float Wheel { get; }
    public static IReadOnlyList<Touch> Touches { get; }
    public static bool SecondaryWentUp { get; }
}
