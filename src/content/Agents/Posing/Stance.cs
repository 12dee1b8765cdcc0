using System.Numerics;
using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Posing;

/// <summary>A pose worked out for the skeleton: where the hips are, and how each joint is turned in its parent.</summary>
internal sealed class Stance
{
    private static readonly Vector3[] Offsets =
    [
        .. Enum.GetValues<AgentJoint>().Select(joint => AgentSkeleton.Skeleton.OffsetOf((int)joint)),
    ];

    public Vector3 Hips { get; set; }
    public Quaternion[] Turns { get; } = [.. Enumerable.Repeat(Quaternion.Identity, Offsets.Length)];

    public Quaternion this[AgentJoint joint]
    {
        get => Turns[(int)joint];
        set => Turns[(int)joint] = value;
    }

    /// <summary>Where a joint is and how it is turned, seen from the figure's root.</summary>
    public (Vector3 Position, Quaternion Rotation) InRoot(AgentJoint joint)
    {
        if (AgentSkeleton.ParentOf(joint) is not { } parent)
            return (Hips, this[joint]);
        var (position, rotation) = InRoot(parent);
        return (position + Vector3.Transform(Offsets[(int)joint], rotation), rotation * this[joint]);
    }
}
