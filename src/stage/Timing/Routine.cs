/*
 * Declares a sealed type whose static entry point takes an IEnumerator, with compiler warnings
 * disabled throughout.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Routine
{
    public bool IsDone { get; }

    public void Stop() => throw null!;

    public static Routine Run(IEnumerator steps) => throw null!;
}
