using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Gliding face down with arms and legs spread.</summary>
internal static class FlightClips
{
    private static readonly Pose Spread = Straight
        .Hips(up: 0.05f, bend: 74)
        .Spine(bend: -8)
        .Chest(bend: -10)
        .Head(bend: -4)
        .Leg(Both, forward: -12, @out: 20, turn: 6, knee: 14, foot: 40)
        .Arm(Both, forward: 16, @out: 88, elbow: 12, hand: -8)
        .Shoulder(Both, up: 6);

    public static readonly Motion Start = new Motion("Flight_Start", 0.45f)
        .At(0, RunClips.Run.PoseAt(0.116f))
        .At(
            0.12f,
            Partial
                .Hips(up: -0.02f, bend: 30)
                .Chest(bend: 10)
                .Arm(Both, forward: -50, @out: 30, elbow: 10)
                .Leg(Right, forward: -20, knee: 10, foot: 40)
                .Leg(Left, forward: 20, knee: 30, foot: 30)
        )
        .At(0.30f, Spread.Hips(up: 0.16f, bend: 82).Arm(Both, forward: 40, @out: 96))
        .At(0.45f, Spread);

    public static readonly Motion Level = Glide("Flight", Spread);
    public static readonly Motion ToLeft = Glide("Flight_Left", Bank(-1));
    public static readonly Motion ToRight = Glide("Flight_Right", Bank(1));
    public static readonly Motion Up = Glide(
        "Flight_Up",
        Spread.Hips(bend: 46).Spine(bend: -12).Arm(Both, forward: 0, @out: 70).Leg(Both, forward: -4, @out: 12)
    );
    public static readonly Motion Down = Glide(
        "Flight_Down",
        Spread.Hips(bend: 100).Spine(bend: 0).Arm(Both, forward: -30, @out: 48).Leg(Both, forward: -6, @out: 8)
    );

    /// <summary>The body rears up and the legs swing forward to land.</summary>
    public static readonly Motion End = new Motion("Flight_End", 0.5f) { Wind = _ => new(5, 10, -6) }
        .At(0, Spread)
        .At(
            0.18f,
            Partial
                .Hips(up: 0.04f, bend: 10)
                .Spine(bend: 0)
                .Chest(bend: -4)
                .Leg(Right, forward: 48, knee: 40, foot: 0)
                .Leg(Left, forward: 20, knee: 50, foot: 20)
                .Arm(Both, forward: 10, @out: 116, elbow: 20)
        )
        .At(
            0.34f,
            Partial
                .Hips(up: -0.02f, bend: -4)
                .Leg(Right, forward: 56, knee: 24, foot: -10)
                .Leg(Left, forward: 6, knee: 60, foot: 30)
                .Arm(Both, @out: 90, elbow: 40)
        )
        .At(0.50f, RunClips.Run.PoseAt(0).Arm(Both, @out: 30));

    private static Pose Bank(int side) =>
        Spread
            .Hips(turn: 10 * side)
            .Spine(lean: 8 * side, turn: -22 * side)
            .Chest(turn: -20 * side)
            .Head(turn: 10 * side, lean: 14 * side)
            .Arm(side < 0 ? Left : Right, forward: 2, @out: 66)
            .Arm(side < 0 ? Right : Left, forward: 30, @out: 108);

    /// <summary>A gliding loop that bobs slightly, with trailing hands and feet.</summary>
    private static Motion Glide(string name, Pose pose)
    {
        var (bend, up) = (pose[PoseChannel.HipsBend], pose[PoseChannel.HipsUp]);
        return new Motion(name, 1.2f, loops: true) { FollowThrough = 0.12f }
            .At(0, pose)
            .At(0.3f, Partial.Hips(up: up + 0.03f, bend: bend - 3).Leg(Left, forward: -16, knee: 18))
            .At(0.6f, pose.Hips(up: up - 0.01f).Arm(Both, elbow: 20))
            .At(0.9f, Partial.Hips(up: up - 0.03f, bend: bend + 3).Leg(Right, forward: -17, knee: 20));
    }
}
