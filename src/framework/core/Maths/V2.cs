/*
 * Shared System.Numerics 2D vectors for zero, one and the four unit directions, with x growing to
 * the right and y upwards.
 */
using System.Numerics;

namespace Korvat.Utils;

/// <summary>Common vector constants.</summary>
public static class V2
{
    public static readonly Vector2 zero = new(0, 0);
    public static readonly Vector2 one = new(1, 1);
    public static readonly Vector2 up = new(0, 1);
    public static readonly Vector2 right = new(1, 0);
    public static readonly Vector2 down = new(0, -1);
    public static readonly Vector2 left = new(-1, 0);
}
