using System.Numerics;

namespace Korvat.Utils;

/// <inheritdoc cref="V2"/>
public static class V4
{
    public static readonly Vector4 zero = new(0, 0, 0, 0);
    public static readonly Vector4 one = new(1, 1, 1, 1);

    /// <summary>
    /// A quaternion rather than a vector: (0, 0, 0, 1), the rotation that changes nothing.
    /// </summary>
    public static readonly Quaternion identity = Quaternion.Identity;
}
