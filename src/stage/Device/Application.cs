#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Application
{
    public static string ProductName { get; }
    public static bool IsDebugBuild { get; }
    public static string Platform { get; }
    public static int TargetFrameRate { get; set; }

    public static void Quit() => throw null!;

    public static void OpenAddress(string address) => throw null!;

    public static string Version { get; }
    public static string PackageId { get; }
}
