using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Slapstick crash animations. Each holds its last pose.</summary>
internal static class DeathClips
{
    /// <summary>Seconds until a runner who falls into a hole touches the water.</summary>
    public const float FallSeconds = 0.24f;

    /// <summary>Forward distance of the fall into a hole, in metres.</summary>
    public const float FallLength = 1.1f;

    /// <summary>Duration of the electric shock in seconds.</summary>
    public const float ShockSeconds = 0.66f;

    private static readonly Pose OnBack = Straight
        .Hips(up: -0.765f, bend: -88)
        .Spine(bend: -2)
        .Chest(bend: 0)
        .Head(bend: 4, turn: 24, steady: 0)
        .Leg(Left, forward: 6, @out: 14, turn: 16, knee: 8, foot: 20)
        .Leg(Right, forward: 46, @out: 10, knee: 82, foot: 10)
        .Arm(Left, forward: -4, @out: 82, elbow: 18)
        .Arm(Right, forward: -4, @out: 104, elbow: 40);

    /// <summary>Hits a wall, pauses, and falls over backwards stiffly.</summary>
    public static readonly Motion Avoid = new Motion("Death_Avoid", 1.5f) { Wind = HeadWindUntilImpact, FallsDown = true }
        .At(
            0,
            Straight
                .Hips(up: -0.03f, ahead: 0.06f, bend: -6)
                .Spine(bend: -4)
                .Chest(bend: -6)
                .Head(bend: -8, turn: 30)
                .Leg(Left, forward: 28, @out: 22, turn: 26, knee: 44, foot: 10)
                .Leg(Right, forward: -2, @out: 20, turn: 26, knee: 6, foot: 10)
                .Arm(Left, forward: 8, @out: 118, elbow: 34)
                .Arm(Right, forward: 8, @out: 98, elbow: 44)
        )
        .At(0.07f, Partial.Hips(up: -0.08f, ahead: 0.12f).Arm(Left, @out: 128).Arm(Right, @out: 110))
        .At(
            0.38f,
            Partial
                .Hips(up: -0.06f, ahead: 0.10f, bend: -4)
                .Head(bend: -8)
                .Leg(Left, forward: 20, knee: 30)
                .Arm(Left, @out: 120)
                .Arm(Right, @out: 104)
        )
        .At(
            0.62f,
            Partial
                .Hips(up: -0.06f, ahead: -0.10f, bend: -18)
                .Head(bend: 12, turn: 0, steady: 0.5f)
                .Leg(Both, forward: 4, @out: 8, turn: 8, knee: 4, foot: 0)
                .Arm(Both, forward: 20, @out: 60, elbow: 20)
        )
        .At(0.80f, Partial.Hips(up: -0.34f, ahead: -0.30f, bend: -54))
        .At(0.92f, OnBack.Hips(ahead: -0.44f).Leg(Both, forward: 22, @out: 12, knee: 10).Arm(Both, forward: 30, @out: 88))
        .At(
            1.04f,
            OnBack
                .Hips(up: -0.70f, ahead: -0.46f, bend: -80)
                .Head(bend: 24, turn: 0)
                .Leg(Both, forward: 62, knee: 50)
                .Arm(Both, forward: 40)
        )
        .At(1.24f, OnBack.Hips(ahead: -0.46f).Arm(Both, forward: -4))
        .At(1.50f, OnBack.Hips(ahead: -0.46f));

    /// <summary>Folds over a low barrier, which is 0.6 m ahead. The legs stay in front of it, and everything else ends up behind it.</summary>
    public static readonly Motion JumpOver = new Motion("Death_JumpOver", 1.3f) { Wind = HeadWindThenTailWind, FallsDown = true }
        .At(
            0,
            RunClips.Run.PoseAt(0.116f).Hips(ahead: 0.10f, bend: 26).Foot(Left, ahead: 0.22f).Arm(Both, forward: 90, @out: 40, elbow: 30)
        )
        .At(
            0.14f,
            Partial
                .Hips(up: 0.04f, ahead: 0.30f, bend: 70)
                .Spine(bend: 22)
                .Chest(bend: 14)
                .Head(bend: -10, steady: 0.7f)
                .Leg(Left, forward: -10, @out: 12, knee: 50, foot: 30)
                .Leg(Right, forward: -16, @out: 12, knee: 20, foot: 30)
                .Arm(Both, forward: 130, @out: 46, elbow: 10)
        )
        .At(
            0.30f,
            Partial
                .Hips(up: 0.05f, ahead: 0.42f, bend: 88, lean: 0, turn: 0)
                .Spine(bend: 30, turn: 0)
                .Chest(bend: 22, lean: 0, turn: 0)
                .Head(bend: 0, steady: 0)
                .Leg(Left, forward: -16, @out: 18, knee: 36)
                .Leg(Right, forward: -8, @out: 18, knee: 70)
                .Arm(Both, forward: 172, turn: 0, elbow: 20)
        )
        .At(
            0.52f,
            Partial
                .Hips(up: -0.06f, ahead: 0.36f, bend: 62)
                .Leg(Left, forward: 40, knee: 20)
                .Leg(Right, forward: 34, knee: 44)
                .Arm(Both, forward: 140)
        )
        .At(
            0.70f,
            Partial
                .Hips(up: -0.03f, ahead: 0.38f, bend: 74)
                .Spine(bend: 38)
                .Leg(Left, forward: 54, @out: 10, knee: 26)
                .Leg(Right, forward: 50, @out: 10, knee: 30)
                .Arm(Both, forward: 150, @out: 16, elbow: 16)
        )
        .At(
            0.95f,
            Partial
                .Hips(up: -0.05f, ahead: 0.37f, bend: 68)
                .Leg(Both, forward: 58, @out: 8, knee: 16, foot: 35)
                .Arm(Both, forward: 126, @out: 12)
        )
        .At(
            1.30f,
            Partial.Hips(up: -0.05f, ahead: 0.37f, bend: 70).Leg(Both, forward: 60, @out: 8, knee: 20).Arm(Both, forward: 136, @out: 14)
        );

    /// <summary>The head hits a beam and the feet fly forward.</summary>
    public static readonly Motion Back = new Motion("Death_Back", 1.3f) { Wind = HeadWindUntilImpact, FallsDown = true }
        .At(
            0,
            RunClips.Run.PoseAt(0).Hips(ahead: 0.04f, bend: -18).Head(bend: -30, steady: 0.4f).Arm(Both, forward: 60, @out: 70, elbow: 30)
        )
        .At(
            0.14f,
            Partial
                .Hips(up: 0.04f, ahead: 0.30f, bend: -62)
                .Spine(bend: 4)
                .Chest(bend: 6, turn: 0)
                .Leg(Right, forward: 36, @out: 10, knee: 14)
                .Leg(Left, forward: 18, @out: 14, knee: 50)
                .Arm(Both, forward: 70, @out: 60, elbow: 20)
        )
        .At(
            0.27f,
            Partial
                .Hips(up: 0.02f, ahead: 0.32f, bend: -98)
                .Leg(Right, forward: 46, @out: 14, knee: 20)
                .Leg(Left, forward: 30, @out: 18, knee: 40)
                .Arm(Both, forward: 84, @out: 40)
        )
        .At(
            0.44f,
            OnBack
                .Hips(up: -0.78f, ahead: 0.26f, bend: -92)
                .Head(bend: 10, turn: 0)
                .Leg(Both, forward: 58, @out: 14, knee: 26)
                .Arm(Both, forward: 60, @out: 60)
        )
        .At(
            0.56f,
            OnBack
                .Hips(up: -0.66f, ahead: 0.24f, bend: -78)
                .Head(bend: 26, turn: 0)
                .Leg(Both, forward: 84, @out: 16, knee: 40)
                .Arm(Both, forward: 40)
        )
        .At(0.74f, OnBack.Hips(ahead: 0.22f).Leg(Right, forward: 40, knee: 60).Arm(Both, forward: 4))
        .At(0.90f, OnBack.Hips(up: -0.755f, ahead: 0.22f).Arm(Both, forward: 2))
        .At(1.30f, OnBack.Hips(ahead: 0.22f));

    /// <summary>The runner trembles from an electric shock, sinks down, sways and falls on the face.</summary>
    public static readonly Motion Electric = Shake(
            new Motion("Death_Electric", 1.7f)
            {
                Wind = at => at is >= 0 and < ShockSeconds ? new(0, 12, 0) : HeadWindUntilImpact(at),
                FollowThrough = 0,
                FallsDown = true,
            },
            until: ShockSeconds
        )
        .At(
            0.78f,
            Straight
                .Hips(up: -0.26f, ahead: 0.04f, bend: 6)
                .Spine(bend: 6)
                .Chest(bend: 8)
                .Head(bend: 4, steady: 0)
                .Leg(Both, forward: 36, @out: 14, turn: 8, knee: 80, foot: 20)
                .Arm(Both, forward: 14, @out: 50, elbow: 40, hand: 10)
        )
        .At(
            0.92f,
            Partial
                .Hips(up: -0.60f, ahead: 0.06f, bend: 10)
                .Spine(bend: 14)
                .Chest(bend: 16)
                .Head(bend: 34)
                .Leg(Both, forward: 62, @out: 16, turn: 0, knee: 148, foot: 50)
                .Arm(Both, forward: 10, @out: 18, elbow: 14, hand: 0)
        )
        .At(1.04f, Partial.Hips(up: -0.58f, bend: 4, lean: 7).Chest(bend: 10, lean: 6).Head(bend: 20, lean: 12))
        .At(1.20f, Partial.Hips(up: -0.60f, ahead: 0.10f, bend: 16, lean: -4).Chest(bend: 14, lean: -3).Head(bend: 26, lean: -8))
        .At(
            1.44f,
            Partial
                .Hips(up: -0.42f, ahead: 0.20f, bend: 84, lean: 0)
                .Spine(bend: 22)
                .Chest(bend: 14, lean: 0)
                .Head(bend: -34, lean: 0, turn: 0)
                .Leg(Both, forward: 84, knee: 88)
                .Arm(Both, forward: 4, @out: 22, elbow: 10)
        )
        .At(1.52f, Partial.Hips(up: -0.38f, bend: 80))
        .At(1.70f, Partial.Hips(up: -0.42f, bend: 84).Head(bend: -34).Arm(Both, forward: -2, @out: 26, elbow: 14));

    /// <summary>The runner runs over the edge of a hole, drops into the water and resurfaces up to the chest.</summary>
    public static readonly Motion Fall = new Motion("Death_Fall", 1.9f)
        .At(0, RunClips.Run.PoseAt(0).Hips(bend: 8).Arm(Both, forward: 40, @out: 60, elbow: 20))
        .At(
            0.10f,
            Partial
                .Hips(up: 0.02f, ahead: 0.7f, bend: -6)
                .Head(bend: 24, steady: 0)
                .Leg(Left, forward: 70, @out: 10, knee: 70)
                .Leg(Right, forward: -20, @out: 10, knee: 60)
                .Arm(Left, forward: 150, @out: 40, elbow: 10)
                .Arm(Right, forward: -30, @out: 90, elbow: 10)
        )
        .At(
            FallSeconds,
            Partial
                .Hips(up: -0.6f, ahead: FallLength, bend: -10)
                .Leg(Left, forward: -10, @out: 14, knee: 50)
                .Leg(Right, forward: 60, @out: 14, knee: 60)
                .Arm(Left, forward: 60, @out: 110, elbow: 10)
                .Arm(Right, forward: 130, @out: 70, elbow: 10)
        )
        .At(0.40f, Partial.Hips(up: -2.1f, bend: 0).Leg(Both, forward: 4, knee: 10).Arm(Both, forward: 10, @out: 165, elbow: 5))
        .At(0.52f, Partial.Hips(up: -3.1f))
        .At(0.80f, Partial.Hips(up: -3.1f).Arm(Both, @out: 150))
        .At(1.02f, Partial.Hips(up: -1.25f, bend: -8).Head(bend: -20).Arm(Both, forward: 20, @out: 96, elbow: 10))
        .At(1.22f, Partial.Hips(up: -1.72f, bend: 0).Head(bend: 0, turn: 20).Arm(Both, @out: 112))
        .At(1.46f, Partial.Hips(up: -1.54f).Head(turn: -24).Arm(Both, forward: 30, @out: 100))
        .At(1.68f, Partial.Hips(up: -1.64f).Head(turn: 16))
        .At(1.90f, Partial.Hips(up: -1.58f).Head(turn: 10));

    private static Vector3 HeadWindUntilImpact(float at) => at < 0 ? TieSimulation.Running : Vector3.Zero;

    /// <summary>The tail wind after the impact keeps the hanging tie behind the barrier.</summary>
    private static Vector3 HeadWindThenTailWind(float at) => at < 0 ? TieSimulation.Running : new(0, 0, 2);

    private static Motion Shake(Motion motion, float until)
    {
        var pose = Straight
            .Head(steady: 0)
            .Leg(Both, forward: 4, @out: 18, turn: 10, knee: 8, foot: 20)
            .Arm(Both, forward: 6, @out: 96, elbow: 26, hand: -20);
        var side = 1;
        for (var at = 0f; at < until; at += 1 / 30f, side = -side)
            motion.At(
                at,
                pose.Hips(up: 0.05f + 0.02f * side, lean: 3 * side, turn: 5 * side)
                    .Chest(lean: -6 * side, bend: -8)
                    .Head(lean: 14 * side, bend: -10)
                    .Arm(Left, @out: 96 + 14 * side)
                    .Arm(Right, @out: 96 - 14 * side)
                    .Leg(Left, knee: 14 + 12 * side)
                    .Leg(Right, knee: 14 - 12 * side)
            );
        return motion;
    }
}
