using static Talvo.Content.Bosses.BossParts;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Bosses;

/// <summary>A pose of the boss, and its stock moves as functions of time in seconds. Angles are in degrees.</summary>
/// <param name="Body">The body's Euler angles; <paramref name="Head"/> holds the head's.</param>
/// <param name="LeftArm">The swing forwards in x, and outwards in y.</param>
/// <param name="Hat">The hat's height above the head, in metres.</param>
internal readonly record struct BossPose(
    float Lift,
    Vector3 Body,
    Vector3 Head,
    float Jaw,
    Vector2 LeftArm,
    Vector2 RightArm,
    float Hat = 0
)
{
    /// <summary>The hover animation, which loops every 2 s.</summary>
    public static BossPose Hover(float at) =>
        new(
            0.1f * Wave(at, 1),
            new(6, 7 * Wave(at, 0.5f), 5 * Wave(at + 0.4f, 0.5f)),
            new(4, -8 * Wave(at, 0.5f), 0),
            Jaw: 4 + 4 * Wave(at, 1),
            new(16, 24 - 8 * Wave(at - 0.15f, 1)),
            new(16, 24 - 8 * Wave(at - 0.25f, 1))
        );

    public static BossPose BeatChest(float at) =>
        Hover(at) with
        {
            Body = new(-8, 9 * Wave(at, 3.5f), 0),
            Head = new(4, 0, 0),
            Jaw = 10,
            LeftArm = new(44, -26 + 22 * Wave(at, 3.5f)),
            RightArm = new(44, -26 - 22 * Wave(at, 3.5f)),
        };

    public static BossPose Roar(float at) =>
        new(0.1f, new(12, 0, 0), new(-12, 0, 4 * Wave(at, 8)), Jaw: 36, new(10, 122), new(10, 122), Hat: 0.14f + 0.03f * Wave(at, 9));

    public static BossPose Laugh(float at) =>
        new(
            0.06f * Wave(at, 4.5f),
            new(-10 + 3 * Wave(at, 4.5f), -10, 5),
            new(-4 + 6 * Wave(at, 4.5f), 8, 0),
            Jaw: 22 + 12 * Wave(at, 4.5f),
            new(30, -20),
            new(24, -16 + 4 * Wave(at, 4.5f)),
            Hat: 0.04f + 0.04f * Wave(at - 0.06f, 4.5f)
        );

    public static BossPose ShakeFists(float at) =>
        Hover(at) with
        {
            Body = new(10, 0, 7 * Wave(at, 3)),
            Head = new(0, 12 * Wave(at, 1.5f), 0),
            Jaw = 16 + 12 * Wave(at, 3),
            LeftArm = new(-10 + 20 * Wave(at, 3), 142 + 14 * Wave(at, 3)),
            RightArm = new(-10 - 20 * Wave(at, 3), 142 - 14 * Wave(at, 3)),
        };

    public static BossPose Flail(float at) =>
        new(
            0.15f,
            new(-24, 0, 14 * Wave(at, 2.5f)),
            new(10, 20 * Wave(at, 3), 0),
            Jaw: 32,
            new(20, 95 + 40 * Wave(at, 5)),
            new(20, 95 - 40 * Wave(at, 5)),
            Hat: 0.45f
        );

    /// <summary>Plays each move from its start time on, with a short cross-fade.</summary>
    public static Func<float, BossPose> Sequence(params (float From, Func<float, BossPose> Move)[] moves) =>
        at =>
            moves.Aggregate(
                moves[0].Move(at),
                (pose, next) => pose.Blend(next.Move(at), Geometry.SmoothStep(Progress(at, next.From, next.From + 0.18f)))
            );

    private BossPose Blend(BossPose other, float weight) =>
        new(
            float.Lerp(Lift, other.Lift, weight),
            Vector3.Lerp(Body, other.Body, weight),
            Vector3.Lerp(Head, other.Head, weight),
            float.Lerp(Jaw, other.Jaw, weight),
            Vector2.Lerp(LeftArm, other.LeftArm, weight),
            Vector2.Lerp(RightArm, other.RightArm, weight),
            float.Lerp(Hat, other.Hat, weight)
        );
}
