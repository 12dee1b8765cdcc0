/*
 * Builds the bridge in eight straight sections that approximate a curved deck and an arched
 * underside. TopAt and UndersideAt give the two heights, and neighbouring sections ask for them at
 * the same x, so their edges meet. AddArch makes the body, AddParapet the edges at z = 0 and z =
 * Width, and AddSteps the way up from the quay. Span must not be zero, since both curves divide by
 * it.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A stone arch bridge that spans <paramref name="Span"/> metres from the origin towards +x. Only faces visible from -z are modelled.
/// </summary>
public sealed record FootBridge(float Span, float Width, float Rise)
{
    private const int Sections = 8;
    private const float RailHeight = 0.75f;
    private const float RailThickness = 0.17f;
    private const float RailWidth = 0.2f;
    private const float MouldingWidth = 0.18f;
    private const float MouldingHeight = 0.14f;
    private const float StepDepth = 0.2f;

    public MeshBuilder Build()
    {
        var bridge = new MeshBuilder();
        for (var section = 0; section < Sections; section++)
        {
            var (from, to) = (Span * section / Sections, Span * (section + 1) / Sections);
            AddArch(bridge, from, to, section);
            AddParapet(bridge, from, to, 0);
            AddParapet(bridge, from, to, Width);
        }
        AddSteps(bridge);
        return bridge;
    }

    /// <summary>Adds the steps from the quay, which ends at the origin.</summary>
    private void AddSteps(MeshBuilder bridge)
    {
        var top = TopAt(0);
        // The lower step reaches a third of the deck's height at this end and the upper one two
        // thirds, so the deck itself is the last of three equal rises.
        for (var step = 0; step < 2; step++)
            bridge.AddBox(
                new(-StepDepth * (2 - step), 0, 0),
                new(0, top * (step + 1) / 3, Width),
                StreetColors.PaleStone.Times(1 - step * 0.04f)
            );
        bridge.AddPanel(
            new(0, UndersideAt(0), Width),
            new(0, UndersideAt(0), 0),
            new(0, top, 0),
            new(0, top, Width),
            StreetColors.PaleStone
        );
    }

    /// <summary>
    /// A parabola with t from -1 to 1 along the span: 0.35 at both ends and 0.35 + Rise in the
    /// middle.
    /// </summary>
    private float TopAt(float x)
    {
        var t = x / Span * 2 - 1;
        return 0.35f + Rise * (1 - t * t);
    }

    /// <summary>
    /// Half an ellipse over 0.92 of the span; beyond it the underside stays at -1.2. At x = 0, t is
    /// about -1.09 and 1 - t * t is negative, so without the Max the square root would be NaN. In
    /// the middle the underside is at Rise - 0.2, which leaves the bridge 0.55 thick.
    /// </summary>
    private float UndersideAt(float x)
    {
        var t = (x / Span * 2 - 1) / 0.92f;
        return -1.2f + (Rise + 1) * MathF.Sqrt(MathF.Max(0, 1 - t * t));
    }

    private void AddArch(MeshBuilder bridge, float from, float to, int section)
    {
        // Sections take quarters of the texture in turn, so the pattern starts again after four.
        var part = section % 4 / 4f;
        var stones = LagoonAtlas.Masonry.Part(part, 0.6f, part + 0.25f, 1);
        var paving = LagoonAtlas.Masonry.Part(0, part, 1, part + 0.25f);
        var (lowFrom, lowTo, topFrom, topTo) = (UndersideAt(from), UndersideAt(to), TopAt(from), TopAt(to));
        bridge.AddPanel(new(from, lowFrom, 0), new(to, lowTo, 0), new(to, topTo, 0), new(from, topFrom, 0), Color.White, stones);
        // The deck ends at the mouldings, because vertices inside them would be baked black.
        var (near, far) = (MouldingWidth / 2, Width - MouldingWidth / 2);
        bridge.AddPanel(new(from, topFrom, far), new(from, topFrom, near), new(to, topTo, near), new(to, topTo, far), Color.White, paving);
        bridge.AddPanel(new(from, lowFrom, Width), new(to, lowTo, Width), new(to, lowTo, 0), new(from, lowFrom, 0), Color.Hex("C7A9A0"));
    }

    /// <summary>Adds a moulding along the deck's edge, a rail and balusters.</summary>
    private void AddParapet(MeshBuilder bridge, float from, float to, float z)
    {
        AddBeam(bridge, from, to, z, -MouldingHeight, 0, MouldingWidth);
        AddBeam(bridge, from, to, z, RailHeight, RailHeight + RailThickness, RailWidth);
        for (var i = 0; i < 3; i++)
        {
            // The half step puts balusters at 1/6, 1/2 and 5/6 of the section, so the spacing
            // stays even across section borders.
            var x = float.Lerp(from, to, (i + 0.5f) / 3);
            AddBaluster(bridge, x, TopAt(x), TopAt(x) + RailHeight, z);
        }
    }

    private static void AddBaluster(MeshBuilder bridge, float x, float foot, float top, float z)
    {
        var (left, right, near, far) = (x - 0.055f, x + 0.055f, z - 0.05f, z + 0.05f);
        var stone = StreetColors.PaleStone;
        bridge.AddPanel(new(left, foot, near), new(right, foot, near), new(right, top, near), new(left, top, near), stone);
        bridge.AddPanel(new(left, foot, far), new(left, foot, near), new(left, top, near), new(left, top, far), stone);
    }

    private void AddBeam(MeshBuilder bridge, float from, float to, float z, float low, float high, float width)
    {
        // low and high count from the deck. The ends use the same heights as AddArch, so the beam
        // runs parallel to the straight deck section.
        var (start, end) = (TopAt(from), TopAt(to));
        var (near, far) = (z - width / 2, z + width / 2);
        bridge.AddPanel(
            new(from, start + low, near),
            new(to, end + low, near),
            new(to, end + high, near),
            new(from, start + high, near),
            StreetColors.PaleStone
        );
        bridge.AddPanel(
            new(from, start + high, near),
            new(to, end + high, near),
            new(to, end + high, far),
            new(from, start + high, far),
            StreetColors.PaleStone
        );
    }
}
