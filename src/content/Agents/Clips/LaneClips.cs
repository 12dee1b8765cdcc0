/*
 * Builds the sideways leaps and the stumbles after a side hit on top of samples of the run cycle,
 * so that the legs are in step when running resumes. Both swipes start from LeapLeft, mirrored for
 * the right. Stumble makes both hits from one table of shock values and overrides the upper body
 * of the run. A negative lean tips the body to the left.
 */
using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Lane changes and side hits. All clips end in the first pose of the run cycle, on the right foot.</summary>
internal static class LaneClips
{
    /// <summary>
    /// The run's mirrored half, in which the left foot lands, starts at this offset of 0.232.
    /// SwipeLeft plays that half after a leap of 0.09 and so lasts 0.322.
    /// </summary>
    private const float Step = RunClips.Stride / 2;

    /// <summary>Pushes off the right foot, lands on the left and takes one step.</summary>
    public static readonly Motion SwipeLeft = new Motion("Swipe_Left", 0.09f + Step)
        .At(0, LeapLeft)
        .At(0.05f, LeapLeft.Hips(lean: -22).Foot(Left, @out: 0.30f, up: 0.16f))
        .At(0.09f, RunClips.Run.PoseAt(Step).Hips(up: -0.06f, lean: -16).Chest(lean: -6).Foot(Left, @out: 0.20f).Arm(Both, @out: 52))
        .At(0.09f + 0.067f, RunClips.Run.PoseAt(Step + 0.067f).Hips(up: -0.10f, lean: 5).Chest(lean: 4).Foot(Left, @out: 0.20f))
        .At(0.09f + 0.116f, RunClips.Run.PoseAt(Step + 0.116f))
        .At(0.09f + 0.170f, RunClips.Run.PoseAt(Step + 0.170f))
        .At(0.09f + Step, RunClips.Run.PoseAt(0));

    /// <summary>Pushes off the left foot and lands on the right.</summary>
    public static readonly Motion SwipeRight = new Motion("Swipe_Right", 0.26f)
        .At(0, LeapLeft.Mirrored())
        .At(0.06f, LeapLeft.Mirrored().Hips(lean: 22).Foot(Right, @out: 0.32f, up: 0.20f))
        .At(
            0.16f,
            Partial
                .Hips(up: 0.02f, lean: 12)
                .Chest(lean: 4)
                .Foot(Right, ahead: 0.38f, @out: 0.24f, up: 0.12f, heel: 0)
                .Foot(Left, ahead: -0.40f, up: 0.36f, heel: 90)
        )
        .At(0.26f, RunClips.Run.PoseAt(0).Hips(lean: -4));

    /// <summary>
    /// The two hits differ in the direction of lean and turn and in which arm does what. The legs
    /// come from the run unmirrored in both.
    /// </summary>
    public static readonly Motion SideHitLeft = Stumble("SideHit_Left", Left);
    public static readonly Motion SideHitRight = Stumble("SideHit_Right", Right);

    /// <summary>
    /// This is a property because the motions above read it during static initialisation; a field
    /// declared here would not be set yet. It starts from the run at 0.067, where the right foot is
    /// behind the body and still on the ground.
    /// </summary>
    private static Pose LeapLeft =>
        RunClips
            .Run.PoseAt(0.067f)
            .Hips(up: -0.04f, lean: -14, turn: -6)
            .Spine(lean: -3)
            .Chest(lean: -5)
            .Head(lean: -6)
            .Foot(Right, ahead: -0.30f, @out: 0.30f, up: 0, heel: 40)
            .Foot(Left, ahead: 0.22f, @out: 0.22f, up: 0.30f, heel: 20)
            .Arm(Left, forward: 20, @out: 64, elbow: 50)
            .Arm(Right, forward: -20, @out: 58, elbow: 60);

    /// <summary>One stride, knocked off balance from the given side.</summary>
    private static Motion Stumble(string name, Side hit)
    {
        // Positive lean tips to the right, so a hit from the left gives 1 and a hit from the right
        // gives -1.
        var away = hit == Left ? 1 : -1;
        var other = hit == Left ? Right : Left;
        var stumble = new Motion(name, RunClips.Stride);
        // Shock peaks at 0.067, turns negative as the body swings back past upright, and is 0 from
        // 0.38 on.
        foreach (
            var (at, shock) in (ReadOnlySpan<(float, float)>)
                [(0, 0.75f), (0.067f, 1), (0.150f, 0.7f), (0.232f, -0.25f), (0.30f, -0.35f), (0.38f, 0), (RunClips.Stride, 0)]
        )
        {
            var pose = RunClips.Run.PoseAt(at);
            // The sign of the shock steers lean and turn. Its size alone drives the sinking hips
            // and the arms, so these react to the swing back too.
            var push = MathF.Abs(shock);
            // For a left hit at 0.232, shock -0.25 gives a hip lean of -5 and a turn of -6, while
            // push 0.25 lowers the hips by 0.0175 and puts the left arm at forward 32.5. The head
            // leans against the body. At shock 0 the arms take the fixed angles given here, not
            // those of the run.
            stumble.At(
                at,
                pose.Hips(up: pose[PoseChannel.HipsUp] - 0.07f * push, lean: 20 * shock * away, turn: 24 * shock * away)
                    .Spine(lean: 8 * shock * away)
                    .Chest(lean: 12 * shock * away)
                    .Head(lean: -18 * shock * away, bend: 10 * push)
                    .Arm(hit, forward: float.Lerp(20, 70, push), @out: 14 + 50 * push, elbow: 90)
                    .Arm(other, forward: -10, @out: 14 + 96 * push, elbow: 30)
            );
        }
        return stumble;
    }
}
