#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Layers
{
    public static int Number(string name) => throw null!;

    public static int Mask(params string[] names) => throw null!;
}
