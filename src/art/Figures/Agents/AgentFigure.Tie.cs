/*
 * Adds the neckwear that suits the model and the outfit. A model for a run gets a tie that streams
 * behind the agent and bends with joints Tie1 to Tie4. Other models get a hanging tie with a suit,
 * or a bow tie with studs and a chain with a dinner suit. Hanging and bow ties are placed on
 * Cloth, while the flying tie is swept along a spline from Curve and weighted by OnTie.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddTie()
    {
        // This test comes first, so the outfit matters only for models that are seen from the
        // front.
        if (!IsSeenFromFront)
            AddFlyingTie();
        else if (_look.Outfit == Outfit.Suit)
            AddHangingTie();
        else if (_look.Outfit == Outfit.DinnerSuit)
            AddBowTieAndChain();
    }

    private void AddBowTieAndChain()
    {
        var knot = Cloth.Project(new(0, 1.392f), 1) + Vector3.UnitZ * 0.026f;
        // The wing is modelled around the origin on one side only; it is mirrored there and moved
        // to the knot afterwards, by shifting the sampled point.
        var wing = Solids
            .Capsule(new(0.008f, 0, 0), new(0.048f, 0, 0), 0.010f, 0.036f)
            .Within(FigureSolids.HalfSpace(new(0.070f, 0, 0), Vector3.UnitX), 0.01f);
        var bow = wing.Flattened(0.5f).OnBothSides().With(Solids.Ball(new(0, 0, 0.004f), 0.016f), 0.002f);
        AddSolid(point => bow(point - knot), 500, _look.Signal, OnChest, 0.005f, 0.005f);

        var beads = new MeshBuilder();
        foreach (var height in (ReadOnlySpan<float>)[1.315f, 1.255f, 1.195f])
            beads.AddBall(Cloth.Project(new(0, height), 1) + Vector3.UnitZ * BellyLift, new(0.008f, 0.008f, 0.009f), _look.SuitDark, 8, 4);
        // The sine makes the chain sag: halfway it hangs at height 1.000, while a straight line
        // would be at 1.050.
        for (var link = 0f; link <= 1; link += 1 / 12f)
            beads.AddBall(
                Cloth.Project(new(0.016f + 0.084f * link, 1.075f - 0.05f * link - 0.05f * MathF.Sin(link * MathF.PI)), 1),
                new(0.0075f),
                Brass,
                6,
                4
            );
        _mesh.Add(beads, AgentSkin.Trunk);
    }

    /// <summary>Lies on the shirt and disappears between the lapels.</summary>
    private void AddHangingTie()
    {
        // The lift of 0.005 lies between the shirt at 0.003 and the lapels at 0.006; the knot goes
        // above them all.
        AddOnJacket(1, (3, 3), (12, 12), along => Blade(-1, along), along => Blade(1, along), 0.005f, _look.Signal, 0.004f);
        AddOnJacket(1, (6, 6), (6, 6), along => Knot(-1, along), along => Knot(1, along), 0.012f, _look.Signal.Times(0.85f), 0.012f);

        static Vector2 Blade(int side, float along)
        {
            var height = float.Lerp(LapelBottom, 1.375f, along);
            // Near the bottom the opening is narrower than the tie and limits it, down to zero at
            // LapelBottom. Halfway up, the tie's own half width of 0.027 is the smaller one.
            var opening = Opening((height - LapelBottom) / (LapelTop - LapelBottom));
            return new(side * MathF.Min(opening, float.Lerp(0.040f, 0.014f, along)), height);
        }
        static Vector2 Knot(int side, float along) => new(side * float.Lerp(0.013f, 0.025f, along), float.Lerp(1.358f, 1.418f, along));
    }

    /// <summary>Runs from the knot over the right shoulder, then streams freely on its own joints.</summary>
    private void AddFlyingTie()
    {
        // The last point lies one TieLength behind Tie4, so that the last joint also has a piece
        // of tie to move.
        Vector3[] path =
        [
            new(-0.012f, 1.372f, 0.140f),
            new(0.050f, 1.392f, 0.134f),
            new(0.108f, 1.425f, 0.064f),
            .. Enumerable.Range(0, 4).Select(i => AgentSkeleton.PositionOf(AgentJoint.Tie1 + i)),
            AgentSkeleton.PositionOf(AgentJoint.Tie4) - new Vector3(0, 0, AgentSkeleton.TieLength),
        ];
        const float halfThickness = 0.011f;
        var tie = ThinSurface.Of(
            4,
            12,
            (around, along) =>
            {
                // The tie lies flat on the shoulder and turns on edge behind it, where the wind blows it sideways.
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(-30, -75, SmoothRamp.Between(0.35f, 0.7f, along))));
                var side = new Vector3(cos, sin, 0);
                // Curve clamps its parameter, so at both ends this becomes a one-sided difference
                // and still gives a direction.
                var forward = Vector3.Normalize(Curve(path, along + 0.01f) - Curve(path, along - 0.01f));
                var up = Vector3.Normalize(Vector3.Cross(forward, side));
                // Only the last row is above 0.99, so the tie tapers to its tip within one row.
                var halfWidth = along > 0.99f ? 0.004f : float.Lerp(0.020f, 0.050f, along);
                var (rise, reach) = MathF.SinCos(around * MathF.Tau);
                return (
                    Curve(path, along) + side * (reach * halfWidth) + up * (rise * halfThickness),
                    side * reach + up * rise,
                    _look.Signal
                );
            }
        );
        _mesh.Add(tie, OnTie);
    }

    private static SkinWeights OnTie(Vector3 point)
    {
        // Counts tie lengths behind Tie1. At 1.75 the joint is 1, so the point blends from Tie2 to
        // Tie3. Points in front of Tie1 blend from the chest, and beyond Tie4 both ends are Tie4.
        var place = (AgentSkeleton.PositionOf(AgentJoint.Tie1).Z - point.Z) / AgentSkeleton.TieLength;
        var joint = Math.Clamp((int)MathF.Floor(place), -1, 3);
        var from = joint < 0 ? AgentJoint.Chest : AgentJoint.Tie1 + joint;
        var to = AgentJoint.Tie1 + Math.Min(joint + 1, 3);
        return SkinWeights.Blend(AgentSkin.Of(from), AgentSkin.Of(to), SmoothRamp.Between(0.5f, 1, place - joint));
    }

    /// <summary>A point on the Catmull-Rom spline through the path.</summary>
    private static Vector3 Curve(ReadOnlySpan<Vector3> path, float along)
    {
        // With eight points, 0.5 gives place 3.5: segment 3 at t = 0.5. Limiting the start makes 1
        // the end of the last segment rather than an index past the path.
        var place = Math.Clamp(along, 0, 1) * (path.Length - 1);
        var start = Math.Min((int)place, path.Length - 2);
        var (from, to) = (path[start], path[start + 1]);
        // The first and last point stand in for their missing neighbours.
        var (before, after) = (path[Math.Max(0, start - 1)], path[Math.Min(path.Length - 1, start + 2)]);
        var t = place - start;
        return from + 0.5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));
    }
}
