/*
 * Dresses the agent in a jacket that ends at the belt, then covers its edges with a belt, a scarf
 * and boot shafts, and adds trim on the chest. AddFieldGear makes the calls and gives only the
 * flight jacket a fur collar. Smooth pieces are modelled as solids and hard ones as lathed meshes,
 * and each is bound to the body by a function that maps a point to its skinning.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

/// <content>The flight jacket and the catsuit.</content>
public sealed partial class AgentFigure
{
    /// <summary>
    /// The jacket's cut, the belt and the lower end of the zip share this height and have to move
    /// together.
    /// </summary>
    private const float BeltHeight = 0.975f;

    private bool WearsSuit => _look.Outfit is Outfit.Suit or Outfit.DinnerSuit;

    private void AddFieldGear()
    {
        // The cut lies in the middle of the belt, which spans 0.948 to 1.002 and hides the edge.
        AddSolid(Cloth.Within(FigureSolids.Above(BeltHeight), 0), Pick(900, 2400), _look.Suit, AgentSkin.Jacket, menuCell: 0.0108f);
        AddBelt();
        AddScarf();
        foreach (var thigh in (ReadOnlySpan<AgentJoint>)[AgentJoint.LeftThigh, AgentJoint.RightThigh])
            AddBootShaft(thigh);
        if (_look.Outfit == Outfit.FlightJacket)
            AddFurCollar();
        AddTrim();
    }

    /// <summary>The zip and a double chevron across the chest.</summary>
    private void AddTrim()
    {
        const float lift = 0.0025f;
        AddOnJacket(1, (1, 2), (7, 20), Upright(-0.006f, BeltHeight, 1.40f), Upright(0.006f, BeltHeight, 1.40f), lift, Brass, 0.002f);
        foreach (var side in Sides)
        {
            // Each half climbs from beside the zip to the outer chest, so the two sides form a V.
            // This stripe is 0.026 high; the one below is 0.014 high and leaves a gap of 0.011
            // next to the zip.
            AddOnJacket(
                1,
                (4, 12),
                (1, 2),
                along => new(side * 0.008f, 1.175f + along * 0.026f),
                along => new(side * 0.165f, 1.262f + along * 0.026f),
                lift,
                _look.Shirt
            );
            AddOnJacket(
                1,
                (4, 12),
                (1, 1),
                along => new(side * 0.008f, 1.150f + along * 0.014f),
                along => new(side * 0.158f, 1.233f + along * 0.014f),
                lift,
                _look.Signal
            );
        }
    }

    private void AddBelt()
    {
        const float halfHeight = 0.027f;
        var belt = new MeshBuilder();
        var color = _look.Outfit == Outfit.Catsuit ? _look.Signal : _look.SuitDark;
        belt.AddLathe(
            [
                new(0.12f, -halfHeight),
                new(0.163f, -halfHeight),
                new(0.164f, -0.8f * halfHeight),
                new(0.152f, 0.8f * halfHeight),
                new(0.12f, halfHeight),
            ],
            Pick(14, 36),
            color
        );
        // The round belt is flattened before the buckle is added, so the buckle keeps its shape.
        // The belt's front then lies at about 0.163 * 0.78 = 0.127, and the buckle reaches 0.134.
        belt = new MeshBuilder().Add(belt, Matrix4x4.CreateScale(1, 1, 0.78f));
        belt.AddBall(new(0, 0, 0.122f), new(0.038f, 0.034f, 0.012f), Brass, Pick(6, 18), Pick(3, 8));
        belt.AddBall(new(0, 0, 0.130f), new(0.020f, 0.018f, 0.008f), _look.Cell.Emissive(0.6f), Pick(4, 14), Pick(2, 6));
        // All points are bound as if they lay at the belt's middle height, so its upper and lower
        // edges move alike.
        _mesh.Add(new MeshBuilder().Add(belt, Pose.At(0, BeltHeight, 0)), point => AgentSkin.Trunk(point with { Y = BeltHeight }));
    }

    /// <summary>In a run, the flying tie serves as the scarf's end; seen from the front, two ends hang from a knot.</summary>
    private void AddScarf()
    {
        // Thirteen points at steps of 30 degrees repeat the first one at 360 and close the loop.
        // Its height falls from 1.440 at 0 degrees to 1.420 at 180.
        var loop = Enumerable.Range(0, 13).Select(i => Around(i * 30, 0.066f, 1.430f + 0.010f * MathF.Cos(i * MathF.PI / 6)));
        var scarf = FigureSolids.Strand([.. loop], 0.027f, 0.027f);
        if (IsSeenFromFront && _look.Outfit == Outfit.Catsuit)
        {
            // The knot is moved off the cloth to sit on the front of the loop, and both ends start
            // from it.
            var knot = Cloth.Project(new(0.052f, 1.398f), 1) + new Vector3(0, 0.004f, 0.022f);
            scarf = scarf.With(Solids.Ball(knot, 0.025f), 0.004f).With(End(0.070f, 1.285f), 0.006f).With(End(0.140f, 1.345f), 0.006f);

            Solid End(float x, float y)
            {
                var tip = Cloth.Project(new(x, y), 1) + Vector3.UnitZ * 0.014f;
                // The middle point is pushed forward, so the end bows away from the chest before
                // its tip returns.
                return FigureSolids.Strand([knot, Vector3.Lerp(knot, tip, 0.6f) + Vector3.UnitZ * 0.008f, tip], 0.008f, 0.023f, 0.007f);
            }
        }

        var (triangles, cell) = IsSeenFromFront ? (700, 0.006f) : (80, 0.012f);
        AddSolid(scarf, triangles, _look.Signal, OnChest, cell, cell);
    }

    private void AddFurCollar()
    {
        // The path starts at 0 degrees, where the mirrored halves meet, and stops at 156, which
        // leaves the collar open at 180.
        Vector3[] path =
        [
            Around(0, 0.106f, 1.435f),
            Around(50, 0.122f, 1.438f),
            Around(95, 0.138f, 1.432f),
            Around(130, 0.146f, 1.392f),
            Around(156, 0.142f, 1.335f),
        ];
        var roll = FigureSolids.Strand(path, 0.040f, 0.050f, 0.050f, 0.032f).OnBothSides();
        // Adding the waves to the distance shifts the surface in or out by at most 0.0035. The
        // factor of 100 repeats them about every 0.063.
        AddSolid(point => roll(point) + Tufts(point * 100), Pick(120, 900), _look.Shirt, OnChest, menuCell: 0.007f);

        static float Tufts(Vector3 at) => 0.0035f * MathF.Sin(at.X) * MathF.Sin(at.Y) * MathF.Sin(at.Z);
    }

    private void AddBootShaft(AgentJoint thigh)
    {
        var (shaft, segments) = (new MeshBuilder(), Pick(8, 22));
        shaft.AddLathe([new(0.057f, 0.085f), new(0.063f, 0.16f), new(0.072f, 0.28f), new(0.074f, 0.35f)], segments, _look.Shoes);
        // The cuff starts at 0.335, below the shaft's top at 0.35, so the overlap hides the seam.
        shaft.AddLathe([new(0.074f, 0.335f), new(0.080f, 0.342f), new(0.082f, 0.375f), new(0.060f, 0.385f)], segments, _look.Signal);
        // The profile's heights are already measured in figure space, so only the thigh's x is
        // applied.
        _mesh.Add(new MeshBuilder().Add(shaft, Pose.At(AgentSkeleton.PositionOf(thigh).X, 0, 0)), point => AgentSkin.Leg(thigh, point));
    }
}
