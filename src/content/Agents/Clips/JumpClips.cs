/*
 * Defines the jump, somersault, fall and landing as key poses placed at times in seconds. Jump and
 * Flip both leave from Takeoff and finish in or close to Fall, the pose in which Falling begins,
 * so the clips join without a jolt. LandOnStep builds the landing from samples of the run cycle
 * instead. Static fields are initialised from top to bottom, so the poses must stay above the
 * motions that use them.
 */
using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Jump clips. They only pose the body; the game controls the height.</summary>
internal static class JumpClips
{
    /// <summary>
    /// The left arm swings up against the raised right knee. Jump overrides two angles of this pose
    /// at 0.11, the arm from 128 to 145 and the leg from 88 to 98.
    /// </summary>
    private static readonly Pose Takeoff = Straight
        .Hips(bend: 2, turn: 8)
        .Spine(bend: -2)
        .Chest(bend: -4, turn: -14)
        .Leg(Right, forward: 88, @out: 4, knee: 96, foot: 20)
        .Leg(Left, forward: -24, knee: 8, foot: 45)
        .Arm(Left, forward: 128, @out: 14, elbow: 36)
        .Arm(Right, forward: -38, @out: 30, elbow: 40);

    /// <summary>
    /// Jump uses this at 0.28 and again at 0.42 with wider arms and the left leg further back, so
    /// the middle of the jump drifts instead of freezing.
    /// </summary>
    private static readonly Pose Hurdle = Straight
        .Hips(bend: 16, turn: 6, lean: 4)
        .Spine(bend: 8, turn: 4)
        .Chest(bend: 4, turn: 6)
        .Leg(Right, forward: 96, @out: 6, knee: 92, foot: 10)
        .Leg(Left, forward: -18, @out: 10, knee: 78, foot: 35)
        .Arm(Left, forward: 26, @out: 82, elbow: 34)
        .Arm(Right, forward: -14, @out: 78, elbow: 44);

    /// <summary>
    /// Flip replaces the hip bend of this pose with 368 and 372, which is 8 and 12 after a full
    /// turn and so on either side of the 10 used here. Change all three together.
    /// </summary>
    private static readonly Pose Fall = Straight
        .Hips(bend: 10, turn: 6)
        .Spine(bend: 4)
        .Chest(bend: 2, turn: -6, lean: 5)
        .Head(bend: 12)
        .Leg(Right, forward: 66, @out: 8, knee: 78, foot: 25)
        .Leg(Left, forward: -14, @out: 10, knee: 58, foot: 35)
        .Arm(Left, forward: 40, @out: 84, elbow: 48)
        .Arm(Right, forward: -30, @out: 124, elbow: 30);

    public static readonly Motion Jump = new Motion("Jump", 0.55f)
        .At(0, Takeoff)
        .At(0.11f, Takeoff.Arm(Left, forward: 145).Leg(Right, forward: 98))
        .At(0.28f, Hurdle)
        .At(0.42f, Hurdle.Arm(Both, @out: 88).Leg(Left, forward: -24))
        .At(0.55f, Fall);

    /// <summary>A somersault, for variety.</summary>
    public static readonly Motion Flip = new Motion("Jump_Flip", 0.55f)
        .At(0, Takeoff)
        .At(0.09f, Takeoff.Hips(bend: 10).Arm(Both, forward: 150, @out: 10, elbow: 20))
        .At(
            0.20f,
            Partial
                .Hips(bend: 120, turn: 0)
                .Spine(bend: 30)
                .Chest(bend: 22, turn: 0)
                .Head(steady: 0, bend: 25)
                .Leg(Both, forward: 112, @out: 4, knee: 125, foot: 20)
                .Arm(Both, forward: 60, @out: 8, elbow: 100)
        )
        .At(0.36f, Partial.Hips(bend: 300).Spine(bend: 26).Chest(bend: 18).Leg(Both, forward: 105, knee: 115).Head(steady: 0))
        .At(0.50f, Fall.Hips(bend: 368))
        .At(0.55f, Fall.Hips(bend: 372));

    /// <summary>Windmills the arms until landing. Also plays when the runner drops off an edge.</summary>
    public static readonly Motion Falling = new Motion("Jump_Loop", 0.56f, loops: true) { Wind = _ => new(4, 9, -7) }
        .At(0, Fall)
        .At(0.14f, Partial.Arm(Left, forward: -8, @out: 70, elbow: 70).Arm(Right, forward: 10, @out: 140, elbow: 20))
        .AndMirrored();

    /// <summary>Lands on the left foot and returns to the run cycle one step later.</summary>
    public static readonly Motion Land = LandOnStep();

    private static Motion LandOnStep()
    {
        const float step = RunClips.Stride / 2;
        var land = new Motion("Land", step);
        // Each pair is a time and how far the hips sink. The times are those of the run's own
        // keys, and the sink is deepest at 0.033, just after contact.
        foreach (
            var (at, depth) in (ReadOnlySpan<(float, float)>)
                [(0, 0.10f), (0.033f, 0.17f), (0.067f, 0.13f), (0.116f, 0.05f), (0.170f, 0.01f), (step, 0)]
        )
        {
            // Half a stride into the cycle the left foot lands. The last sample is at 0.232 +
            // 0.232 = 0.464, where the loop closes on its first pose.
            var pose = RunClips.Run.PoseAt(step + at);
            // At 0.033 the depth of 0.17 lowers the hips by 0.17 from the run's height, bends them
            // 8 + 15.3 = 23.3 and opens the arms to 14 + 42.5 = 56.5.
            land.At(at, pose.Hips(up: pose[PoseChannel.HipsUp] - depth, bend: 8 + depth * 90).Arm(Both, @out: 14 + depth * 250));
        }
        return land;
    }
}
