#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class BundleCache
{
    public static bool IsReady { get; }

    public static BundleRequest Request(string address, string name, Hash128 version) => throw null!;

    public static void Clear(string name, Hash128? except = null) => throw null!;
}
