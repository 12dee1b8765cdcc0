/*
 * Builds trousers and shoes as distance fields, which AddSolid meshes and binds with a skin
 * function for each garment. The pieces overlap instead of just touching: the trousers reach up
 * past the jacket's hem and down to the height of the shoes' ankles, and each shoe sinks into its
 * sole.
 */
using System.Numerics;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddTrousers() =>
        AddSolid(
            point =>
            {
                var seat = Distance.FromFlatCapsule(point, new(-0.05f, 0.90f, 0), new(0.05f, 0.90f, 0), 0.108f, 0.108f, 0.95f);
                var trousers = Distance.Merge(seat, AgentBody.Legs(point), 0.03f);
                // The plain maxima cut the trousers flat, with sharp edges, at the heights 0.95
                // and 0.075.
                return MathF.Max(MathF.Max(trousers, point.Y - 0.95f), 0.075f - point.Y);
            },
            Pick(760, 1500),
            _look.Trousers,
            AgentSkin.Trousers
        );

    private void AddShoes()
    {
        foreach (var foot in (ReadOnlySpan<AgentJoint>)[AgentJoint.LeftFoot, AgentJoint.RightFoot])
        {
            var x = AgentSkeleton.PlaceOf(foot).X;
            AddSolid(
                point =>
                {
                    var shoe = Distance.FromCapsule(point, new(x, 0.066f, -0.048f), new(x, 0.054f, 0.125f), 0.054f, 0.058f);
                    var ankle = Distance.FromCapsule(point, new(x, 0.125f, -0.02f), new(x, 0.07f, 0), 0.050f, 0.055f);
                    return MathF.Max(Distance.Merge(shoe, ankle, 0.04f), 0.020f - point.Y);
                },
                Pick(150, 600),
                _look.Shoes,
                AgentSkin.Shoe
            );
            // The sole is 0.028 thick, less than two default run cells of 0.0165, hence the finer
            // cell.
            AddSolid(
                point =>
                {
                    var sole = Distance.FromCapsule(point, new(x, 0.013f, -0.048f), new(x, 0.013f, 0.128f), 0.060f, 0.064f);
                    // The slab keeps the heights from -0.002 to 0.026 and so overlaps the shoe,
                    // which is cut off at 0.020.
                    return MathF.Max(sole, MathF.Abs(point.Y - 0.012f) - 0.014f);
                },
                Pick(90, 260),
                _look.Signal,
                AgentSkin.Shoe,
                runCell: 0.0135f
            );
        }
    }
}
