/*
 * Defines the driver's clips for the car and the looping hang below the pigeon. The driver's hands
 * are not posed by angles: HoldSteeringWheel solves the body, finds the wheel relative to the
 * chest and reaches for it. Driving is made this way once, and Steer does it again for the leaning
 * body. CarLeft and CarRight begin and end in Driving, the first key of CarDrive.
 */
using Talvo.Art.Figures.Agents;
using Talvo.Art.Gear;
using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Clips for the car and the pigeon. The driver shares the car's ground plane.</summary>
internal static class RideClips
{
    private static readonly Pose Driving = HoldSteeringWheel(
        Straight
            .Hips(up: -0.52f, ahead: -0.10f, bend: -14)
            .Spine(bend: 4)
            .Chest(bend: 4)
            .Foot(Both, ahead: 0.52f, @out: 0.12f, up: 0.10f, heel: -24)
    );

    /// <summary>
    /// An arm hangs down at 0, so 172 points it almost straight up. The legs differ, which makes
    /// the mirrored key halfway through the loop a visible swing.
    /// </summary>
    private static readonly Pose Hanging = Straight
        .Hips(up: -0.02f, bend: 6)
        .Chest(bend: -4)
        .Head(bend: -8)
        .Shoulder(Both, up: 18)
        .Arm(Both, forward: 172, @out: 10, elbow: 14)
        .Leg(Left, forward: 12, @out: 4, knee: 30, foot: 35)
        .Leg(Right, forward: -8, @out: 4, knee: 22, foot: 35);

    public static readonly Motion CarDrive = new Motion("Car_Drive", 0.8f, loops: true)
        .At(0, Driving)
        .At(0.2f, Partial.Hips(up: -0.515f).Chest(turn: 2))
        .At(0.4f, Driving.Hips(up: -0.523f))
        .At(0.6f, Partial.Hips(up: -0.516f).Chest(turn: -2));

    public static readonly Motion CarLeft = Steer("Car_Left", -1);
    public static readonly Motion CarRight = Steer("Car_Right", 1);

    /// <summary>Hangs by both hands.</summary>
    public static readonly Motion PigeonHang = new Motion("Pigeon_Hang", 0.9f, loops: true) { FollowThrough = 0.1f }
        .At(0, Hanging)
        .At(0.22f, Partial.Hips(up: 0.03f, bend: 12))
        .At(0.45f, Hanging.Mirrored())
        .At(0.67f, Partial.Hips(up: 0.03f, bend: 0));

    /// <summary>The driver turns the steering wheel and leans into the turn, then returns to the driving pose.</summary>
    private static Motion Steer(string name, int side)
    {
        // The lean must be applied before the hands are placed, as moving the chest afterwards
        // would pull them off the wheel.
        var lean = HoldSteeringWheel(Driving.Hips(lean: 15 * side).Chest(lean: 9 * side).Head(lean: 6 * side), degrees: 35 * side);
        return new Motion(name, 0.38f).At(0, Driving).At(0.11f, lean).At(0.20f, lean).At(0.38f, Driving);
    }

    /// <param name="pose">The driver's pose; only the arms are changed.</param>
    /// <param name="degrees">The angle by which the hands turn the wheel clockwise.</param>
    private static Pose HoldSteeringWheel(Pose pose, float degrees = 0)
    {
        const float palm = 0.07f;
        // The wheel is fixed to the car while arm targets move with the chest, so the chest's
        // solved position and rotation are needed to convert between them.
        var (chest, rotation) = PoseSolver.Solve(pose).InRootSpace(AgentJoint.Chest);
        var elbow = new Vector3(1, -1, 0);
        return pose.Reach(Right, WristAt(1, 20), elbow).Reach(Left, WristAt(-1, 160), elbow);

        Vector3 WristAt(int side, float angle)
        {
            // Turning right by 35 moves the right hand from 20 to -15 and the left from 160 to
            // 125. The conjugate undoes the chest's rotation.
            var grip = Vector3.Transform(CarBody.SteeringWheelAt(angle - degrees) - chest, Quaternion.Conjugate(rotation));
            // Adding the chest's rest position gives a point on the upright body. For the left
            // hand x is flipped, because Reach expects it outwards.
            grip = (grip + AgentSkeleton.PositionOf(AgentJoint.Chest)) * new Vector3(side, 1, 1);
            // Stops the wrist 0.07 short of the rim, on the line to the shoulder, so that the palm
            // meets the wheel. RightArm serves both sides since x is already flipped.
            return grip - palm * Vector3.Normalize(grip - AgentSkeleton.PositionOf(AgentJoint.RightArm));
        }
    }
}
