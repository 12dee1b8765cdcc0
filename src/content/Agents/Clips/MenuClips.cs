using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>At ease in the agency, a suitcase in the right hand, always aware that somebody looks.</summary>
internal static class MenuClips
{
    private static readonly Pose Ease = Straight
        .Hips(up: -0.012f, aside: -0.03f, turn: 8, lean: -2)
        .Spine(bend: -1, turn: -4, lean: 1)
        .Chest(bend: -2, turn: -6, lean: 2)
        .Head(bend: 2, turn: 10, lean: 3)
        .Foot(Left, ahead: 0, @out: 0.12f, turn: 12)
        .Foot(Right, ahead: 0.08f, @out: 0.17f, turn: 16)
        .Arm(Right, forward: 4, @out: 14, elbow: 12)
        .Arm(Left, forward: 26, @out: 20, turn: -38, elbow: 112, twist: -20);

    /// <summary>Two breaths; the weight goes over and back.</summary>
    public static readonly Motion Idle = new Motion("MenuIdleStart", 4, loops: true) { Drag = 0.25f }
        .At(0, Ease)
        .At(1, Ease.Hips(aside: -0.024f).Spine(bend: -2.5f).Chest(bend: -4.5f).Shoulder(Both, up: 3).Head(turn: 8))
        .At(2, Ease.Hips(aside: -0.018f, lean: -1).Head(turn: 4, bend: 3))
        .At(3, Ease.Hips(aside: -0.025f).Spine(bend: -2.5f).Chest(bend: -4.5f).Shoulder(Both, up: 3).Head(turn: 7));

    public static readonly Motion StraightenTie = new Motion("MenuTie", 2.2f) { Drag = 0.08f }
        .At(0, Ease)
        .At(0.35f, Ease.Head(bend: 14, turn: 0).Arm(Left, forward: 30, @out: 16, turn: -40, elbow: 126))
        .At(0.60f, Partial.Arm(Left, elbow: 132, forward: 34).Chest(bend: -4, turn: 0))
        .At(0.80f, Partial.Arm(Left, elbow: 124, forward: 30).Head(bend: 14, lean: 5))
        .At(1.00f, Partial.Arm(Left, elbow: 132, forward: 34).Chest(bend: -4))
        .At(1.30f, Ease.Head(bend: -6, turn: 4).Chest(bend: -7))
        .At(1.70f, Partial.Head(bend: -4))
        .At(2.20f, Ease);

    /// <summary>In the order in which chance picks them.</summary>
    public static readonly Motion[] Gestures = [StraightenTie];
}
