#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class EngineLog
{
    public static event Action<EngineLogEntry>? Written;

    public static void Write(string text) => throw null!;

    public static void Warn(string text) => throw null!;

    public static void Error(string text, Exception? fault = null) => throw null!;

    public static void CaptureStack(EngineLogKind kind, bool full) => throw null!;
}
