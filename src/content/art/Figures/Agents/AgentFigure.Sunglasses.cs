/*
 * Adds the sunglasses and the eyebrows. Each glass is a stack of sheets on the Visor ellipsoid,
 * first frame, then glass, then gleams, each with a higher lift so that it shows over the one
 * before. Bridge and temples are rods, meshed as solids. Positions are written in head space and
 * brought out by FromHead, or by AddRod for its path, while lifts and rod radii are not scaled.
 */
using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private static readonly Color Frame = Dye.Of(0x0E1530);
    private static readonly Color GlassFoot = Dye.Of(0x0F1B40);
    private static readonly Color GlassTop = Dye.Of(0x3F86CC);
    private static readonly Color Gleam = Dye.Of(0x8FD4F5);

    /// <summary>The curved face that both glasses lie on.</summary>
    private static float Visor(Vector3 point) =>
        Distance.FromEllipsoid(ToHead(point), new(0, 0.010f, 0.012f), new(0.152f, 0.20f, 0.156f)) * HeadSize;

    private void AddSunglasses()
    {
        for (var side = -1; side <= 1; side += 2)
        {
            AddGlass(side);
            AddEyebrow(side);
            AddRod(0.0075f, [new(side * 0.106f, 0.022f, 0.122f), new(side * 0.137f, 0.020f, 0.075f), new(side * 0.145f, 0.012f, 0)]);
        }
        AddRod(0.0065f, [new(-0.020f, 0.022f, 0.172f), new(0, 0.027f, 0.175f), new(0.020f, 0.022f, 0.172f)]);
    }

    private void AddGlass(int side)
    {
        var middle = FromHead(side * 0.060f, 0.010f);
        AddToHead(Sheet.On(Visor, 1, Pick(4, 12), Pick(6, 16), Inner, Outer, 0, 0.004f), _ => Frame);
        // Both edges move 15 percent towards the middle, which leaves the frame visible as a rim.
        AddToHead(
            Sheet.On(
                Visor,
                1,
                Pick(4, 14),
                Pick(5, 14),
                along => Vector2.Lerp(Inner(along), middle, 0.15f),
                along => Vector2.Lerp(Outer(along), middle, 0.15f),
                0.0052f,
                0.0015f
            ),
            point => Dye.Mix(GlassFoot, GlassTop, Fade.Between(-0.034f, 0.034f, (point.Y - middle.Y) / HeadSize))
        );
        if (!_isFine)
            return;
        AddGleam(middle, -0.016f, 0.013f);
        AddGleam(middle, 0.005f, 0.005f);

        Vector2 Inner(float along) => Edge(along, -1);
        Vector2 Outer(float along) => Edge(along, 1);

        Vector2 Edge(float along, int outwards)
        {
            var height = -MathF.Cos(along * MathF.PI);
            // The small power makes the outline squarish, and the value is 0 at both ends so that
            // inner and outer edge meet. The sine of MathF.PI comes out slightly below 0, which
            // Pow would turn into NaN, hence the maximum.
            var round = MathF.Pow(MathF.Max(0, MathF.Sin(along * MathF.PI)), 0.36f);
            var half = (0.047f + 0.006f * height) * round;
            var lean = outwards > 0 ? 0.003f * height : -0.001f * height;
            // Half way up, height is 0 and round is 1, so the glass reaches from 0.013 to 0.107 in
            // head space.
            return FromHead(side * (0.060f + lean + outwards * half), 0.010f + height * 0.036f + outwards * 0.003f * round);
        }
    }

    private void AddGleam(Vector2 middle, float x, float width)
    {
        // The lift clears the glass, which lies at 0.0052 with a bulge of 0.0015.
        AddToHead(Sheet.On(Visor, 1, 2, 8, along => Slant(along, x), along => Slant(along, x + width), 0.0075f), _ => Gleam);

        // The offset is not mirrored by side, so the gleams on both glasses slant the same way.
        Vector2 Slant(float along, float from) =>
            middle + HeadSize * new Vector2(from + (along - 0.5f) * 0.040f, (along - 0.5f) * 0.050f + 0.001f);
    }

    private void AddEyebrow(int side)
    {
        // The brow at positive X sits higher, by 0.004 at its inner end and 0.006 at its outer
        // one.
        var lift = side > 0 ? 0.004f : 0;
        var brow = Sheet.On(
            Head,
            1,
            Pick(3, 10),
            2,
            along => FromHead(side * 0.022f, 0.054f + along * 0.017f + lift),
            along => FromHead(side * 0.112f, 0.068f + along * 0.003f + lift * 1.5f),
            0.002f,
            0.004f
        );
        AddToHead(brow, _ => _look.Hair.Darken(0.25f));
    }

    /// <summary>
    /// Takes exactly three points in head space. The array is overwritten with figure positions,
    /// and the shape kept in _solids still reads it when ShadeFolds runs, so hand over a fresh
    /// array and leave it alone afterwards.
    /// </summary>
    private void AddRod(float radius, Vector3[] path)
    {
        for (var i = 0; i < path.Length; i++)
            path[i] = HeadCenter + path[i] * HeadSize;
        AddSolid(
            point =>
                MathF.Min(
                    Distance.FromCapsule(point, path[0], path[1], radius, radius),
                    Distance.FromCapsule(point, path[1], path[2], radius, radius)
                ),
            Pick(24, 100),
            Frame,
            _ => AgentSkin.Of(AgentJoint.Head),
            0.006f,
            0.004f
        );
    }

    private void AddToHead(Surface surface, Func<Vector3, Color> paint) =>
        _mesh.Add(surface, paint, _ => AgentSkin.Of(AgentJoint.Head));
}
