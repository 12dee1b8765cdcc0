#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Clock
{
    public const float FixedDelta = 0.02f;
    public static float Delta { get; }
    public static float UnscaledDelta { get; }
    public static float TimeScale { get; set; }
    public static double Time { get; }
    public static double RealTime { get; }
    public static DateTime UtcNow { get; }
    public static int FrameCount { get; }
}
