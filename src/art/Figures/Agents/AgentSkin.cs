/*
 * Decides which joints move a point of the clothes, and how strongly, from its position in the
 * bind pose alone. Jacket mixes Trunk and Sleeve, Trunk mixes in Skirt, and Sleeve and Leg share
 * Bend for elbow and knee. The results go through nested blends with smooth ramps, so neighbouring
 * points get similar weights and the cloth does not tear.
 */
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Art.Figures.Agents;

/// <summary>Computes the skin weights of an agent's clothes.</summary>
internal static class AgentSkin
{
    /// <summary>
    /// Reach of a bend on either side of the elbow or knee.
    /// </summary>
    private const float BendLength = 0.07f;

    public static SkinWeights Of(AgentJoint joint) => (int)joint;

    /// <summary>
    /// The more the trunk's value exceeds the sleeves', the more the point follows the arm: not at
    /// all at a difference of -0.045, fully at 0.04.
    /// </summary>
    public static SkinWeights Jacket(Vector3 point)
    {
        var sleeve = Sleeve(point);
        var onSleeve = SmoothRamp.Between(-0.045f, 0.04f, AgentBody.Trunk(point) - AgentBody.Sleeves(point));
        return SkinWeights.Blend(Trunk(point), sleeve, onSleeve);
    }

    public static SkinWeights Trunk(Vector3 point)
    {
        var low = Blend(Hips, Spine, SmoothRamp.Between(0.92f, 1.04f, point.Y));
        var skin = SkinWeights.Blend(low, Of(Chest), SmoothRamp.Between(1.02f, 1.20f, point.Y));
        // Both ramps must be above zero, so the middle of the chest has no shoulder weight and the
        // switch of sides at x = 0 causes no jump.
        var onShoulder = SmoothRamp.Between(0.05f, 0.16f, MathF.Abs(point.X)) * SmoothRamp.Between(1.20f, 1.34f, point.Y);
        skin = SkinWeights.Blend(skin, Of(point.X < 0 ? LeftShoulder : RightShoulder), 0.8f * onShoulder);
        // Comes last so that it replaces the hips below the waist: no skirt at 0.98, nothing else
        // from 0.88 down.
        return SkinWeights.Blend(skin, Skirt(point), SmoothRamp.Between(AgentSkeleton.Waist + 0.02f, 0.88f, point.Y));
    }

    public static SkinWeights Sleeve(Vector3 point)
    {
        var arm = point.X < 0 ? LeftArm : RightArm;
        var down = Vector3.Normalize(AgentSkeleton.PositionOf(arm + 3) - AgentSkeleton.PositionOf(arm));
        // Measures along the arm from the elbow, which is arm + 1; points nearer the shoulder give
        // a negative offset.
        return Bend(arm, Vector3.Dot(point - AgentSkeleton.PositionOf(arm + 1), down));
    }

    public static SkinWeights Leg(AgentJoint thigh, Vector3 point)
    {
        // Legs are vertical in the bind pose, so heights suffice. With the knee at 0.47, a point
        // at 0.40 has an offset of 0.07 and follows the lower leg fully.
        var leg = Bend(thigh, AgentSkeleton.PositionOf(thigh + 1).Y - point.Y);
        return SkinWeights.Blend(Of(Hips), leg, SmoothRamp.Between(0.94f, 0.80f, point.Y));
    }

    public static SkinWeights Shoe(Vector3 point)
    {
        var foot = point.X < 0 ? LeftFoot : RightFoot;
        return Blend(foot, foot + 1, SmoothRamp.Between(0.05f, 0.11f, point.Z));
    }

    public static SkinWeights Neck(Vector3 point) => Blend(Chest, Head, SmoothRamp.Between(1.38f, 1.48f, point.Y));

    private static SkinWeights Skirt(Vector3 point)
    {
        // Mixes left and right within 5 cm of the middle, then back and front by z, so a point can
        // follow all four joints.
        var toRight = SmoothRamp.Between(-0.05f, 0.05f, point.X);
        return SkinWeights.Blend(
            Blend(LeftTail, RightTail, toRight),
            Blend(LeftFlap, RightFlap, toRight),
            SmoothRamp.Between(-0.07f, 0.05f, point.Z)
        );
    }

    /// <summary>
    /// Blends from a limb through its middle joint to the next limb. The offset is measured down the limb from the middle joint.
    /// </summary>
    private static SkinWeights Bend(AgentJoint limb, float offset) =>
        offset < 0
            ? Blend(limb, limb + 1, SmoothRamp.Between(-BendLength, 0, offset))
            : Blend(limb + 1, limb + 2, SmoothRamp.Between(0, BendLength, offset));

    private static SkinWeights Blend(AgentJoint from, AgentJoint to, float weight) => SkinWeights.Blend(Of(from), Of(to), weight);
}
