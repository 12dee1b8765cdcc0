/*
 * Models five hairstyles as signed distance solids, in coordinates around the head's centre with y
 * up, z towards the face and the agent's left at negative x. Strands are merged into locks, which
 * are then merged with Cap; the bob instead starts from an ellipsoid of its own and has the face
 * cut out. Apart from the whiskers and the bob, the locks are also passed on their own, so that
 * the highlight follows the very surface they add to the shape. Static fields of the record call
 * each method once.
 */
using Talvo.Art.Modelling;
using static Talvo.Art.Figures.FigureSolids;

namespace Talvo.Art.Figures.Agents;

public sealed partial record Hairdo
{
    /// <summary>Combed over from a parting on the left, short at the neck.</summary>
    private static Hairdo MakeParted()
    {
        // Five strands lie behind one another, each running from the parting over the top to the
        // right side. Four points share three radii, so the inner points get interpolated ones:
        // about 0.032 and 0.030.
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

    /// <summary>What shows below a hat: tufts above the ears, and side whiskers.</summary>
    private static Hairdo MakeWhiskers()
    {
        // Whiskers and tuft are modelled on the right only; OnBothSides mirrors them below.
        var whiskers = Strand(
            [new(0.130f, 0.070f, 0.010f), new(0.130f, 0.010f, 0.040f), new(0.124f, -0.055f, 0.046f)],
            0.026f,
            0.017f,
            0.022f
        );
        var tuft = Strand(
            [new(0.120f, 0.065f, -0.020f), new(0.150f, 0.050f, -0.050f), new(0.170f, 0.058f, -0.075f)],
            0.034f,
            0.028f,
            0.010f
        );
        var locks = whiskers.With(tuft, 0.01f).OnBothSides();
        var hat = AgentFigure.HatPose;
        // The plane passes through the hat's origin, at right angles to the hat's own up axis, so
        // the cut follows the hat's tilt.
        var underHat = HalfSpace(hat.Translation, Vector3.TransformNormal(Vector3.UnitY, hat));
        // Only the cap is cut. The locks join afterwards, so the plane does not trim the tufts.
        var shape = Cap.Within(underHat, 0).With(locks, 0.014f);
        // The whole shape doubles as the locks, so all of it counts as highlighted.
        return new("Whiskers", shape, shape, []);
    }

    /// <summary>Blown upwards and back, shaved at the sides.</summary>
    private static Hairdo MakeSpiked()
    {
        var locks = Enumerable
            .Range(0, 11)
            .Select(i =>
            {
                // Adding 1 leaves the front row one spike short: i = 0 to 2 gives row 0, 3 to 6
                // row 1, and 7 to 10 row 2.
                var row = (i + 1) / 4;
                // Three spikes stand at -0.058, 0 and 0.058; rows of four stand at -0.087, -0.029,
                // 0.029 and 0.087, so they fill the gaps of the front row.
                var x = (row == 0 ? i - 1 : (i + 1) % 4 - 1.5f) * 0.058f;
                // Rows get lower towards the back, and spikes lower towards the sides. For i = 3,
                // x is -0.087, z is -0.016 and the top is 0.2025.
                var (z, top) = (0.062f - row * 0.078f, 0.268f - row * 0.022f - MathF.Abs(x) * 0.5f);
                // Spikes fan out with height, and their tips also lean 0.022 to the right and
                // 0.030 back.
                return Strand(
                    [new(x, 0.120f, z), new(x * 1.2f, top - 0.060f, z + 0.004f), new(x * 1.6f + 0.022f, top, z - 0.030f)],
                    0.050f,
                    0.034f,
                    0.007f
                );
            })
            .Aggregate((all, next) => all.With(next, 0.008f));
        return new("Spiked", Cap.With(locks, 0.014f), locks, []);
    }

    /// <summary>A high ponytail that swings to the left, and a fringe from a side parting.</summary>
    private static Hairdo MakePonytail()
    {
        // Seven points share five radii, so the tail is thickest, 0.066, at its fourth point and
        // thins out to 0.008.
        var tail = Strand(
            [
                new(-0.010f, 0.150f, -0.095f),
                new(-0.030f, 0.205f, -0.150f),
                new(-0.075f, 0.195f, -0.215f),
                new(-0.125f, 0.115f, -0.260f),
                new(-0.150f, 0.010f, -0.275f),
                new(-0.158f, -0.090f, -0.280f),
                new(-0.200f, -0.175f, -0.300f),
            ],
            0.030f,
            0.060f,
            0.066f,
            0.046f,
            0.008f
        );
        var fringe = Strand(
            [
                new(-0.050f, 0.150f, 0.070f),
                new(0.010f, 0.142f, 0.104f),
                new(0.076f, 0.108f, 0.104f),
                new(0.124f, 0.045f, 0.070f),
                new(0.136f, -0.030f, 0.050f),
                new(0.120f, -0.105f, 0.062f),
            ],
            0.030f,
            0.040f,
            0.024f,
            0.006f
        );
        // Starts beside the fringe's root but falls down the other side of the face.
        var wisp = Strand(
            [
                new(-0.062f, 0.146f, 0.066f),
                new(-0.104f, 0.104f, 0.076f),
                new(-0.132f, 0.036f, 0.056f),
                new(-0.136f, -0.030f, 0.046f),
                new(-0.124f, -0.085f, 0.054f),
            ],
            0.028f,
            0.028f,
            0.016f,
            0.005f
        );
        var locks = tail.With(fringe, 0).With(wisp, 0.004f);
        return new("Ponytail", Cap.With(locks, 0.010f), locks, []);
    }

    /// <summary>A chin-length bob with a slanted fringe and tips that point forwards.</summary>
    private static Hairdo MakeBob()
    {
        var tip = Strand(
            [new(0.104f, 0.020f, -0.020f), new(0.118f, -0.080f, 0.005f), new(0.112f, -0.140f, 0.070f)],
            0.060f,
            0.052f,
            0.012f
        );
        // The capsule fills in the nape, where the ellipsoid alone would curve inwards.
        var fall = Solids
            .Ellipsoid(new(0, 0.034f, -0.008f), new(0.160f, 0.158f, 0.180f))
            .With(tip.OnBothSides(), 0.04f)
            .With(Solids.Capsule(new(-0.06f, -0.065f, -0.095f), new(0.06f, -0.065f, -0.095f), 0.072f, 0.072f), 0.05f);
        // The plane is the edge of the fringe. Its height is 0.078 + 0.2x, so the opening reaches
        // 0.098 at x = 0.1 but only 0.058 at x = -0.1.
        var face = Solids
            .Ellipsoid(new(0, -0.020f, 0.150f), new(0.128f, 0.230f, 0.170f))
            .Within(HalfSpace(new(0, 0.078f, 0), Vector3.Normalize(new(-0.2f, 1, 0))), 0.02f);
        // Adding to the distance sinks the surface by up to 0.0035, which leaves 14 ridges around
        // the head. The grooves fade out between heights of 0.1 and 0.19, because they would all
        // converge at the crown.
        Solid combed = point =>
            fall(point) + 0.0035f * MathF.Abs(MathF.Sin(7 * MathF.Atan2(point.X, point.Z))) * SmoothRamp.Between(0.19f, 0.1f, point.Y);
        // The face is cut after combing, so the grooves do not shift the opening itself.
        var shape = combed.Without(face, 0.012f);
        return new(
            "Bob",
            shape,
            shape,
            [(new(0, 0.185f), new(0, 0.06f)), (new(-0.07f, -0.02f), new(-0.055f, -0.12f)), (new(0.07f, -0.02f), new(0.055f, -0.12f))]
        );
    }
}
