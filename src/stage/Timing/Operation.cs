#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public abstract class Operation
{
    public bool IsDone { get; }
    public float Progress { get; }

    public WaitAwaiter GetAwaiter() => throw null!;
}
