#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public bool Contains(Vector3 point) => throw null!;
}
