#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Screen
{
    public static int Width { get; }
    public static Rect SafeArea { get; }
    public static float Dpi { get; }
    public static int Height { get; }
}
