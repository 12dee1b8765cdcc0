/*
 * Describes a box to Collider as a single convex part, which is rebuilt on demand after a property
 * or the transform changes.
 */
using System.Numerics;

namespace Stage;

public sealed class BoxCollider : Collider
{
    public Vector3 Center
    {
        get;
        set => Reshape(ref field, value);
    }
    public Vector3 Size
    {
        get;
        set => Reshape(ref field, value);
    } = Vector3.One;

    /// <summary>
    /// Half edges transform as directions, without translation: Size.X 2 at world scale 3 gives
    /// length 3.
    /// </summary>
    private protected override void Build(in Matrix4x4 toWorld, List<ConvexPart> parts) =>
        parts.Add(
            new(
                Vector3.Transform(Center, toWorld),
                Vector3.TransformNormal(new(Size.X / 2, 0, 0), toWorld),
                Vector3.TransformNormal(new(0, Size.Y / 2, 0), toWorld),
                Vector3.TransformNormal(new(0, 0, Size.Z / 2), toWorld),
                0
            )
        );
}
