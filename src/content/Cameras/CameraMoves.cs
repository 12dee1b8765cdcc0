using Talvo.Cameras;
using static Talvo.Cameras.CameraEventNode.ECharacterAction;

namespace Talvo.Content.Cameras;

/// <summary>
/// The moves of the run cameras. Frequent moves are subtle, because the player must be able to read the road at all times.
/// </summary>
internal static class CameraMoves
{
    public const float SlowFade = 0.5f;

    /// <summary>Played when the last objective is reached: swings down beside the runner in slow motion, while input is blocked.</summary>
    public static readonly CameraMove Victory = new(
        LastObjectiveCompleted,
        new(0),
        new(0.2f, Zoom: 0.98f, Eye: new(0.15f, -0.2f, 0.25f), Aim: new(0, 0, -0.8f), TimeScale: 0.45f),
        new(0.9f, Zoom: 0.88f, Eye: new(1.2f, -1.2f, 1.6f), Aim: new(0, 0.1f, -5), TimeScale: 0.4f),
        new(2.2f, Zoom: 0.84f, Eye: new(1.6f, -1.4f, 2), Aim: new(0, 0.15f, -5.6f), TimeScale: 0.45f)
    );

    public static readonly CameraMove[] All =
    [
        new(Jump, new(0), new(0.22f, Zoom: 1.035f), new(0.75f)),
        new(Slide, new(0), new(0.18f, Zoom: 1.03f, Eye: new(0, -0.5f, 0), Aim: new(0, -0.25f, 0)), new(0.75f)),
        new(SwipeLeft, new(0), new(0.12f, Aim: new(-0.16f, 0, 0)), new(0.45f)),
        new(SwipeRight, new(0), new(0.12f, Aim: new(0.16f, 0, 0)), new(0.45f)),
        new(Falling, new(0), new(0.35f, Zoom: 1.04f, Aim: new(0, -0.35f, 0))) { HoldsLastKey = true },
        new(Land, new(0), new(0.07f, Zoom: 0.975f, Aim: new(0, -0.16f, 0), Shake: 1.5f), new(0.4f)),
        // The runner is thrown back towards the camera, which therefore backs off and centres on the runner's lane.
        new(
            Die,
            new(0),
            new(0.1f, Zoom: 0.96f, Shake: 6, Centering: 0.6f),
            new(0.6f, Zoom: 0.92f, Eye: new(0, -0.4f, -0.6f), Aim: new(0, -0.5f, -5), Centering: 1)
        )
        {
            HoldsLastKey = true,
        },
        new(CameraEventNode.ECharacterAction.Revive, new(0), new(0.25f, Zoom: 1.08f), new(0.8f)),
        new(Collision, new(0), new(0.06f, Zoom: 0.97f, Shake: 4), new(0.45f)),
        new(AfterBossDefeated, new(0), new(0.4f, Zoom: 1.08f), new(1.4f)),
        new(MoveDownwardStart, new(0), new(0.5f, Eye: new(0, 0.7f, 0), Aim: new(0, -0.9f, 0))) { HoldsLastKey = true, Fade = SlowFade },
        new(MoveUpwardStart, new(0), new(0.5f, Eye: new(0, 0.2f, 0), Aim: new(0, 1, 0))) { HoldsLastKey = true, Fade = SlowFade },
        // These only fade the slope moves out. They are short, because they block all other moves.
        new(MoveDownwardEnd, new(0), new(0.1f)) { Fade = SlowFade },
        new(MoveUpwardEnd, new(0), new(0.1f)) { Fade = SlowFade },
        new(LaneObjectSideHit, new(0), new(0.06f, Zoom: 0.97f, Shake: 5), new(0.5f)),
        new(CarModeCrash, new(0), new(0.06f, Zoom: 0.94f, Shake: 9), new(0.9f)),
        new(SpeedUp, new(0), new(0.2f, Zoom: 1.17f, Shake: 1), new(0.9f, Zoom: 1.13f, Shake: 1), new(1.6f)),
        new(SpringBoard, new(0), new(0.3f, Zoom: 1.1f, Aim: new(0, -0.4f, 0)), new(1.3f, Zoom: 1.05f), new(1.7f)),
        new(BossAttackMove, new(0), new(0.5f, Zoom: 1.06f), new(1.2f)),
        new(BossHitTarget, new(0), new(0.06f, Zoom: 0.96f, Shake: 4), new(0.5f)),
        new(TurnStart, new(0), new(0.1f)),
        new(TurnMid, new(0), new(0.1f)),
        new(TurnEnd, new(0), new(0.1f)),
    ];
}
