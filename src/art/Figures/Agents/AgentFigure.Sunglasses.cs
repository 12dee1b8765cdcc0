/*
 * Builds the sunglasses from two lenses on the Visor surface and from rods for the bridge and the
 * sides. Each lens is a stack: a frame strip at lift 0, the glass at 0.0052 and, on the detailed
 * model, two gleams at 0.0075. Each layer must stay above the bulge of the one below it. Lens
 * outlines are in figure space, but rod paths are in head space and are transformed by AddToHead.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private static readonly Color Frame = Color.Hex("0E1530");
    private static readonly Color GlassBottom = Color.Hex("0F1B40");
    private static readonly Color GlassTop = Color.Hex("3F86CC");
    private static readonly Color Gleam = Color.Hex("8FD4F5");

    /// <summary>The curved surface that both lenses are projected onto.</summary>
    private static readonly Solid Visor = OnHead(Solids.Ellipsoid(new(0, 0.010f, 0.012f), new(0.152f, 0.20f, 0.156f)));

    private void AddSunglasses()
    {
        foreach (var side in Sides)
        {
            AddGlass(side);
            AddRod(0.0075f, new(side * 0.106f, 0.022f, 0.122f), new(side * 0.137f, 0.020f, 0.075f), new(side * 0.145f, 0.012f, 0));
        }
        AddRod(0.0065f, new(-0.020f, 0.022f, 0.172f), new(0, 0.027f, 0.175f), new(0.020f, 0.022f, 0.172f));
    }

    private void AddGlass(int side)
    {
        var middle = FromHead(side * 0.060f, 0.010f);
        AddOnHead(Visor, 1, (4, 12), (6, 16), along => Edge(along, -1), along => Edge(along, 1), 0, Frame, 0.004f);
        // Both edges move 15% towards the middle, which leaves the frame strip visible as a rim.
        var glass = ThinSurface.On(
            Visor,
            1,
            Pick(4, 14),
            Pick(5, 14),
            along => Vector2.Lerp(Edge(along, -1), middle, 0.15f),
            along => Vector2.Lerp(Edge(along, 1), middle, 0.15f),
            0.0052f,
            0.0015f,
            point => GlassBottom.Mix(GlassTop, SmoothRamp.Between(-0.034f, 0.034f, (point.Y - middle.Y) / HeadSize))
        );
        _mesh.Add(glass, WithHead);
        if (!IsDetailed)
            return;
        AddGleam(middle, -0.016f, 0.013f);
        AddGleam(middle, 0.005f, 0.005f);

        Vector2 Edge(float along, int outwards)
        {
            // The edge runs from the bottom at -1 to the top at 1. Halfway, the lens spans 0.013
            // to 0.107 from the centre of the face.
            var height = -MathF.Cos(along * MathF.PI);
            // In floats the sine of pi is slightly negative, and a fractional power of it would be
            // NaN, hence the lower bound of 0. The small exponent gives the lens its boxy shape.
            var round = MathF.Pow(MathF.Max(0, MathF.Sin(along * MathF.PI)), 0.36f);
            var half = (0.047f + 0.006f * height) * round;
            var lean = outwards > 0 ? 0.003f * height : -0.001f * height;
            return FromHead(side * (0.060f + lean + outwards * half), 0.010f + height * 0.036f + outwards * 0.003f * round);
        }
    }

    private void AddGleam(Vector2 middle, float x, float width)
    {
        AddOnHead(Visor, 1, (2, 2), (8, 8), along => Slant(along, x), along => Slant(along, x + width), 0.0075f, Gleam);

        Vector2 Slant(float along, float from) =>
            middle + HeadSize * new Vector2(from + (along - 0.5f) * 0.040f, (along - 0.5f) * 0.050f + 0.001f);
    }

    private void AddRod(float radius, params ReadOnlySpan<Vector3> path)
    {
        var rod = new MeshBuilder();
        rod.AddTube(path, _ => radius, Pick(4, 8), Frame);
        AddToHead(rod);
    }
}
