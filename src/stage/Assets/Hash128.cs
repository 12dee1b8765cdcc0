#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public readonly record struct Hash128
{
    public static Hash128 Of(string text) => throw null!;
}
