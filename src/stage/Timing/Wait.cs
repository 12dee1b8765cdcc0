#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Wait
{
    public static Wait NextFrame { get; }
    public static Wait EndOfFrame { get; }

    public static Wait Seconds(float seconds) => throw null!;

    public static Wait RealSeconds(float seconds) => throw null!;

    public static Wait Until(Func<bool> condition) => throw null!;

    public WaitAwaiter GetAwaiter() => new(this);

    public Task AsTask() => throw null!;
}
