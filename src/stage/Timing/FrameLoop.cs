#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class FrameLoop
{
    public static void Start(StageOptions options) => throw null!;

    public static void Run(float seconds) => throw null!;

    public static void Stop() => throw null!;

    public static bool IsQuitting { get; }
}
