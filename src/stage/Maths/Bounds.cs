using System.Numerics;

namespace Stage;

/// <summary>An axis-aligned box; the extents are half its size.</summary>
public record struct Bounds(Vector3 Center, Vector3 Extents)
{
    /// <summary>The boundary counts as inside.</summary>
    public readonly bool Contains(Vector3 point) => Vector3.LessThanOrEqualAll(Vector3.Abs(point - Center), Extents);
}
