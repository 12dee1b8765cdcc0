/*
 * Captures position, Euler rotation and scale relative to the parent, and writes them back through
 * Apply. The constructors chain, so that each sets one more value and leaves the rest at their
 * defaults.
 */
using System.Numerics;
using Stage;

namespace Korvat.Utils;

/// <summary>A stored local pose. The rotation is in degrees.</summary>
[Authored]
public class TransformData
{
    public Vector3 Position;
    public Vector3 Rotation;
    /// <summary>
    /// One rather than zero, so that poses built without a scale keep their object's size.
    /// </summary>
    public Vector3 Scale = Vector3.One;

    public TransformData() { }

    public TransformData(Vector3 position) => Position = position;

    public TransformData(Vector3 position, Vector3 rotation)
        : this(position) => Rotation = rotation;

    public TransformData(Vector3 position, Vector3 rotation, Vector3 scale)
        : this(position, rotation) => Scale = scale;

    public TransformData(Transform transform)
        : this(transform.LocalPosition, transform.LocalEulerAngles, transform.LocalScale) { }

    public void Apply(Transform transform)
    {
        transform.LocalPosition = Position;
        transform.LocalEulerAngles = Rotation;
        transform.LocalScale = Scale;
    }
}
