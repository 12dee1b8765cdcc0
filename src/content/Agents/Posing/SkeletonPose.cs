using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Posing;

/// <summary>A solved pose: the position of the hips and the local rotation of each joint.</summary>
internal sealed class SkeletonPose
{
    private static readonly Vector3[] Offsets =
    [
        .. Enum.GetValues<AgentJoint>().Select(joint => AgentSkeleton.Skeleton.OffsetOf((int)joint)),
    ];

    /// <summary>Ground contact spheres: a joint, an offset in its space and a radius.</summary>
    private static readonly (AgentJoint Joint, Vector3 Place, float Radius)[] Contacts =
    [
        (AgentJoint.Hips, new(0, -0.04f, -0.02f), 0.12f),
        (AgentJoint.Chest, new(0, 0.1f, 0), 0.12f),
        (AgentJoint.Head, new(0, 0.24f, 0), 0.18f),
        (AgentJoint.LeftForearm, default, 0.055f),
        (AgentJoint.RightForearm, default, 0.055f),
        (AgentJoint.LeftHand, new(0, -0.06f, 0), 0.045f),
        (AgentJoint.RightHand, new(0, -0.06f, 0), 0.045f),
        (AgentJoint.LeftShin, default, 0.065f),
        (AgentJoint.RightShin, default, 0.065f),
        (AgentJoint.LeftFoot, new(0, -0.085f, -0.09f), 0),
        (AgentJoint.RightFoot, new(0, -0.085f, -0.09f), 0),
        (AgentJoint.LeftToes, new(0, -0.035f, 0.09f), 0),
        (AgentJoint.RightToes, new(0, -0.035f, 0.09f), 0),
    ];

    public Vector3 Hips { get; set; }
    public Quaternion[] Rotations { get; } = [.. Enumerable.Repeat(Quaternion.Identity, Offsets.Length)];

    public Quaternion this[AgentJoint joint]
    {
        get => Rotations[(int)joint];
        set => Rotations[(int)joint] = value;
    }

    /// <summary>Raises the body until no part is below the ground.</summary>
    public void RestOnGround()
    {
        var lowest = 0f;
        foreach (var (joint, end, radius) in Contacts)
        {
            var (position, rotation) = InRootSpace(joint);
            lowest = MathF.Min(lowest, (position + Vector3.Transform(end, rotation)).Y - radius);
        }
        Hips -= new Vector3(0, lowest, 0);
    }

    /// <summary>A joint's position and rotation in the figure's root space.</summary>
    public (Vector3 Position, Quaternion Rotation) InRootSpace(AgentJoint joint)
    {
        if (AgentSkeleton.ParentOf(joint) is not { } parent)
            return (Hips, this[joint]);
        var (position, rotation) = InRootSpace(parent);
        return (position + Vector3.Transform(Offsets[(int)joint], rotation), rotation * this[joint]);
    }
}
