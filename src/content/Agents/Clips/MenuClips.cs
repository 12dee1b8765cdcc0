using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Relaxed menu poses with a suitcase in the right hand.</summary>
internal static class MenuClips
{
    private static readonly Pose Ease = Straight
        .Hips(up: -0.014f, aside: -0.035f, turn: 8, lean: -3)
        .Spine(bend: -1, turn: -4, lean: 2)
        .Chest(bend: -2, turn: -6, lean: 3)
        .Head(bend: 2, turn: 10, lean: 3)
        .Foot(Left, ahead: 0, @out: 0.12f, turn: 12)
        .Foot(Right, ahead: 0.09f, @out: 0.18f, turn: 18)
        .Arm(Right, forward: 2, @out: 15, elbow: 5, hand: 13)
        .Arm(Left, forward: 16, @out: 22, turn: -30, elbow: 102, twist: -24);

    private static readonly Pose Breath = Ease.Spine(bend: -2.5f).Chest(bend: -5).Shoulder(Both, up: 3);

    /// <summary>Two breaths while the weight shifts to the other foot and back.</summary>
    public static readonly Motion Idle = new Motion("MenuIdleStart", 4.4f, loops: true) { FollowThrough = 0.25f }
        .At(0, Ease)
        .At(1.1f, Breath.Hips(aside: -0.025f).Head(turn: 7))
        .At(2.2f, Ease.Hips(aside: -0.008f, lean: -1).Spine(lean: 1).Chest(lean: 1).Head(turn: 2, lean: 1, bend: 3))
        .At(3.3f, Breath.Hips(aside: -0.022f).Head(turn: 6));

    public static readonly Motion StraightenTie = new Motion("MenuTie", 2.2f) { FollowThrough = 0.08f }
        .At(0, Ease)
        .At(0.35f, Ease.Head(bend: 15, turn: 2).Arm(Left, forward: 28, @out: 18, turn: -38, elbow: 126))
        .At(0.60f, Partial.Arm(Left, forward: 33, elbow: 131).Chest(bend: -4).Head(lean: -3))
        .At(0.80f, Partial.Arm(Left, forward: 27, elbow: 124))
        .At(1.00f, Partial.Arm(Left, forward: 33, elbow: 131).Head(bend: 15, lean: 6))
        .At(1.35f, Breath.Head(bend: -7, turn: 8))
        .At(1.75f, Partial.Head(bend: -5))
        .At(2.20f, Ease);

    public static readonly Motion LookAtWatch = new Motion("MenuWatch", 2.4f) { FollowThrough = 0.08f }
        .At(0, Ease)
        .At(0.18f, Ease.Arm(Left, forward: 0, @out: 30, turn: -10, elbow: 80))
        .At(
            0.50f,
            Ease.Head(bend: 17, turn: -12, lean: -4)
                .Arm(Left, forward: 46, @out: 14, turn: 4, twist: -76, elbow: 98, hand: 10)
                .Chest(turn: -10)
        )
        .At(1.20f, Partial.Head(bend: 18, turn: -13).Arm(Left, forward: 48, elbow: 100))
        .At(1.55f, Ease.Head(bend: -2, turn: 26).Chest(turn: 0))
        .At(1.95f, Partial.Head(bend: -2, turn: 24))
        .At(2.40f, Ease);

    /// <summary>Touches the sunglasses with two fingers.</summary>
    public static readonly Motion TouchGlasses = new Motion("MenuGlasses", 2.0f) { FollowThrough = 0.08f }
        .At(0, Ease)
        .At(0.16f, Ease.Head(bend: 6).Arm(Left, forward: 8, @out: 26, elbow: 96))
        .At(
            0.50f,
            Ease.Head(bend: 7, turn: 6, lean: -5)
                .Arm(Left, forward: 92, @out: 20, turn: -6, twist: -10, elbow: 130, hand: 10)
                .Shoulder(Left, up: 6)
        )
        .At(0.72f, Partial.Head(bend: 2).Arm(Left, forward: 98))
        .At(1.00f, Partial.Head(bend: -4, turn: 10, lean: 4).Arm(Left, forward: 95))
        .At(1.45f, Breath.Head(bend: -3, turn: 12))
        .At(2.00f, Ease);

    /// <summary>Glances over the shoulder.</summary>
    public static readonly Motion LookBack = new Motion("MenuLookBack", 2.6f) { FollowThrough = 0.12f }
        .At(0, Ease)
        .At(0.45f, Ease.Hips(turn: -6, aside: -0.01f).Spine(turn: -12).Chest(turn: -20).Head(turn: -72, bend: 4, lean: 4))
        .At(1.05f, Partial.Head(turn: -74, bend: 2).Chest(turn: -21))
        .At(1.45f, Ease.Hips(turn: 12).Chest(turn: 2).Head(turn: 30, bend: 2))
        .At(1.95f, Partial.Head(turn: 28))
        .At(2.60f, Ease);

    /// <summary>One of these plays each time the menu opens.</summary>
    public static readonly Motion[] Gestures = [StraightenTie, LookAtWatch, TouchGlasses, LookBack];
}
