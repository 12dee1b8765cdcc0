/*
 * Builds small street props, each in a new MeshBuilder and independent of the others, so a caller
 * can place the result as it likes. The bench, signpost and steps are rigid and stand on y = 0.
 * The kite hangs around its own centre and carries a sway that makes it move.
 */
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Props;

/// <summary>Street furniture, centred on the origin.</summary>
public static class Furniture
{
    /// <summary>A bench along z that faces +x.</summary>
    public static MeshBuilder Bench()
    {
        const float length = 1.7f;
        const float seat = 0.45f;
        var bench = new MeshBuilder();
        bench.AddBlock(width: 0.5f, length, bottom: seat - 0.07f, top: seat, StreetColors.Wood.Lighter(0.2f));
        bench.AddBlock(width: 0.07f, length, bottom: seat, top: seat + 0.5f, StreetColors.Wood.Lighter(0.1f), x: -0.25f);
        // Places the two supports at z = -0.68 and 0.68. They end at the seat's underside, 0.38.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            bench.AddBlock(width: 0.42f, depth: 0.16f, bottom: 0, top: seat - 0.07f, CapitalColors.Stone, z: side * length * 0.4f);
        return bench;
    }

    /// <summary>A lit square sign on a post.</summary>
    public static MeshBuilder Signpost(UvArea sign)
    {
        const float size = 1.1f;
        const float bottom = 2.3f;
        var post = new MeshBuilder();
        // The post stands behind the sign and ends at its middle, 2.85, so it does not show above
        // it.
        post.AddBlock(width: 0.12f, depth: 0.12f, bottom: 0, top: bottom + size / 2, StreetColors.Iron, z: 0.12f);
        post.AddSign(new(-size / 2, bottom), new(size / 2, bottom + size), z: 0, sign);
        return post;
    }

    /// <summary>Stone steps that lead from +x up to a door at x = 0.</summary>
    public static MeshBuilder Stoop()
    {
        const int steps = 3;
        const float width = 1.3f;
        const float rise = 0.13f;
        var stoop = new MeshBuilder();
        // Each box reaches back to x = 0, so the steps have no gaps: the lowest is 0.9 deep, the
        // top one 0.3 deep and 0.39 high.
        for (var step = 0; step < steps; step++)
            stoop.AddBox(new(0, rise * step, -width / 2), new(0.3f * (steps - step), rise * (step + 1), width / 2), CapitalColors.Stone);
        return stoop;
    }

    /// <summary>A diamond kite with a tail of bows, facing the runner.</summary>
    public static MeshBuilder Kite(Color color)
    {
        const int bows = 5;
        const float bowSpacing = 0.45f;
        // The order runs around the diamond, since neighbours share a triangle with the centre.
        // The tail hangs from index 2.
        Vector3[] tips = [new(0, 0.7f, 0), new(0.65f, 0, 0), new(0, -1.1f, 0), new(-0.65f, 0, 0)];
        var kite = new MeshBuilder();
        for (var i = 0; i < tips.Length; i++)
        {
            var cloth = (i % 2 == 0 ? color : Color.White).Emissive(0.3f);
            kite.AddTriangle(Vertex(Vector3.Zero), Vertex(tips[i]), Vertex(tips[(i + 1) % tips.Length]));

            // Adds new vertices for every triangle, because neighbouring triangles differ in
            // colour and cannot share corners.
            int Vertex(Vector3 position) => kite.AddVertex(position, -Vector3.UnitZ, cloth);
        }
        for (var bow = 1; bow <= bows; bow++)
        {
            var (x, y) = (0.2f * MathF.Sin(bow * 1.3f), tips[2].Y - bow * bowSpacing);
            kite.AddFront(x - 0.15f, x + 0.15f, y, y + 0.16f, z: 0, color.Emissive(0.3f), UvArea.Plain);
        }
        // The sideways sway grows downwards, from about 0.21 at the top tip to 0.45 at the last
        // bow, so the tail swings furthest.
        return kite.Sway(position => new(0.25f - position.Y * 0.06f, 0.3f, 0));
    }
}
