#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this object? thing) => throw null!;
}
