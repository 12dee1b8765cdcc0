/*
 * Defines going down into a slide, the slide itself and getting up again. The clips meet in Low:
 * Start ends in it, Loop shakes around it and End begins with it, so a change to Low affects all
 * three. Start and End take their outer keys from the first pose of the run. Low has to stay the
 * first field, because the others read it while they are initialised.
 */
using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Sliding feet first under obstacles.</summary>
internal static class SlideClips
{
    /// <summary>Turned to one side, so that the legs are visible from behind.</summary>
    private static readonly Pose Low = Straight
        .Hips(up: -0.67f, aside: 0.12f, ahead: -0.08f, bend: -50, lean: -6, turn: -40)
        .Spine(bend: 10, lean: 8, turn: 8)
        .Chest(bend: 12, lean: 8, turn: 10)
        .Head(bend: 4)
        .Foot(Right, ahead: 0.50f, @out: -0.42f, up: 0.03f, heel: -26, turn: -38)
        .Foot(Left, ahead: 0.22f, @out: 0.40f, up: 0, heel: 4, turn: 34)
        .Arm(Right, forward: -14, @out: 68, elbow: 14, hand: -20)
        .Arm(Left, forward: 24, @out: 86, elbow: 62);

    /// <summary>
    /// The hips overshoot at 0.16, sinking to -0.69 with a bend of -58, and then settle at the
    /// -0.67 and -50 of Low.
    /// </summary>
    public static readonly Motion Start = new Motion("Slide", 0.22f)
        .At(0, RunClips.Run.PoseAt(0).Hips(up: -0.16f, bend: -4).Foot(Right, ahead: 0.42f).Arm(Both, @out: 50))
        .At(0.09f, Partial.Hips(up: -0.48f, bend: -40))
        .At(0.16f, Low.Hips(up: -0.69f, bend: -58).Arm(Left, @out: 62))
        .At(0.22f, Low);

    /// <summary>The body vibrates while it slides over the road, most strongly at the shoulders and the raised arm.</summary>
    public static readonly Motion Loop = Rattle(new Motion("Slide_Loop", 0.32f, loops: true) { FollowThrough = 0.01f });

    /// <summary>Pushes up with the left foot and continues running on the right.</summary>
    public static readonly Motion End = new Motion("Slide_End", 0.24f)
        .At(0, Low)
        .At(
            0.10f,
            Partial
                .Hips(up: -0.34f, ahead: 0, bend: 14)
                .Spine(bend: 16)
                .Foot(Left, ahead: -0.12f, up: 0, heel: 30)
                .Foot(Right, ahead: 0.40f, up: 0.12f, heel: 0)
        )
        .At(
            0.17f,
            Partial.Hips(up: -0.14f, bend: 16).Foot(Left, ahead: -0.52f, up: 0.04f, heel: 60).Foot(Right, ahead: 0.46f, up: 0.10f, heel: 0)
        )
        .At(0.24f, RunClips.Run.PoseAt(0));

    /// <summary>
    /// Adds the keys to the motion it is given and returns that same motion.
    /// </summary>
    private static Motion Rattle(Motion motion)
    {
        // The signs alternate, also from the last value back to the first, so the shaking carries
        // on across the loop point.
        ReadOnlySpan<float> bumps = [1, -0.5f, 0.4f, -1, 0.7f, -0.3f, 0.6f, -0.8f];
        for (var i = 0; i < bumps.Length; i++)
        {
            var bump = bumps[i];
            // Plus adds offsets to Low. A bump of 1 takes the left arm from out 86 to 93 and its
            // elbow from 62 to 53; a bump of -1 moves them the other way by as much.
            var shaken = Low.Plus(
                Partial
                    .Hips(up: 0.008f * bump, lean: -2 * bump)
                    .Chest(bend: 2 * bump, lean: 2.5f * bump)
                    .Head(bend: -2 * bump)
                    .Shoulder(Both, up: 4 * bump)
                    .Arm(Left, forward: 5 * bump, @out: 7 * bump, elbow: -9 * bump, hand: 12 * bump)
                    .Arm(Right, @out: 4 * bump)
            );
            // With a length of 0.32 the keys are 0.04 apart and the last is at 0.28, which leaves
            // one interval to return to the first. Foot sets the height outright, so 0.03 must
            // match the right foot in Low; the foot then moves between 0.02 and 0.04.
            motion.At(motion.Length * i / bumps.Length, shaken.Foot(Right, up: 0.03f + 0.01f * bump));
        }
        return motion;
    }
}
