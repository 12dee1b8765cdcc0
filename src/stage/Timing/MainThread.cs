#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class MainThread
{
    public static bool IsCurrent { get; }
    public static TaskScheduler Scheduler { get; }

    public static void Post(Action action) => throw null!;

    public static T Track<T>(T work)
        where T : Task => throw null!;
}
