/*
 * Shared System.Numerics 3D vectors for zero, one and the six unit directions, with x growing to
 * the right, y upwards and z forwards.
 */
using System.Numerics;

namespace Korvat.Utils;

/// <inheritdoc cref="V2"/>
public static class V3
{
    public static readonly Vector3 zero = new(0, 0, 0);
    public static readonly Vector3 one = new(1, 1, 1);
    public static readonly Vector3 up = new(0, 1, 0);
    public static readonly Vector3 right = new(1, 0, 0);
    public static readonly Vector3 down = new(0, -1, 0);
    public static readonly Vector3 left = new(-1, 0, 0);
    public static readonly Vector3 forward = new(0, 0, 1);
    public static readonly Vector3 back = new(0, 0, -1);
}
