#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Device
{
    public static string Model { get; }
    public static string OperatingSystem { get; }
    public static string InstallationId { get; }
    public static bool IsHandheld { get; }
    public static bool HasNetwork { get; }
    public static SystemLanguage Language { get; }
    public static CultureInfo Culture { get; }
}
