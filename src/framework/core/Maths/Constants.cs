/*
 * Names common System.Numerics vectors and the identity rotation, so that engine code can refer to
 * a direction without building it. The directions fix one convention: x grows to the right, y
 * grows upwards and z grows forwards. The fields are readonly structs, so reading one yields a
 * copy and a caller cannot change the shared value.
 */
using System.Numerics;

namespace Korvat.Utils;

/// <summary>Ready-made vectors of the engine.</summary>
public static class V2
{
    public static readonly Vector2 zero = new(0, 0);
    public static readonly Vector2 one = new(1, 1);
    public static readonly Vector2 up = new(0, 1);
    public static readonly Vector2 right = new(1, 0);
    public static readonly Vector2 down = new(0, -1);
    public static readonly Vector2 left = new(-1, 0);
}

/// <inheritdoc cref="V2"/>
public static class V3
{
    public static readonly Vector3 zero = new(0, 0, 0);
    public static readonly Vector3 one = new(1, 1, 1);
    public static readonly Vector3 up = new(0, 1, 0);
    public static readonly Vector3 right = new(1, 0, 0);
    public static readonly Vector3 down = new(0, -1, 0);
    public static readonly Vector3 left = new(-1, 0, 0);
    /// <summary>
    /// Forward is +z here, and back is its exact negation.
    /// </summary>
    public static readonly Vector3 forward = new(0, 0, 1);
    public static readonly Vector3 back = new(0, 0, -1);
}

/// <inheritdoc cref="V2"/>
public static class V4
{
    public static readonly Vector4 zero = new(0, 0, 0, 0);
    public static readonly Vector4 one = new(1, 1, 1, 1);

    /// <summary>No turn at all.</summary>
    public static readonly Quaternion identity = Quaternion.Identity;
}
