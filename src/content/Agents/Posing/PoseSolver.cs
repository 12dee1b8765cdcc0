/*
 * Turns the channels of a pose into a skeleton's hip position and local joint rotations, and can
 * also go back from solved legs to foot targets. Solve sets the trunk first, because the head and
 * the planted legs read root-space transforms from the same stance, which each helper then fills
 * in. Each leg blends between its joint angles and two-bone IK by the Planted weight.
 * WithFootTargets runs Solve and inverts the foot placement, so Motion can interpolate foot
 * targets across keys posed by angles. Root space has x to the right, y up and z forward.
 */
using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Posing;

/// <summary>Converts a pose's channels into joint rotations.</summary>
internal static class PoseSolver
{
    private const float AnkleHeight = 0.085f;

    /// <summary>Slightly less than the leg's length, because a fully straight knee snaps.</summary>
    private const float LongestReach = (AgentSkeleton.ThighLength + AgentSkeleton.ShinLength) * 0.998f;

    /// <summary>Offsets from the ankle to the two pivots of a planted foot.</summary>
    private static readonly Vector3 Ball = new(0, -AnkleHeight, 0.09f);
    private static readonly Vector3 HeelEdge = new(0, -AnkleHeight, -0.09f);

    /// <summary>
    /// Channels read here must be set, since a NaN would spread into the rotations; Motion fills
    /// unset ones from its curves before calling.
    /// </summary>
    public static SkeletonPose Solve(Pose pose)
    {
        var stance = new SkeletonPose
        {
            Hips =
                AgentSkeleton.PositionOf(AgentJoint.Hips)
                + new Vector3(pose[PoseChannel.HipsAside], pose[PoseChannel.HipsUp], pose[PoseChannel.HipsAhead]),
            [AgentJoint.Hips] = Trunk(pose, PoseChannel.HipsBend),
            [AgentJoint.Spine] = Trunk(pose, PoseChannel.SpineBend),
            [AgentJoint.Chest] = Trunk(pose, PoseChannel.ChestBend),
        };
        var chest = stance.InRootSpace(AgentJoint.Chest).Rotation;
        // At steady 1 the conjugate cancels the chest's rotation, leaving the head's own angles
        // relative to the root; at 0 the head simply follows the chest.
        stance[AgentJoint.Head] =
            Quaternion.Slerp(Quaternion.Identity, Quaternion.Conjugate(chest), pose[PoseChannel.HeadSteady])
            * Trunk(pose, PoseChannel.HeadBend);

        SolveArm(stance, pose, Side.Left);
        SolveArm(stance, pose, Side.Right);
        SolveLeg(stance, pose, Side.Left);
        SolveLeg(stance, pose, Side.Right);
        return stance;
    }

    /// <summary>Returns the pose with IK foot targets that match its leg angles, so that it can blend into a planted pose.</summary>
    public static Pose WithFootTargets(Pose pose)
    {
        var stance = Solve(pose);
        foreach (var side in (ReadOnlySpan<Side>)[Side.Left, Side.Right])
        {
            // A planted leg keeps its own IK target; a derived target would flip the foot once the heel is raised beyond 90 degrees.
            var planted = pose[Of(PoseChannel.Planted, side)];
            // Exact comparison: a leg at 0.99 still gets a derived target.
            if (planted == 1)
                continue;
            var (ankle, rotation) = stance.InRootSpace(side == Side.Left ? AgentJoint.LeftFoot : AgentJoint.RightFoot);
            var forward = Vector3.Transform(Vector3.UnitZ, rotation);
            // Inverts the yaw and pitch that SolveIk gives the foot: pitching by heel lowers the
            // forward axis by its sine. The clamp keeps rounding from pushing Asin into NaN. Roll
            // around the foot's length is not kept.
            var heel = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
            var turn = MathF.Atan2(forward.X, forward.Z);
            // Tipped adds an offset that doesn't depend on the ankle, so subtracting the offset
            // from zero recovers the untipped target.
            var tip = ankle - Tipped(Vector3.Zero, heel, turn);
            // Foot sets Planted to 1, so the old weight must be restored afterwards.
            pose = pose.Foot(
                    side,
                    tip.Z,
                    tip.X * Outwards(side),
                    tip.Y - AnkleHeight,
                    float.RadiansToDegrees(heel),
                    float.RadiansToDegrees(turn) * Outwards(side)
                )
                .Planted(side, planted);
        }
        return pose;
    }

    /// <summary>
    /// Relies on the enum order bend, lean, turn. Lean is negated because a positive z rotation
    /// tips the body left.
    /// </summary>
    private static Quaternion Trunk(Pose pose, PoseChannel bend) => FromEuler(pose[bend], pose[bend + 2], -pose[bend + 1]);

    /// <summary>
    /// Joints are addressed by their distance from the shoulder, so the order of AgentJoint
    /// matters. The joint at +2 takes half the elbow's bend.
    /// </summary>
    private static void SolveArm(SkeletonPose stance, Pose pose, Side side)
    {
        var shoulder = side == Side.Left ? AgentJoint.LeftShoulder : AgentJoint.RightShoulder;
        var outwards = Outwards(side);
        var forearm = FromEuler(-Value(PoseChannel.Elbow), 0, 0);
        stance[shoulder] = FromEuler(0, -Value(PoseChannel.ShoulderForward) * outwards, Value(PoseChannel.ShoulderUp) * outwards);
        stance[shoulder + 1] = Limb(
            Value(PoseChannel.ArmForward),
            Value(PoseChannel.ArmOut),
            Value(PoseChannel.ArmTurn),
            Value(PoseChannel.ArmTwist),
            outwards
        );
        stance[shoulder + 2] = Quaternion.Slerp(Quaternion.Identity, forearm, 0.5f);
        stance[shoulder + 3] = forearm;
        stance[shoulder + 4] = FromEuler(0, 0, -Value(PoseChannel.HandBend) * outwards);

        float Value(PoseChannel channel) => pose[Of(channel, side)];
    }

    private static void SolveLeg(SkeletonPose stance, Pose pose, Side side)
    {
        var thigh = side == Side.Left ? AgentJoint.LeftThigh : AgentJoint.RightThigh;
        var outwards = Outwards(side);
        var fk = (
            Thigh: Limb(Value(PoseChannel.ThighForward), Value(PoseChannel.ThighOut), Value(PoseChannel.ThighTurn), 0, outwards),
            Shin: FromEuler(Value(PoseChannel.Knee), 0, 0),
            Foot: FromEuler(Value(PoseChannel.FootDown), 0, 0),
            Toes: Quaternion.Identity
        );
        var planted = Value(PoseChannel.Planted);
        // At weight 0 the IK is skipped and the foot channels are never read. In between,
        // rotations are blended, not positions, so the foot only reaches its target at 1.
        var ik = planted > 0 ? SolveIk() : fk;
        stance[thigh] = Quaternion.Slerp(fk.Thigh, ik.Thigh, planted);
        stance[thigh + 2] = Quaternion.Slerp(fk.Shin, ik.Shin, planted);
        // Takes half the knee's bend, so the shin must be set first.
        stance[thigh + 1] = Quaternion.Slerp(Quaternion.Identity, stance[thigh + 2], 0.5f);
        stance[thigh + 3] = Quaternion.Slerp(fk.Foot, ik.Foot, planted);
        stance[thigh + 4] = Quaternion.Slerp(fk.Toes, ik.Toes, planted);

        // The jacket's front flap follows a raised thigh, and its tail a thigh that swings back.
        var down = Vector3.Transform(-Vector3.UnitY, stance[thigh]);
        var forward = float.RadiansToDegrees(MathF.Atan2(down.Z, -down.Y));
        // A thigh 65 degrees forward turns the flap by -43.2; one 28 degrees back turns the tail
        // by 14.
        stance[AgentJoint.LeftFlap + (int)side] = FromEuler(-MathF.Max(0, forward - 5) * 0.72f, 0, 0);
        stance[AgentJoint.LeftTail + (int)side] = FromEuler(-MathF.Min(0, forward + 8) * 0.7f, 0, 0);

        float Value(PoseChannel channel) => pose[Of(channel, side)];

        // Two-bone IK by the law of cosines.
        (Quaternion Thigh, Quaternion Shin, Quaternion Foot, Quaternion Toes) SolveIk()
        {
            var heel = float.DegreesToRadians(Value(PoseChannel.Heel));
            var turn = float.DegreesToRadians(Value(PoseChannel.FootTurn)) * outwards;
            var target = new Vector3(
                Value(PoseChannel.FootOut) * outwards,
                AnkleHeight + Value(PoseChannel.FootUp),
                Value(PoseChannel.FootAhead)
            );
            var ankle = Tipped(target, heel, turn);
            var hips = stance[AgentJoint.Hips];
            // Only the position is used, which depends on the hips but not on the thigh's own
            // rotation, still unset here.
            var hip = stance.InRootSpace(thigh).Position;
            var direction = ankle - hip;
            // Beyond full reach the leg points at the target but stops short of it.
            var length = Math.Clamp(direction.Length(), 0.2f, LongestReach);
            direction = Vector3.Normalize(direction);

            const float upper = AgentSkeleton.ThighLength;
            const float lower = AgentSkeleton.ShinLength;
            var atHip = MathF.Acos(Math.Clamp((upper * upper + length * length - lower * lower) / (2 * upper * length), -1, 1));
            // The bend is measured from a straight leg, hence pi minus the inner angle. With equal
            // bones, LongestReach would leave about 7 degrees.
            var atKnee = MathF.PI - MathF.Acos(Math.Clamp((upper * upper + lower * lower - length * length) / (2 * upper * lower), -1, 1));

            var knee = Vector3.Transform(Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn));
            // Removes the part along the hip-ankle line, so the knee bends towards where the foot
            // points while the ankle stays on that line.
            knee = Vector3.Normalize(knee - direction * Vector3.Dot(knee, direction));
            var down = direction * MathF.Cos(atHip) + knee * MathF.Sin(atHip);
            var forward = knee * MathF.Cos(atHip) - direction * MathF.Sin(atHip);
            var thighInRoot = Facing(-down, forward);
            var shin = Quaternion.CreateFromAxisAngle(Vector3.UnitX, atKnee);
            var foot = Quaternion.CreateFromYawPitchRoll(turn, heel, 0);
            // Counter-rotates the toes to stay flat while the heel lifts, fading out by 0.08 m: a
            // heel of 40 degrees at 0.02 m gives 30.
            var toes = heel > 0 ? MathF.Max(0, 1 - Value(PoseChannel.FootUp) / 0.08f) * heel : 0;
            // Root-space rotations become local by undoing the parents' rotation.
            return (
                Quaternion.Conjugate(hips) * thighInRoot,
                shin,
                Quaternion.Conjugate(thighInRoot * shin) * foot,
                Quaternion.CreateFromAxisAngle(Vector3.UnitX, -toes)
            );
        }
    }

    /// <summary>The ankle's position when a planted foot pivots on its ball or heel.</summary>
    private static Vector3 Tipped(Vector3 ankle, float heel, float turn)
    {
        // Both pivots give no offset at heel 0, so switching between them causes no jump. With
        // heel 90 and turn 0, the ankle moves 0.175 m ahead and 0.005 m up while the ball stays
        // put.
        var pivot = heel > 0 ? Ball : HeelEdge;
        var yaw = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn);
        return ankle + Vector3.Transform(pivot, yaw) - Vector3.Transform(pivot, Quaternion.CreateFromYawPitchRoll(turn, heel, 0));
    }

    private static PoseChannel Of(PoseChannel channel, Side side) => side == Side.Left ? channel : channel + Pose.SideOffset;

    private static int Outwards(Side side) => side == Side.Left ? -1 : 1;

    /// <summary>
    /// The right factor applies first, so the twist rolls the limb around its own length before it
    /// is swung.
    /// </summary>
    private static Quaternion Limb(float forward, float @out, float turn, float twist, int outwards) =>
        FromEuler(-forward, turn * outwards, @out * outwards) * FromEuler(0, twist * outwards, 0);

    /// <summary>Euler angles in degrees, applied in the order z, x, y.</summary>
    private static Quaternion FromEuler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));

    /// <summary>
    /// Both vectors must be perpendicular unit vectors; the matrix rows are the rotated x, y and z
    /// axes.
    /// </summary>
    private static Quaternion Facing(Vector3 up, Vector3 forward)
    {
        var right = Vector3.Cross(up, forward);
        return Quaternion.CreateFromRotationMatrix(
            new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)
        );
    }
}
