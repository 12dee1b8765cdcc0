namespace Talvo.Art.Figures;

/// <summary>The joints of a figure, parents before their children; the first one is the root.</summary>
public sealed class Skeleton(IReadOnlyList<Joint> joints)
{
    public IReadOnlyList<Joint> Joints { get; } = joints;

    /// <summary>The names from the root down to a joint, as animations address it.</summary>
    public string PathOf(int joint)
    {
        var (name, parent, _, _) = Joints[joint];
        return parent < 0 ? name : $"{PathOf(parent)}/{name}";
    }

    /// <summary>Where a joint sits in its parent's space.</summary>
    public Vector3 OffsetOf(int joint)
    {
        var (_, parent, position, _) = Joints[joint];
        return parent < 0 ? position : Vector3.Transform(position - Joints[parent].Position, Quaternion.Conjugate(Joints[parent].Rotation));
    }

    /// <summary>For each joint, the way from the figure's space into its own while the mesh is made.</summary>
    public Matrix4x4[] BindPoses() =>
        [
            .. Joints.Select(joint =>
                Matrix4x4.CreateTranslation(-joint.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(joint.Rotation))
            ),
        ];
}
