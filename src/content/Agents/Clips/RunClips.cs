using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

internal static class RunClips
{
    /// <summary>Duration of two steps in seconds. The feet do not slide at 12 m/s.</summary>
    public const float Stride = 0.464f;

    /// <summary>The right foot lands and pushes off while the left knee swings forward; the second half is mirrored.</summary>
    public static readonly Motion Run = new Motion("Run", Stride, loops: true) { FollowThrough = 0.03f }
        .At(0.000f, Partial.Foot(Right, ahead: 0.30f, up: 0, heel: -4).Foot(Left, ahead: -0.18f, up: 0.42f, heel: 80))
        .At(0.033f, Partial.Foot(Right, ahead: -0.10f, up: 0, heel: 8).Foot(Left, ahead: 0.05f, up: 0.44f, heel: 55).Hips(up: -0.075f))
        .At(0.067f, Partial.Foot(Right, ahead: -0.51f, up: 0, heel: 52).Foot(Left, ahead: 0.24f, up: 0.40f, heel: 30))
        .At(
            0.116f,
            Partial
                .Foot(Right, ahead: -0.66f, up: 0.24f, heel: 95)
                .Foot(Left, ahead: 0.46f, up: 0.27f, heel: 5)
                .Hips(bend: 8, turn: 9, lean: 3)
                .Spine(bend: 7, turn: -8)
                .Chest(bend: 5, turn: -12, lean: -2)
                .Arm(Right, forward: 50, @out: 14, turn: -18, elbow: 100)
                .Arm(Left, forward: -52, @out: 18, turn: 0, elbow: 84)
        )
        .At(0.170f, Partial.Foot(Right, ahead: -0.48f, up: 0.40f, heel: 100).Foot(Left, ahead: 0.48f, up: 0.12f, heel: -6).Hips(up: -0.02f))
        .AndMirrored();

    /// <summary>The run cycle leaning forward with the arms swept back.</summary>
    public static readonly Motion Dash = Run.Variant(
        "Dash",
        0.30f,
        pose =>
            pose.Hips(up: pose[PoseChannel.HipsUp] * 0.4f - 0.03f, bend: 24, turn: 0, lean: 0)
                .Spine(bend: 16, turn: 0)
                .Chest(bend: 8, turn: 0, lean: 0)
                .Head(bend: -6)
                .Arm(Both, forward: -48, @out: 24, turn: 0, elbow: 12, hand: 10)
    );
}
