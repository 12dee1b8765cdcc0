namespace Talvo.Art.Figures;

/// <summary>A figure's joints, parents first; the first is the root.</summary>
public sealed class Skeleton(IReadOnlyList<Joint> joints)
{
    public IReadOnlyList<Joint> Joints { get; } = joints;

    /// <summary>The joint's path from the root, as animation tracks address it.</summary>
    public string PathOf(int joint)
    {
        var (name, parent, _, _) = Joints[joint];
        return parent < 0 ? name : $"{PathOf(parent)}/{name}";
    }

    /// <summary>The joint's position in its parent's space.</summary>
    public Vector3 OffsetOf(int joint)
    {
        var (_, parent, position, _) = Joints[joint];
        return parent < 0 ? position : Vector3.Transform(position - Joints[parent].Position, Quaternion.Conjugate(Joints[parent].Rotation));
    }

    /// <summary>The inverse bind matrix of each joint.</summary>
    public Matrix4x4[] BindPoses() =>
        [
            .. Joints.Select(joint =>
                Matrix4x4.CreateTranslation(-joint.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(joint.Rotation))
            ),
        ];
}
