#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public abstract class Collider : Component
{
    public bool IsTrigger { get; set; }
    public Bounds Bounds { get; }

    public Vector3 ClosestPoint(Vector3 point) => throw null!;
}
