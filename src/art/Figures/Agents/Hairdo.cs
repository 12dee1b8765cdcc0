/*
 * Defines a hairstyle as a solid with a highlighted part and parting lines, and holds the
 * ready-made styles as static fields. Most styles build on the shared Cap, which keeps the scalp
 * covered between locks. The swept-back style is made here: MakeSweptBack merges seven results of
 * SweepLock, each a chain of capsules along a curve from the forehead over the crown to the neck.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

/// <summary>A hairstyle, modelled around the centre of a head 0.28 wide.</summary>
/// <param name="Locks">The highlighted part of the shape.</param>
/// <param name="Partings">Dark lines on the back of the head, each from top to bottom.</param>
public sealed partial record Hairdo(string Name, Solid Shape, Solid Locks, IReadOnlyList<(Vector2 From, Vector2 To)> Partings)
{
    /// <summary>Short hair that leaves the face and ears uncovered.</summary>
    private static readonly Solid Cap = Solids
        .Ellipsoid(new(0, 0.036f, -0.020f), new(0.148f, 0.150f, 0.162f))
        .Without(Solids.Ellipsoid(new(0, -0.066f, 0.155f), new(0.150f, 0.182f, 0.150f)), 0.02f)
        .Within(FigureSolids.Above(-0.105f), 0)
        .Without(Solids.Ellipsoid(new(0.17f, -0.045f, 0.012f), new(0.045f, 0.060f, 0.058f)).OnBothSides(), 0.012f);

    /// <summary>
    /// The styles must stay below Cap and in the same part of the record. Static fields are set in
    /// textual order within a part, and Cap would otherwise still be null when the methods use it.
    /// </summary>
    public static readonly Hairdo SweptBack = MakeSweptBack();

    public static readonly Hairdo Parted = MakeParted();
    public static readonly Hairdo Whiskers = MakeWhiskers();
    public static readonly Hairdo Spiked = MakeSpiked();
    public static readonly Hairdo Ponytail = MakePonytail();
    public static readonly Hairdo Bob = MakeBob();

    /// <summary>
    /// Replaces the text that a record generates from all its properties.
    /// </summary>
    public override string ToString() => Name;

    private static Hairdo MakeSweptBack()
    {
        // The range must match the number of partings in SweepLock.
        var locks = Enumerable.Range(0, 7).Select(SweepLock).Aggregate((all, next) => all.With(next, 0.014f));
        var shape = Cap.With(locks, 0.016f);
        return new(
            "SweptBack",
            shape,
            locks,
            [
                (new(-0.075f, 0.165f), new(-0.050f, -0.060f)),
                (new(-0.028f, 0.185f), new(-0.020f, -0.075f)),
                (new(0.022f, 0.190f), new(0.012f, -0.080f)),
                (new(0.072f, 0.170f), new(0.046f, -0.065f)),
            ]
        );
    }

    /// <summary>One of seven locks swept back from the forehead to the neck.</summary>
    private static Solid SweepLock(int index)
    {
        const int points = 8;
        float[] partings = [-0.112f, -0.078f, -0.042f, -0.004f, 0.034f, 0.072f, 0.108f];
        var parting = partings[index];
        // Height of an ellipse of half width 0.142 at this x, which sets outer locks lower: about
        // 0.61 at -0.112 and nearly 1 in the middle. The floor of 0.04 keeps the root at 0.2 or
        // more, even for a parting beyond the ellipse.
        var lift = MathF.Sqrt(MathF.Max(0.04f, 1 - parting * parting / (0.142f * 0.142f)));
        return Enumerable
            .Range(0, points - 1)
            .Select(i => Solids.Capsule(PointAt(i), PointAt(i + 1), RadiusAt(i), RadiusAt(i + 1)))
            .Aggregate((all, next) => all.With(next, 0));

        Vector3 PointAt(int i)
        {
            var along = i / (points - 1f);
            // The angle runs from the front (0) over the top (90) to the back (180) and on down to
            // the neck. The middle lock starts at 41 degrees, the outermost at 53.
            var angle = float.DegreesToRadians(float.Lerp(41 + 4 * MathF.Abs(index - 3), 214, along));
            // A bump that is 1 a tenth of the way along and has all but vanished at the middle of
            // the lock.
            var quiff = MathF.Exp(-(along - 0.10f) * (along - 0.10f) / 0.030f);
            // The cosine peaks between indices 4 and 5, so the quiff is highest right of the
            // centre.
            var rise = -0.002f + 0.048f * quiff * (0.70f + 0.30f * MathF.Cos((index - 4.5f) * 0.6f)) + 0.010f * along;
            // Locks draw together towards the neck, and their front ends are pushed up to 0.030 to
            // the right.
            return new(
                parting * (1 - 0.22f * along - 0.12f * quiff) + 0.030f * (1 - along) * (1 - along),
                0.024f + (0.140f * lift + rise) * MathF.Sin(angle),
                -0.014f + (0.146f * lift + rise * 0.3f) * MathF.Cos(angle) + 0.016f * quiff
            );
        }

        // Thin at the forehead, about 0.033 at the next two points, then tapering to 0.026 at the
        // neck.
        static float RadiusAt(int i) =>
            i switch
            {
                0 => 0.024f,
                1 => 0.033f,
                _ => float.Lerp(0.036f, 0.026f, i / (points - 1f)),
            };
    }
}
