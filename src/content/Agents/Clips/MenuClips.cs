using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>One agent's menu animations, built from its key poses.</summary>
/// <param name="Stance">The pose that every animation starts and ends in.</param>
/// <param name="Greeting">The pose shown when the agent is selected.</param>
/// <param name="Triumph">The pose shown after the leap of a rank-up.</param>
/// <param name="Habits">Poses that the agent holds for a moment now and then.</param>
internal sealed record MenuClips(Pose Stance, Pose Greeting, Pose Triumph, params Pose[] Habits)
{
    private static readonly Pose Inhale = Partial.Spine(bend: -1.5f).Chest(bend: -3).Shoulder(Both, up: 3);
    private static readonly Pose Dip = Partial.Hips(up: -0.05f).Spine(bend: 4).Head(bend: 6);
    private static readonly Pose Crouch = Partial.Hips(up: -0.20f, ahead: -0.04f, bend: 14).Spine(bend: 10).Head(bend: 8);
    private static readonly Pose FullTurn = Partial.Hips(turn: 360);

    /// <summary>Two breaths while the weight shifts and the head wanders.</summary>
    public Motion Idle =>
        new Motion("MenuIdleStart", 4.4f, loops: true) { FollowThrough = 0.25f }
            .At(0, Stance)
            .At(1.1f, Stance.Plus(Inhale.Hips(aside: 0.008f).Head(turn: -3)))
            .At(2.2f, Stance.Plus(Partial.Hips(up: -0.004f, aside: 0.020f, lean: 1.5f).Chest(lean: -2).Head(turn: -8, lean: -2, bend: 1)))
            .At(3.3f, Stance.Plus(Inhale.Hips(aside: 0.010f).Head(turn: -4)));

    public Motion Selected =>
        new Motion("MenuSelected", 1.8f) { FollowThrough = 0.06f }
            .At(0, Stance)
            .At(0.16f, Stance.Plus(Dip))
            .At(0.44f, Greeting.Plus(Inhale))
            .At(0.62f, Greeting)
            .At(1.20f, Greeting.Plus(Partial.Head(lean: 3)))
            .At(1.80f, Stance);

    /// <summary>A leap with a full spin.</summary>
    public Motion Upgraded
    {
        get
        {
            var tucked = Stance.Head(turn: 0, steady: 0).Arm(Both, forward: 10, @out: 38, turn: 0, twist: 0, elbow: 30);
            return new Motion("MenuUpgraded", 2.6f) { FollowThrough = 0.03f }
                .At(0, Stance)
                .At(0.20f, Stance.Plus(Crouch).Hips(turn: -25).Head(steady: 0))
                .At(0.33f, tucked.Hips(up: 0.06f, turn: 20).Foot(Both, heel: 35))
                .At(0.42f, Partial.Leg(Both, forward: 10, knee: 25, foot: 30))
                .At(
                    0.56f,
                    tucked.Hips(up: 0.20f, turn: 190).Leg(Left, forward: 45, knee: 95, foot: 30).Leg(Right, forward: 10, knee: 60, foot: 30)
                )
                .At(0.72f, Partial.Leg(Both, forward: 10, knee: 25, foot: 20))
                .At(0.80f, tucked.Hips(up: 0.02f, turn: 350).Foot(Both, heel: 20))
                .At(0.92f, Triumph.Plus(Crouch).Plus(FullTurn).Head(steady: 0).Arm(Both, forward: 20, @out: 25, twist: 0, elbow: 70))
                .At(1.15f, Triumph.Plus(Inhale).Plus(FullTurn))
                .At(2.00f, Triumph.Plus(FullTurn))
                .At(2.60f, Stance.Plus(FullTurn));
        }
    }

    /// <summary>The gesture animations, which play in turn between idle loops.</summary>
    public IEnumerable<Motion> Gestures => [.. Enumerable.Range(0, Habits.Length).Select(Habit), LookBack];

    /// <summary>Glances over the shoulder.</summary>
    private Motion LookBack =>
        new Motion("MenuLookBack", 2.6f) { FollowThrough = 0.12f }
            .At(0, Stance)
            .At(0.45f, Stance.Plus(Partial.Hips(turn: -10).Spine(turn: -8).Chest(turn: -14)).Head(turn: -62, bend: 4, lean: 4))
            .At(1.05f, Partial.Head(turn: -64, bend: 2))
            .At(1.45f, Stance.Plus(Partial.Chest(turn: 8)).Head(turn: 30, bend: 2))
            .At(1.95f, Partial.Head(turn: 28))
            .At(2.60f, Stance);

    /// <summary>Moves into the pose, fiddles twice with the left hand, and returns.</summary>
    public Motion Habit(int index)
    {
        var habit = Habits[index];
        var fiddle = habit.Plus(Partial.Arm(Left, forward: 3, elbow: 3, hand: 10).Head(lean: 3));
        return new Motion($"MenuHabit{index}", 2.6f) { FollowThrough = 0.08f }
            .At(0, Stance)
            .At(0.55f, habit)
            .At(0.85f, fiddle)
            .At(1.10f, habit)
            .At(1.45f, fiddle)
            .At(2.10f, Stance.Plus(Inhale))
            .At(2.60f, Stance);
    }
}
