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
}
