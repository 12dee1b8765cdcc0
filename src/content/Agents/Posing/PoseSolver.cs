using System.Numerics;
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

    public static Stance Solve(Pose pose)
    {
        var stance = new Stance
        {
            Hips =
                AgentSkeleton.PlaceOf(AgentJoint.Hips)
                + new Vector3(pose[Channel.HipsAside], pose[Channel.HipsUp], pose[Channel.HipsAhead]),
            [AgentJoint.Hips] = Trunk(pose, Channel.HipsBend),
            [AgentJoint.Spine] = Trunk(pose, Channel.SpineBend),
            [AgentJoint.Chest] = Trunk(pose, Channel.ChestBend),
        };
        var chest = stance.InRoot(AgentJoint.Chest).Rotation;
        stance[AgentJoint.Head] =
            Quaternion.Slerp(Quaternion.Identity, Quaternion.Conjugate(chest), pose[Channel.HeadSteady]) * Trunk(pose, Channel.HeadBend);

        SolveArm(stance, pose, Side.Left);
        SolveArm(stance, pose, Side.Right);
        SolveLeg(stance, pose, Side.Left);
        SolveLeg(stance, pose, Side.Right);
        return stance;
    }

    /// <summary>Returns the pose with IK foot targets that match its leg angles, so that it can blend into a planted pose.</summary>
    public static Pose LeadFeet(Pose pose)
    {
        var stance = Solve(pose);
        foreach (var side in (ReadOnlySpan<Side>)[Side.Left, Side.Right])
        {
            var (ankle, rotation) = stance.InRoot(side == Side.Left ? AgentJoint.LeftFoot : AgentJoint.RightFoot);
            var forward = Vector3.Transform(Vector3.UnitZ, rotation);
            var heel = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
            var turn = MathF.Atan2(forward.X, forward.Z);
            var tip = ankle - Tipped(Vector3.Zero, heel, turn);
            var planted = pose[Of(Channel.Planted, side)];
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

    private static Quaternion Trunk(Pose pose, Channel bend) => Turn(pose[bend], pose[bend + 2], -pose[bend + 1]);

    private static void SolveArm(Stance stance, Pose pose, Side side)
    {
        var shoulder = side == Side.Left ? AgentJoint.LeftShoulder : AgentJoint.RightShoulder;
        var outwards = Outwards(side);
        var forearm = Turn(-Value(Channel.Elbow), 0, 0);
        stance[shoulder] = Turn(0, -Value(Channel.ShoulderForward) * outwards, Value(Channel.ShoulderUp) * outwards);
        stance[shoulder + 1] = Limb(
            Value(Channel.ArmForward),
            Value(Channel.ArmOut),
            Value(Channel.ArmTurn),
            Value(Channel.ArmTwist),
            outwards
        );
        stance[shoulder + 2] = Quaternion.Slerp(Quaternion.Identity, forearm, 0.5f);
        stance[shoulder + 3] = forearm;
        stance[shoulder + 4] = Turn(0, 0, -Value(Channel.HandBend) * outwards);

        float Value(Channel channel) => pose[Of(channel, side)];
    }

    private static void SolveLeg(Stance stance, Pose pose, Side side)
    {
        var thigh = side == Side.Left ? AgentJoint.LeftThigh : AgentJoint.RightThigh;
        var outwards = Outwards(side);
        var free = (
            Thigh: Limb(Value(Channel.ThighForward), Value(Channel.ThighOut), Value(Channel.ThighTurn), 0, outwards),
            Shin: Turn(Value(Channel.Knee), 0, 0),
            Foot: Turn(Value(Channel.FootDown), 0, 0),
            Toes: Quaternion.Identity
        );
        var planted = Value(Channel.Planted);
        var led = planted > 0 ? Lead() : free;
        stance[thigh] = Quaternion.Slerp(free.Thigh, led.Thigh, planted);
        stance[thigh + 2] = Quaternion.Slerp(free.Shin, led.Shin, planted);
        stance[thigh + 1] = Quaternion.Slerp(Quaternion.Identity, stance[thigh + 2], 0.5f);
        stance[thigh + 3] = Quaternion.Slerp(free.Foot, led.Foot, planted);
        stance[thigh + 4] = Quaternion.Slerp(free.Toes, led.Toes, planted);

        // The jacket's front flap follows a raised thigh, and its tail a thigh that swings back.
        var down = Vector3.Transform(-Vector3.UnitY, stance[thigh]);
        var forward = float.RadiansToDegrees(MathF.Atan2(down.Z, -down.Y));
        stance[AgentJoint.LeftFlap + (int)side] = Turn(-MathF.Max(0, forward - 5) * 0.72f, 0, 0);
        stance[AgentJoint.LeftTail + (int)side] = Turn(-MathF.Min(0, forward + 8) * 0.7f, 0, 0);

        float Value(Channel channel) => pose[Of(channel, side)];

        // Two-bone IK by the law of cosines.
        (Quaternion Thigh, Quaternion Shin, Quaternion Foot, Quaternion Toes) Lead()
        {
            var heel = float.DegreesToRadians(Value(Channel.Heel));
            var turn = float.DegreesToRadians(Value(Channel.FootTurn)) * outwards;
            var place = new Vector3(Value(Channel.FootOut) * outwards, AnkleHeight + Value(Channel.FootUp), Value(Channel.FootAhead));
            var ankle = Tipped(place, heel, turn);
            var hips = stance[AgentJoint.Hips];
            var hip = stance.InRoot(thigh).Position;
            var way = ankle - hip;
            var length = Math.Clamp(way.Length(), 0.2f, LongestReach);
            way = Vector3.Normalize(way);

            const float upper = AgentSkeleton.ThighLength;
            const float lower = AgentSkeleton.ShinLength;
            var atHip = MathF.Acos(Math.Clamp((upper * upper + length * length - lower * lower) / (2 * upper * length), -1, 1));
            var atKnee = MathF.PI - MathF.Acos(Math.Clamp((upper * upper + lower * lower - length * length) / (2 * upper * lower), -1, 1));

            var knee = Vector3.Transform(Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn));
            knee = Vector3.Normalize(knee - way * Vector3.Dot(knee, way));
            var down = way * MathF.Cos(atHip) + knee * MathF.Sin(atHip);
            var forward = knee * MathF.Cos(atHip) - way * MathF.Sin(atHip);
            var thighInRoot = Facing(-down, forward);
            var shin = Quaternion.CreateFromAxisAngle(Vector3.UnitX, atKnee);
            var foot = Quaternion.CreateFromYawPitchRoll(turn, heel, 0);
            var toes = heel > 0 ? MathF.Max(0, 1 - Value(Channel.FootUp) / 0.08f) * heel : 0;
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
        var pivot = heel > 0 ? Ball : HeelEdge;
        var yaw = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn);
        return ankle + Vector3.Transform(pivot, yaw) - Vector3.Transform(pivot, Quaternion.CreateFromYawPitchRoll(turn, heel, 0));
    }

    private static Channel Of(Channel channel, Side side) => side == Side.Left ? channel : channel + Pose.SideStep;

    private static int Outwards(Side side) => side == Side.Left ? -1 : 1;

    private static Quaternion Limb(float forward, float @out, float turn, float twist, int outwards) =>
        Turn(-forward, turn * outwards, @out * outwards) * Turn(0, twist * outwards, 0);

    /// <summary>Euler angles in degrees, applied in the order z, x, y.</summary>
    private static Quaternion Turn(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));

    private static Quaternion Facing(Vector3 up, Vector3 forward)
    {
        var right = Vector3.Cross(up, forward);
        return Quaternion.CreateFromRotationMatrix(
            new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)
        );
    }
}
