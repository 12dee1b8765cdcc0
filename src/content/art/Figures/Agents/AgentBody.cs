/*
 * Describes the agent's torso, arms and legs as distance functions built from tapered capsules.
 * Limbs take their ends from the joints of AgentSkeleton, whereas the trunk has fixed coordinates
 * and must be adjusted by hand if the skeleton changes.
 */
using System.Numerics;
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Art.Figures.Agents;

/// <summary>The body that all clothes of an agent are cut from.</summary>
internal static class AgentBody
{
    /// <summary>Chest, shoulders and the jacket's skirt, without arms.</summary>
    public static float Trunk(Vector3 point)
    {
        var chest = Distance.FromFlatCapsule(point, new(0, 1.05f, 0), new(0, 1.255f, 0), 0.120f, 0.184f, 0.68f);
        var shoulders = Distance.FromFlatCapsule(point, new(-0.160f, 1.312f, -0.005f), new(0.160f, 1.312f, -0.005f), 0.070f, 0.070f, 0.95f);
        var skirt = Distance.FromFlatCapsule(point, new(0, 1.03f, 0), new(0, 0.79f, 0), 0.124f, 0.205f, 0.76f);
        return Distance.Merge(Distance.Merge(chest, shoulders, 0.07f), skirt, 0.05f);
    }

    public static float Sleeves(Vector3 point)
    {
        // Only the limb on the point's own side is measured; the middle, X = 0, counts as right.
        var arm = point.X < 0 ? LeftArm : RightArm;
        // The offsets rely on the order of AgentJoint. Both capsules have the radius 0.057 at the
        // elbow, so the sleeve has no step there.
        var (shoulder, elbow, hand) = (
            AgentSkeleton.PlaceOf(arm),
            AgentSkeleton.PlaceOf(arm + 1),
            AgentSkeleton.PlaceOf(arm + 3)
        );
        return Distance.Merge(
            Distance.FromCapsule(point, shoulder, elbow, 0.070f, 0.057f),
            Distance.FromCapsule(point, elbow, hand, 0.057f, 0.056f),
            0.03f
        );
    }

    public static float Legs(Vector3 point)
    {
        var thigh = point.X < 0 ? LeftThigh : RightThigh;
        // As with the arms, the ankle is three joints after the first one.
        var (hip, knee, ankle) = (AgentSkeleton.PlaceOf(thigh), AgentSkeleton.PlaceOf(thigh + 1), AgentSkeleton.PlaceOf(thigh + 3));
        return Distance.Merge(
            Distance.FromCapsule(point, hip, knee, 0.094f, 0.067f),
            Distance.FromCapsule(point, knee, ankle, 0.067f, 0.055f),
            0.03f
        );
    }
}
