/*
 * Checks meshes by measuring them instead of comparing them with stored ones. Closed bodies are
 * judged by their signed volume, a simplified ball by its radius and colours, a tree crown by its
 * edges and a projected texture by the area its triangles cover. The tests walk the index list in
 * steps of three and resolve each corner with PositionOf or UvOf.
 */
using System.Numerics;
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Color = Stage.Color;

namespace Talvo.Art.Tests;

public class MeshBuilderTests
{
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// The expected volumes are those of the ideal bodies: 2 * 2 * 2 = 8 for the boxes, 4/3 π =
    /// 4.19 for the balls, π * 1² * 2 = 6.28 for the lathe. The extrusion is a square of area 4
    /// with a notch of area 1, one unit deep, which makes 3. The mirrored box stays positive only
    /// if its winding is turned back after mirroring.
    /// </summary>
    public static TheoryData<string, Action<MeshBuilder>, float> ClosedMeshes =>
        new()
        {
            { "beveled box", mesh => mesh.AddBeveledBox(-Vector3.One, Vector3.One, 0.1f, Grey), 8 },
            { "ball", mesh => mesh.AddBall(Vector3.Zero, Vector3.One, Grey, 24, 16), 4.19f },
            { "lathe", mesh => mesh.AddLathe([new(0, 0), new(1, 0), new(1, 2), new(0, 2)], 24, Grey, isFaceted: true), 6.28f },
            { "extrusion", mesh => mesh.AddExtrusion([new(0, 0), new(2, 0), new(2, 2), new(1, 1), new(0, 2)], 0, 1, Grey, Grey), 3 },
            { "melted solid", mesh => mesh.Add(BlendedSolid(out _)), 4.19f },
            { "mirrored box", mesh => mesh.Add(Box(), Pose.Mirrored), 8 },
        };

    /// <summary>The signed volume is correct only if the mesh is closed and every triangle faces outwards.</summary>
    [Theory]
    [MemberData(nameof(ClosedMeshes))]
    public void A_primitive_is_closed_and_faces_outwards(string body, Action<MeshBuilder> build, float expectedVolume)
    {
        var mesh = new MeshBuilder();
        build(mesh);

        var volume = 0f;
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var (a, b, c) = (PositionOf(mesh, i), PositionOf(mesh, i + 1), PositionOf(mesh, i + 2));
            // Adds the signed volume of the tetrahedron between the origin and the triangle.
            // Taking c before b makes triangles that face outwards count as positive in a body
            // around the origin; an inverted one is subtracted.
            volume += Vector3.Dot(a, Vector3.Cross(c, b)) / 6;
        }
        // The tolerance of 5 % leaves room for bevels and facets: a box may have 7.6 to 8.4. An
        // inside-out mesh has a negative volume and fails.
        Assert.True(MathF.Abs(volume - expectedVolume) < expectedVolume * 0.05f, $"{body}: {volume}");
    }

    [Fact]
    public void A_simplified_mesh_keeps_its_shape_and_its_colour_border()
    {
        var mesh = BlendedSolid(out var solid);

        var reduced = MeshSimplifier.Reduce(mesh, 300, solid);

        // The lower bound makes sure that the simplifier stops near the target instead of removing
        // far more than asked.
        Assert.InRange(reduced.TriangleCount, 200, 300);
        Assert.All(reduced.Vertices, vertex => Assert.InRange(vertex.Position.Length(), 0.97f, 1.03f));
        // Red must be 1 above the equator and 0 elsewhere, so a vertex with a mixture of both
        // colours fails, as does one that was moved across the border.
        Assert.All(reduced.Vertices, vertex => Assert.Equal(vertex.Position.Y > 0 ? 1 : 0, vertex.Color.R, 0.01f));
    }

    /// <summary>In a closed mesh, the two triangles at an edge run along it in opposite directions.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tree_crown_has_no_holes(bool isNear)
    {
        var crown = ParkTree.Green.BuildCrown(isNear);
        // Edges are stored by position rather than by vertex index, so triangles with separate
        // vertices at the same place still count as joined. The positions must match exactly.
        var edges = new HashSet<(Vector3, Vector3)>();
        for (var i = 0; i < crown.Triangles.Count; i += 3)
        {
            var (a, b, c) = (PositionOf(crown, i), PositionOf(crown, i + 1), PositionOf(crown, i + 2));
            edges.UnionWith([(a, b), (b, c), (c, a)]);
        }

        // At the rim of a hole, an edge has no counterpart in the other direction.
        Assert.All(edges, edge => Assert.Contains((edge.Item2, edge.Item1), edges));
    }

    [Fact]
    public void A_texture_projected_from_all_sides_is_smeared_on_none()
    {
        var box = new MeshBuilder();
        box.AddBox(-Vector3.One, Vector3.One, Grey);

        box.ProjectTextureFromAllSides(new(0, 0, 1, 1));

        for (var i = 0; i < box.Triangles.Count; i += 3)
        {
            var (a, b, c) = (UvOf(box, i), UvOf(box, i + 1), UvOf(box, i + 2));
            // The cross product is twice the triangle's area in the texture. A triangle with
            // corners (0, 0), (1, 0) and (1, 1) gives 1, half of the unit square; one projected
            // edge-on would collapse to a line and give 0.
            Assert.Equal(1, MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)), 0.001f);
        }
    }

    /// <summary>
    /// The index is a place in the triangle list, not a vertex number.
    /// </summary>
    private static Vector2 UvOf(MeshBuilder mesh, int i) => mesh.Vertices[mesh.Triangles[i]].Uv;

    private static MeshBuilder BlendedSolid(out Solid solid)
    {
        // The smaller ball lies wholly inside the unit ball, so the result should still have
        // radius 1. The solid is handed out because the simplifier needs it along with the mesh.
        solid = Solids.Ball(Vector3.Zero, 1).With(Solids.Ball(Vector3.Zero, 0.5f), 0.1f);
        return SolidMesher.Build(solid, new(-1.1f), new(1.1f), 0.08f, (point, _) => point.Y > 0 ? new Color(1, 0, 0) : new Color(0, 0, 1));
    }

    private static MeshBuilder Box()
    {
        var box = new MeshBuilder();
        box.AddBeveledBox(-Vector3.One, Vector3.One, 0.1f, Grey);
        return box;
    }

    private static Vector3 PositionOf(MeshBuilder mesh, int i) => mesh.Vertices[mesh.Triangles[i]].Position;
}
