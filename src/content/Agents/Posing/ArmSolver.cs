/*
 * Turns a wrist position and a preferred elbow direction into the four arm angles. Solve places
 * the upper arm in the triangle of shoulder, elbow and wrist, then reads the angles from the
 * directions of the two bones. Bone lengths come from the rest skeleton, and the fields that
 * measure them must follow the positions they use.
 */
using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Posing;

/// <summary>Two-bone inverse kinematics for the right arm of the upright body.</summary>
internal static class ArmSolver
{
    private static readonly Vector3 Shoulder = AgentSkeleton.PositionOf(AgentJoint.RightArm);
    private static readonly Vector3 BindElbow = AgentSkeleton.PositionOf(AgentJoint.RightForearm);
    private static readonly float UpperArm = Vector3.Distance(Shoulder, BindElbow);
    private static readonly float Forearm = Vector3.Distance(BindElbow, AgentSkeleton.PositionOf(AgentJoint.RightHand));

    /// <summary>Returns the angles of <see cref="Pose.Arm"/>. The arm stretches towards a wrist that is out of reach.</summary>
    public static (float Forward, float Out, float Twist, float Elbow) Solve(Vector3 wrist, Vector3 elbowDirection)
    {
        var aim = Vector3.Normalize(wrist - Shoulder);
        // Beyond full length the cosine below would exceed 1 and Acos would give NaN. With two
        // bones of 0.3 the limit is 0.597, which leaves the elbow bent by about 11 degrees.
        var reach = MathF.Min(Vector3.Distance(wrist, Shoulder), 0.995f * (UpperArm + Forearm));
        var (sin, cos) = MathF.SinCos(MathF.Acos((UpperArm * UpperArm + reach * reach - Forearm * Forearm) / (2 * UpperArm * reach)));
        // The part of elbowDirection along the aim is removed, so it must not be parallel to the
        // aim.
        var upper = aim * cos + Vector3.Normalize(elbowDirection - aim * Vector3.Dot(elbowDirection, aim)) * sin;
        var lower = Vector3.Normalize(aim * reach - upper * UpperArm);

        var (forward, @out) = (MathF.Atan2(upper.Z, -upper.Y), MathF.Asin(upper.X));
        // Undoes forward and out, which brings the upper arm back to hanging straight down. The
        // forearm's heading around it is then the twist, 0 when it bends forwards.
        var bent = Vector3.Transform(lower, Quaternion.Conjugate(Quaternion.CreateFromYawPitchRoll(0, -forward, @out)));
        var (twist, elbow) = (MathF.Atan2(bent.X, bent.Z), MathF.Acos(Vector3.Dot(upper, lower)));
        return (
            float.RadiansToDegrees(forward),
            float.RadiansToDegrees(@out),
            float.RadiansToDegrees(twist),
            float.RadiansToDegrees(elbow)
        );
    }
}
