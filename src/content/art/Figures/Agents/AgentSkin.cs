/*
 * Works out from a point's place in the bind pose which joints move it and by how much. The
 * functions blend neighbouring joints over short stretches, and Trunk layers several blends, each
 * covering part of the result before it. Points with X below 0 go to the left limbs. The next
 * joint of a limb is found by adding to the enum value, so the order in AgentJoint matters.
 */
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Art.Figures.Agents;

/// <summary>Computes the skin weights of an agent's clothes.</summary>
internal static class AgentSkin
{
    /// <summary>
    /// The stretch on either side of a middle joint over which Bend fades. At 0.035 above an elbow
    /// a point is about half way from arm to elbow; at the elbow both branches give the elbow
    /// alone, so the weights do not jump.
    /// </summary>
    private const float BendLength = 0.07f;

    public static Skin Of(AgentJoint joint) => (int)joint;

    public static Skin Jacket(Vector3 point)
    {
        var sleeve = Sleeve(point);
        // The difference is above 0 where the sleeve is the nearer of the two, so the weights
        // change gradually across the armpit.
        var onSleeve = Fade.Between(-0.045f, 0.04f, AgentBody.Trunk(point) - AgentBody.Sleeves(point));
        return Skin.Blend(Trunk(point), sleeve, onSleeve);
    }

    public static Skin Trunk(Vector3 point)
    {
        var low = Blend(Hips, Spine, Fade.Between(0.92f, 1.04f, point.Y));
        var skin = Skin.Blend(low, Of(Chest), Fade.Between(1.02f, 1.20f, point.Y));
        var onShoulder = Fade.Between(0.05f, 0.16f, MathF.Abs(point.X)) * Fade.Between(1.20f, 1.34f, point.Y);
        // The shoulder takes at most 0.8, so the chest still holds part of the cloth there.
        skin = Skin.Blend(skin, Of(point.X < 0 ? LeftShoulder : RightShoulder), 0.8f * onShoulder);
        // The limits run downwards, from 0.98 to 0.88, so the skirt joints take over towards the
        // hem.
        return Skin.Blend(skin, Skirt(point), Fade.Between(AgentSkeleton.Waist + 0.02f, 0.88f, point.Y));
    }

    public static Skin Sleeve(Vector3 point)
    {
        var arm = point.X < 0 ? LeftArm : RightArm;
        var down = Vector3.Normalize(AgentSkeleton.PlaceOf(arm + 3) - AgentSkeleton.PlaceOf(arm));
        return Bend(arm, Vector3.Dot(point - AgentSkeleton.PlaceOf(arm + 1), down));
    }

    public static Skin Leg(AgentJoint thigh, Vector3 point)
    {
        var leg = Bend(thigh, AgentSkeleton.PlaceOf(thigh + 1).Y - point.Y);
        return Skin.Blend(Of(Hips), leg, Fade.Between(0.94f, 0.80f, point.Y));
    }

    public static Skin Shoe(Vector3 point)
    {
        var foot = point.X < 0 ? LeftFoot : RightFoot;
        // The fade is centred on Z 0.08, where the toe joint sits.
        return Blend(foot, foot + 1, Fade.Between(0.05f, 0.11f, point.Z));
    }

    public static Skin Neck(Vector3 point) => Blend(Chest, Head, Fade.Between(1.38f, 1.48f, point.Y));

    private static Skin Skirt(Vector3 point)
    {
        var toRight = Fade.Between(-0.05f, 0.05f, point.X);
        // Left and right are blended first, for the tails behind and the flaps in front, so a
        // point in the middle can follow all four.
        return Skin.Blend(Blend(LeftTail, RightTail, toRight), Blend(LeftFlap, RightFlap, toRight), Fade.Between(-0.07f, 0.05f, point.Z));
    }

    /// <summary>
    /// Blends from a limb through its middle joint to the next limb. The offset is measured down the limb from the middle joint.
    /// </summary>
    private static Skin Bend(AgentJoint limb, float place) =>
        place < 0
            ? Blend(limb, limb + 1, Fade.Between(-BendLength, 0, place))
            : Blend(limb + 1, limb + 2, Fade.Between(0, BendLength, place));

    private static Skin Blend(AgentJoint from, AgentJoint to, float share) => Skin.Blend(Of(from), Of(to), share);
}
