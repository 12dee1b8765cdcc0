#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Folders
{
    public static string Data { get; }
    public static string Cache { get; }
    public static string Packed { get; }
    public static string Pictures { get; }
}
