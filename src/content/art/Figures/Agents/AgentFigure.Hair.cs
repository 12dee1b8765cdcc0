/*
 * Shapes the hair as a cap with seven raised locks, and colours the gaps between them. SweepLock
 * computes the paths once, FromLocks measures the distance to them, and Hair joins them to the
 * cap. AddHair turns that into a mesh, and adds painted partings if the figure is not fine.
 */
using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const int LockPoints = 8;

    /// <summary>Locks swept back from the forehead to the neck, and how thick they are along their way.</summary>
    private static readonly Vector3[][] Locks = [.. Enumerable.Range(0, 7).Select(SweepLock)];
    /// <summary>
    /// One radius per point of a lock. The divisor 7 here and in SweepLock is LockPoints - 1 and
    /// must change with it.
    /// </summary>
    private static readonly float[] LockRadii =
    [
        0.024f,
        0.033f,
        .. Enumerable.Range(2, LockPoints - 2).Select(i => float.Lerp(0.036f, 0.026f, i / 7f)),
    ];

    /// <summary>
    /// Sweeps one lock round the head in the head's own space, from a raised angle at the front to
    /// 214 degrees, low at the back. The middle lock starts at 41 degrees, the outermost ones at
    /// 53.
    /// </summary>
    private static Vector3[] SweepLock(int index)
    {
        float[] partings = [-0.112f, -0.078f, -0.042f, -0.004f, 0.034f, 0.072f, 0.108f];
        var parting = partings[index];
        // Height of an ellipse at this distance from the middle, so outer locks lie lower: 0.61
        // for a parting of -0.112, almost 1 for -0.004.
        var lift = MathF.Sqrt(MathF.Max(0.04f, 1 - parting * parting / (0.142f * 0.142f)));
        var points = new Vector3[LockPoints];
        for (var i = 0; i < points.Length; i++)
        {
            var along = i / 7f;
            var angle = float.DegreesToRadians(float.Lerp(41 + 4 * MathF.Abs(index - 3), 214, along));
            // A bump that peaks a tenth of the way along and has almost faded by the fourth point,
            // at 3/7.
            var quiff = MathF.Exp(-(along - 0.10f) * (along - 0.10f) / 0.030f);
            var rise = -0.002f + 0.048f * quiff * (0.70f + 0.30f * MathF.Cos((index - 4.5f) * 0.6f)) + 0.010f * along;
            points[i] = new(
                parting * (1 - 0.22f * along - 0.12f * quiff) + 0.030f * (1 - along) * (1 - along),
                0.024f + (0.140f * lift + rise) * MathF.Sin(angle),
                -0.014f + (0.146f * lift + rise * 0.3f) * MathF.Cos(angle) + 0.016f * quiff
            );
        }
        return points;
    }

    private static float Hair(Vector3 point)
    {
        var at = ToHead(point);
        var mirrored = at with { X = MathF.Abs(at.X) };
        var cap = Distance.FromEllipsoid(at, new(0, 0.036f, -0.020f), new(0.148f, 0.150f, 0.162f));
        cap = Distance.Cut(cap, Distance.FromEllipsoid(at, new(0, -0.066f, 0.155f), new(0.150f, 0.182f, 0.150f)), 0.02f);
        // Cuts the cap off flat below Y = -0.105.
        cap = MathF.Max(cap, -(at.Y + 0.105f));
        // Mirroring X lets one ellipsoid cut out both sides.
        cap = Distance.Cut(cap, Distance.FromEllipsoid(mirrored, new(0.17f, -0.045f, 0.012f), new(0.045f, 0.060f, 0.058f)), 0.012f);
        // Everything above is measured in the head's space; the factor converts the distance to
        // the body's scale.
        return Distance.Merge(cap, FromLocks(at, 0.014f), 0.016f) * HeadSize;
    }

    private static float FromLocks(Vector3 at, float merge)
    {
        var all = float.MaxValue;
        foreach (var points in Locks)
        {
            var one = float.MaxValue;
            for (var i = 0; i < LockPoints - 1; i++)
                one = MathF.Min(one, Distance.FromCapsule(at, points[i], points[i + 1], LockRadii[i], LockRadii[i + 1]));
            // The first lock has nothing to merge with yet.
            all = all == float.MaxValue ? one : Distance.Merge(all, one, merge);
        }
        return all;
    }

    private void AddHair()
    {
        var shade = Dye.Mix(_look.Hair, _look.Skin, 0.10f).Darken(0.26f);
        // Hair fills the creases with its wide merges. The colour measures the locks almost
        // unmerged, so the filled surface lies away from them there and turns to the shade.
        AddSolid(
            Hair,
            Pick(760, 3400),
            point => Dye.Mix(_look.Hair, shade, Fade.Between(0.002f, 0.010f, FromLocks(ToHead(point), 0.0001f))),
            _ => AgentSkin.Of(AgentJoint.Head),
            0.0125f,
            0.0085f
        );
        if (_isFine)
            return;
        foreach (
            var (top, foot, from, to) in (ReadOnlySpan<(float, float, float, float)>)
                [
                    (-0.075f, -0.050f, 0.165f, -0.060f),
                    (-0.028f, -0.020f, 0.185f, -0.075f),
                    (0.022f, 0.012f, 0.190f, -0.080f),
                    (0.072f, 0.046f, 0.170f, -0.065f),
                ]
        )
            AddParting(top, foot, from, to);
    }

    /// <summary>A dark line between two locks, which a coarse mesh cannot hold as a fold.</summary>
    private void AddParting(float top, float foot, float from, float to)
    {
        // The line tapers from 0.009 wide at the top to 0.0018 at the foot.
        var line = Sheet.On(
            Hair,
            -1,
            1,
            6,
            along => FromHead(float.Lerp(top, foot, along) - 0.0045f * (1 - along), float.Lerp(from, to, along)),
            along => FromHead(float.Lerp(top, foot, along) + 0.0045f * (1 - along * 0.6f), float.Lerp(from, to, along)),
            0.002f
        );
        AddToHead(line, _ => _look.Hair.Darken(0.45f));
    }
}
