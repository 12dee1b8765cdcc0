/*
 * Builds the trousers, shoes, soles and tread. AddTrousers chooses a leg by outfit and mirrors it,
 * and AddShoes places a shoe at the X of each foot joint. Trousers, shoe and sole are separate
 * solids that overlap slightly in height, which gives each its own colour without a gap. The tread
 * consists of flat quads just below the sole.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    /// <summary>
    /// The tread is placed relative to this height, so both move together.
    /// </summary>
    private const float SoleBottom = -0.002f;

    /// <summary>Each leg is a separate solid, so that the two do not merge where they touch.</summary>
    private static readonly Solid RightLeg = AgentBody
        .RightLeg.With(Solids.Capsule(new(0.03f, 0.90f, 0), new(0.05f, 0.90f, 0), 0.098f, 0.098f), 0.03f)
        .Within(FigureSolids.Below(0.95f), 0)
        .Within(FigureSolids.Above(0.075f), 0);

    /// <summary>Without a long jacket, the trousers reach up to the belt.</summary>
    private static readonly Solid RightLegWithHip = RightLeg
        .With(Solids.Ellipsoid(new(0.040f, 0.915f, -0.004f), new(0.122f, 0.125f, 0.116f)), 0.03f)
        .Within(FigureSolids.Below(BeltHeight), 0);

    private void AddTrousers()
    {
        // A suit's jacket covers the top of the leg, which can therefore end in a plain cut at
        // 0.95. Other outfits show the hips and need the version that is shaped up to the belt.
        var leg = WearsSuit ? RightLeg : RightLegWithHip;
        var triangles = WearsSuit ? Pick(370, 700) : Pick(320, 950);
        AddSolid(leg, triangles, _look.Trousers, point => AgentSkin.Leg(AgentJoint.RightThigh, point));
        // The mirrored leg needs the left thigh as its joint, or it would move with the right leg.
        AddSolid(leg.Mirrored(), triangles, _look.Trousers, point => AgentSkin.Leg(AgentJoint.LeftThigh, point));
    }

    private void AddShoes()
    {
        AddShoe(AgentSkeleton.PositionOf(AgentJoint.LeftFoot).X);
        AddShoe(AgentSkeleton.PositionOf(AgentJoint.RightFoot).X);
    }

    private void AddShoe(float x)
    {
        var shoe = Solids
            .Capsule(new(x, 0.066f, -0.048f), new(x, 0.054f, 0.125f), 0.054f, 0.058f)
            .With(Solids.Capsule(new(x, 0.125f, -0.02f), new(x, 0.07f, 0), 0.050f, 0.055f), 0.04f)
            .Within(FigureSolids.Above(0.020f), 0);
        // The sole reaches up to 0.026 and the shoe starts at 0.020, so an overlap of 0.006 closes
        // the seam between them.
        var sole = Solids
            .Capsule(new(x, 0.013f, -0.054f), new(x, 0.013f, -0.030f), 0.055f, 0.050f)
            .With(Solids.Capsule(new(x, 0.013f, 0.075f), new(x, 0.013f, 0.130f), 0.062f, 0.060f), 0.03f)
            .Within(FigureSolids.Above(SoleBottom), 0)
            .Within(FigureSolids.Below(0.026f), 0);
        AddSolid(shoe, Pick(120, 450), _look.Shoes, AgentSkin.Shoe);
        // The sole is only 0.028 high, less than two default run cells of 0.0165, hence the finer
        // cell.
        AddSolid(sole, Pick(72, 200), _look.Signal, AgentSkin.Shoe, runCell: 0.0135f);
        AddTread(x);
    }

    /// <summary>Adds the tread below the sole: dark quads at the heel and at the ball of the foot.</summary>
    private void AddTread(float x)
    {
        // Keeps the quads off the sole's own bottom face, at -0.005 instead of -0.002, so that the
        // two do not coincide.
        const float lift = 0.003f;
        // Each entry is a trapezoid from back to front with its half widths. The first two share
        // the edge at -0.082, and the space from -0.022 to 0.028 stays free below the arch.
        foreach (
            var (back, front, backHalfWidth, frontHalfWidth) in (ReadOnlySpan<(float, float, float, float)>)
                [
                    (-0.098f, -0.082f, 0.020f, 0.040f),
                    (-0.082f, -0.022f, 0.040f, 0.040f),
                    (0.028f, 0.050f, 0.036f, 0.048f),
                    (0.066f, 0.090f, 0.050f, 0.050f),
                    (0.106f, 0.130f, 0.050f, 0.046f),
                    (0.146f, 0.178f, 0.042f, 0.018f),
                ]
        )
            _mesh.Add(
                ThinSurface.Of(
                    1,
                    1,
                    (across, along) =>
                        (
                            new(
                                x + (across * 2 - 1) * float.Lerp(backHalfWidth, frontHalfWidth, along),
                                SoleBottom - lift,
                                float.Lerp(back, front, along)
                            ),
                            -Vector3.UnitY,
                            _look.Signal.Darker(0.55f)
                        )
                ),
                AgentSkin.Shoe
            );
    }
}
