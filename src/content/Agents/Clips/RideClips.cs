using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Clips for vehicles and the pigeon. The runner shares the vehicle's ground plane.</summary>
internal static class RideClips
{
    private static readonly Pose Seated = Straight
        .Hips(up: -0.16f, ahead: -0.12f, bend: -4)
        .Spine(bend: 10)
        .Chest(bend: 8)
        .Foot(Both, ahead: 0.24f, @out: 0.10f, up: 0.22f, heel: 0)
        .Arm(Both, forward: 54, @out: 12, turn: 8, elbow: 44);

    /// <summary>Stands sideways on the board and looks ahead over the left shoulder.</summary>
    private static readonly Pose Surfing = Straight
        .Hips(up: -0.20f, bend: 10, turn: 62)
        .Spine(bend: 10, turn: -14)
        .Chest(bend: 6, turn: -16)
        .Head(turn: 0)
        .Foot(Left, ahead: 0.30f, @out: 0.03f, turn: -44)
        .Foot(Right, ahead: -0.28f, @out: 0.03f, turn: 74)
        .Arm(Left, forward: 20, @out: 66, elbow: 26)
        .Arm(Right, forward: -6, @out: 70, elbow: 40);

    private static readonly Pose Driving = Straight
        .Hips(up: -0.52f, ahead: -0.10f, bend: -14)
        .Spine(bend: 4)
        .Chest(bend: 4)
        .Foot(Both, ahead: 0.52f, @out: 0.12f, up: 0.10f, heel: -24)
        .Arm(Both, forward: 62, @out: 10, elbow: 30);

    private static readonly Pose Hanging = Straight
        .Hips(up: -0.02f, bend: 6)
        .Chest(bend: -4)
        .Head(bend: -8)
        .Shoulder(Both, up: 18)
        .Arm(Both, forward: 172, @out: 10, elbow: 14)
        .Leg(Left, forward: 12, @out: 4, knee: 30, foot: 35)
        .Leg(Right, forward: -8, @out: 4, knee: 22, foot: 35);

    public static readonly Motion ScooterRide = new Motion("Vespa_Ride", 0.5f, loops: true)
        .At(0, Seated)
        .At(0.12f, Partial.Hips(up: -0.152f).Chest(bend: 9))
        .At(0.25f, Seated.Hips(up: -0.163f))
        .At(0.37f, Partial.Hips(up: -0.155f).Chest(bend: 7));

    public static readonly Motion ScooterLeft = Steer("Vespa_Left", Seated, -1);
    public static readonly Motion ScooterRight = Steer("Vespa_Right", Seated, 1);

    public static readonly Motion ScooterJump = new Motion("Vespa_Jump", 0.35f)
        .At(0, Seated.Hips(up: -0.24f).Spine(bend: 18))
        .At(0.14f, Seated.Hips(up: 0.02f, ahead: -0.04f, bend: 6).Arm(Both, elbow: 20))
        .At(0.35f, Seated.Hips(up: -0.02f, ahead: -0.06f, bend: 8).Arm(Both, elbow: 22));

    public static readonly Motion ScooterInAir = new Motion("Vespa_Ride_InAir", 0.6f, loops: true)
        .At(0, Seated.Hips(up: -0.02f, ahead: -0.06f, bend: 8).Arm(Both, elbow: 22))
        .At(0.3f, Seated.Hips(up: 0.02f, ahead: -0.06f, bend: 11, lean: 3).Arm(Both, elbow: 17));

    public static readonly Motion ScooterDuck = new Motion("Vespa_Slide", 0.25f)
        .At(0, Seated)
        .At(0.14f, Seated.Hips(up: -0.22f, bend: 12).Spine(bend: 34).Chest(bend: 26).Arm(Both, forward: 70, elbow: 80))
        .At(0.25f, Seated.Hips(up: -0.20f, bend: 10).Spine(bend: 32).Chest(bend: 24).Arm(Both, forward: 70, elbow: 76));

    public static readonly Motion BoardRide = new Motion("HoverBoard_Ride", 1.1f, loops: true) { FollowThrough = 0.1f }
        .At(0, Surfing)
        .At(0.28f, Partial.Hips(up: -0.17f, lean: 3).Arm(Left, @out: 74).Arm(Right, @out: 62))
        .At(0.55f, Surfing.Hips(up: -0.21f).Arm(Left, forward: 26))
        .At(0.83f, Partial.Hips(up: -0.18f, lean: -3).Arm(Left, @out: 60).Arm(Right, @out: 78));

    public static readonly Motion BoardLeft = Steer("HoverBoard_Left", Surfing, -1);
    public static readonly Motion BoardRight = Steer("HoverBoard_Right", Surfing, 1);

    public static readonly Motion BoardJump = new Motion("HoverBoard_Jump", 0.4f)
        .At(0, Surfing.Hips(up: -0.36f, bend: 20).Arm(Both, @out: 30))
        .At(0.12f, Surfing.Hips(up: -0.04f, bend: 0).Arm(Both, @out: 120, elbow: 16))
        .At(0.40f, BoardGrab);

    public static readonly Motion BoardInAir = new Motion("HoverBoard_Jump_Loop", 0.7f, loops: true)
        .At(0, BoardGrab)
        .At(0.35f, BoardGrab.Hips(lean: 8).Arm(Left, @out: 128, forward: 10));

    public static readonly Motion BoardDuck = new Motion("HoverBoard_Slide", 0.25f)
        .At(0, Surfing)
        .At(0.15f, Surfing.Hips(up: -0.54f, bend: 34).Spine(bend: 26).Arm(Left, forward: 50, @out: 40).Arm(Right, forward: -20, @out: 96))
        .At(0.25f, Surfing.Hips(up: -0.50f, bend: 32).Spine(bend: 24).Arm(Left, forward: 50, @out: 36).Arm(Right, forward: -20, @out: 90));

    public static readonly Motion CarDrive = new Motion("Car_Drive", 0.8f, loops: true)
        .At(0, Driving)
        .At(0.2f, Partial.Hips(up: -0.515f).Chest(turn: 2))
        .At(0.4f, Driving.Hips(up: -0.523f))
        .At(0.6f, Partial.Hips(up: -0.516f).Chest(turn: -2));

    public static readonly Motion CarLeft = Steer("Car_Left", Driving, -1);
    public static readonly Motion CarRight = Steer("Car_Right", Driving, 1);

    /// <summary>Hangs by both hands.</summary>
    public static readonly Motion PigeonHang = new Motion("Pigeon_Hang", 0.9f, loops: true) { FollowThrough = 0.1f }
        .At(0, Hanging)
        .At(0.22f, Partial.Hips(up: 0.03f, bend: 12))
        .At(0.45f, Hanging.Mirrored())
        .At(0.67f, Partial.Hips(up: 0.03f, bend: 0));

    private static Pose BoardGrab =>
        Surfing
            .Hips(up: -0.16f, bend: 30, turn: 70)
            .Spine(bend: 22)
            .Foot(Both, up: 0.14f)
            .Arm(Right, forward: 40, @out: 12, elbow: 10)
            .Arm(Left, forward: -4, @out: 112, elbow: 20);

    /// <summary>Leans hips and shoulders into a turn and back.</summary>
    private static Motion Steer(string name, Pose pose, int side)
    {
        var lean = pose.Hips(lean: 15 * side)
            .Chest(lean: 9 * side)
            .Head(lean: 6 * side)
            .Arm(side < 0 ? Left : Right, elbow: pose[PoseChannel.Elbow] + 24)
            .Arm(side < 0 ? Right : Left, elbow: MathF.Max(6, pose[PoseChannel.Elbow] - 24));
        return new Motion(name, 0.38f).At(0, pose).At(0.11f, lean).At(0.20f, lean).At(0.38f, pose);
    }
}
