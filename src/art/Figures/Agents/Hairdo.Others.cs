using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial record Hairdo
{
    /// <summary>Combed over from a parting on the left, short at the neck.</summary>
    private static Hairdo MakeParted()
    {
        var locks = Enumerable
            .Range(0, 5)
            .Select(i =>
                Strand(
                    [
                        new(-0.082f, 0.125f, 0.075f - i * 0.044f),
                        new(-0.01f, 0.166f, 0.090f - i * 0.05f),
                        new(0.070f, 0.142f, 0.075f - i * 0.046f),
                        new(0.122f, 0.080f, 0.040f - i * 0.038f),
                    ],
                    0.028f,
                    0.034f,
                    0.022f
                )
            )
            .Aggregate((all, next) => all.With(next, 0.012f));
        return new("Parted", Cap.With(locks, 0.018f), locks, [(new(-0.085f, 0.150f), new(-0.070f, 0.060f))]);
    }

    /// <summary>Spiked at the front and top, shaved at the sides.</summary>
    private static Hairdo MakeSpiked()
    {
        var locks = Enumerable
            .Range(0, 12)
            .Select(i =>
            {
                var (x, z, row) = ((i % 4 - 1.5f) * 0.052f, 0.080f - i / 4 * 0.080f, i / 4);
                var top = 0.222f - row * 0.012f - MathF.Abs(x) * 0.35f;
                return Strand(
                    [new(x, 0.120f, z), new(x * 1.1f, top - 0.035f, z + 0.020f), new(x * 1.2f + 0.010f, top, z + 0.055f)],
                    0.046f,
                    0.018f
                );
            })
            .Aggregate((all, next) => all.With(next, 0.014f));
        return new("Spiked", Cap.With(locks, 0.014f), locks, []);
    }

    /// <summary>A long flying ponytail with a side fringe.</summary>
    private static Hairdo MakePonytail()
    {
        var tail = Strand(
            [
                new(0, 0.110f, -0.140f),
                new(0, 0.130f, -0.205f),
                new(0, 0.098f, -0.270f),
                new(0.006f, 0.020f, -0.325f),
                new(0.016f, -0.085f, -0.360f),
                new(0.034f, -0.205f, -0.395f),
            ],
            0.030f,
            0.062f,
            0.060f,
            0.014f
        );
        var fringe = Strand(
            [
                new(-0.060f, 0.140f, 0.070f),
                new(0.020f, 0.125f, 0.108f),
                new(0.094f, 0.070f, 0.096f),
                new(0.132f, -0.010f, 0.052f),
                new(0.134f, -0.075f, 0.036f),
            ],
            0.032f,
            0.030f,
            0.010f
        );
        var locks = tail.With(fringe, 0.01f);
        return new(
            "Ponytail",
            Cap.With(locks, 0.016f),
            locks,
            [(new(-0.095f, 0.030f), new(-0.030f, 0.110f)), (new(0.095f, 0.030f), new(0.030f, 0.110f)), (new(0, -0.070f), new(0, 0.080f))]
        );
    }

    /// <summary>A smooth chin-length bob.</summary>
    private static Hairdo MakeBob()
    {
        var fall = Solids
            .Ellipsoid(new(0, 0.030f, -0.022f), new(0.160f, 0.158f, 0.172f))
            .With(Solids.Capsule(new(0.112f, 0.02f, -0.020f), new(0.128f, -0.125f, 0.010f), 0.058f, 0.046f).OnBothSides(), 0.04f)
            .With(Solids.Capsule(new(-0.07f, -0.105f, -0.105f), new(0.07f, -0.105f, -0.105f), 0.072f, 0.072f), 0.05f);
        var fringe = Strand(
            [new(-0.118f, 0.065f, 0.105f), new(-0.04f, 0.098f, 0.150f), new(0.05f, 0.098f, 0.148f), new(0.120f, 0.060f, 0.100f)],
            0.032f,
            0.030f
        );
        var shape = fall.Without(Solids.Ellipsoid(new(0, -0.070f, 0.150f), new(0.122f, 0.190f, 0.160f)), 0.02f).With(fringe, 0.02f);
        return new(
            "Bob",
            shape,
            shape,
            [(new(0, 0.185f), new(0, 0.06f)), (new(-0.07f, -0.02f), new(-0.055f, -0.15f)), (new(0.07f, -0.02f), new(0.055f, -0.15f))]
        );
    }

    /// <summary>A lock of hair along the points, with evenly spaced radii.</summary>
    private static Solid Strand(Vector3[] points, params float[] radii)
    {
        return Enumerable
            .Range(0, points.Length - 1)
            .Select(i => Solids.Capsule(points[i], points[i + 1], RadiusAt(i), RadiusAt(i + 1)))
            .Aggregate((all, next) => all.With(next, 0.01f));

        float RadiusAt(int point)
        {
            var place = point / (points.Length - 1f) * (radii.Length - 1);
            var before = Math.Min((int)place, radii.Length - 2);
            return float.Lerp(radii[before], radii[before + 1], place - before);
        }
    }
}
