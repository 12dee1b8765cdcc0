using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Jungle.Plants;

/// <summary>Palms, crowns and lianas, with their own vertex light.</summary>
public static class Trees
{
    /// <summary>A palm that leans towards +x. Its fronds reach 3 m from the top.</summary>
    public static MeshBuilder BuildPalm(float height, Random random)
    {
        var top = new Vector3(height * 0.22f, height, 0);
        var palm = BuildTrunk(
            [new(0, -0.3f, 0), top * new Vector3(0.15f, 0.4f, 0), top * new Vector3(0.5f, 0.75f, 0), top],
            footRadius: 0.26f,
            topRadius: 0.15f,
            bark: JungleAtlas.PalmBark
        );
        var fronds = SmallPlants.Rosette(
            count: 8,
            random,
            i =>
                new Leaf(Length: 3.2f, Width: 1.35f, Rise: i % 2 == 0 ? 1.25f : 0.55f, Droop: 0.95f, JungleColors.Leaves[i % 2]).BuildFrond(
                    leaflets: 5,
                    hasUnderside: true
                )
        );
        return palm.Add(fronds, Matrix4x4.CreateTranslation(top));
    }

    /// <summary>Wraps the bark around a trunk, mirrored at the back so that it has no seam.</summary>
    public static MeshBuilder BuildTrunk(
        ReadOnlySpan<Vector3> points,
        float footRadius,
        float topRadius,
        int segments = 5,
        UvArea? bark = null
    )
    {
        var trunk = new MeshBuilder();
        trunk.AddTube(points, t => float.Lerp(footRadius, topRadius, MathF.Sqrt(t)), segments, Color.White);
        for (var i = 0; i < trunk.Vertices.Count; i++)
        {
            var (row, segment) = Math.DivRem(i, segments + 1);
            var around = MathF.Abs(2f * segment / segments - 1);
            trunk.Vertices[i] = trunk.Vertices[i] with { Uv = (bark ?? JungleAtlas.Bark).At(around, row / (points.Length - 1f)) };
        }
        trunk.LightByHeight();
        return trunk;
    }

    /// <summary>A mass of foliage around the origin. Single leaves break up its outline as seen along the road.</summary>
    public static MeshBuilder BuildCrown(Vector3 radii, Color color, Random random, bool isNear = false)
    {
        const int outlineLeaves = 16;
        const float largestRadius = 4;
        var crown = new MeshBuilder();
        crown.AddBall(Vector3.Zero, radii, color.Lighter(0.08f), segments: isNear ? 8 : 6, rings: isNear ? 5 : 4);
        crown.ProjectTextureFromAllSides(
            JungleAtlas.Foliage.Part(0, 0, MathF.Min(1, 0.3f + radii.X / largestRadius), MathF.Min(1, 0.3f + radii.Y / largestRadius))
        );
        var leaf = BuildFlatLeaf(color);
        var leafSize = MathF.Sqrt(radii.X) * 0.8f;
        for (var i = 0; i < outlineLeaves; i++)
        {
            var angle = (i + random.Between(0, 0.7f)) * MathF.Tau / outlineLeaves;
            var stem = new Vector3(MathF.Cos(angle) * 0.76f, MathF.Sin(angle) * 0.76f, random.Between(-0.5f, -0.2f)) * radii;
            var droop = -MathF.Cos(angle) * random.Between(15, 55);
            crown.Add(
                leaf,
                Pose.At(
                    stem.X,
                    stem.Y,
                    stem.Z,
                    roll: float.RadiansToDegrees(angle) - 90 + droop,
                    scale: leafSize * random.Between(0.8f, 1.2f)
                )
            );
        }
        crown.LightByHeight();
        return crown;
    }

    /// <summary>A tree with buttress roots whose boughs reach 6 m towards +x, above 8 m.</summary>
    public static MeshBuilder BuildGiant(Color color, Random random)
    {
        var fork = new Vector3(0.5f, 6, 0);
        var tree = BuildTrunk([new(0, -0.3f, 0), new(0, 1.5f, 0), new(0.1f, 4, 0), fork], footRadius: 1.15f, topRadius: 0.55f, segments: 8);
        var root = BuildTrunk(
            [new(1.5f, -0.3f, 0), new(0.7f, 0.6f, 0), new(0.3f, 2.4f, 0)],
            footRadius: 0.3f,
            topRadius: 0.4f,
            segments: 4
        );
        foreach (var yaw in (ReadOnlySpan<float>)[50, 130, 290])
            tree.Add(root, Pose.Turned(yaw));
        foreach (
            var (center, radius) in ((Vector3, float)[])[(new(-1.6f, 9.6f, 0.5f), 2.8f), (new(1.8f, 11, 0), 3), (new(5, 10, -0.6f), 2.4f)]
        )
        {
            tree.Add(
                BuildTrunk(
                    [fork - Vector3.UnitY, Vector3.Lerp(fork, center, 0.5f) + Vector3.UnitY * 0.3f, center],
                    footRadius: 0.5f,
                    topRadius: 0.2f,
                    segments: 4
                )
            );
            tree.Add(BuildCrown(new(radius, radius * 0.6f, radius), color, random), Matrix4x4.CreateTranslation(center));
        }
        return tree;
    }

    /// <summary>A flowering liana along a rope that runs across the road.</summary>
    public static MeshBuilder BuildLiana(Rope rope, Random random)
    {
        const int leaves = 26;
        var liana = new MeshBuilder();
        liana.AddTube(
            [.. Enumerable.Range(0, 7).Select(i => rope.PointAt(i / 6f))],
            _ => 0.07f,
            segments: 3,
            JungleColors.Moss.Darker(0.3f)
        );
        var blossom = SmallPlants.BuildBlossom(random.Pick<Color>(JungleColors.Blossoms));
        for (var i = 0; i < leaves; i++)
        {
            var stem = Matrix4x4.CreateTranslation(rope.PointAt((i + 0.5f) / leaves));
            var leaf = BuildFlatLeaf(random.Pick<Color>(JungleColors.Leaves)).Sway(position => new(position.Y * 0.08f, 0, 0));
            liana.Add(leaf, Pose.At(0, 0, i % 3 * 0.03f, roll: random.Between(130, 230), scale: random.Between(0.5f, 0.95f)) * stem);
            if (i % 4 == 2)
                liana.Add(blossom, Pose.At(0, -0.1f, -0.12f, pitch: -90, scale: 0.3f) * stem);
        }
        return liana;
    }

    /// <summary>A leaf of two triangles, 1 m long, that points up and faces the runner.</summary>
    private static MeshBuilder BuildFlatLeaf(Color color)
    {
        var leaf = new MeshBuilder();
        foreach (var (x, y) in ((float, float)[])[(0, 0), (0.27f, 0.45f), (0, 1), (-0.27f, 0.45f)])
            leaf.AddVertex(new(x, y, 0), -Vector3.UnitZ, color, JungleAtlas.Leaf.At(0.5f + x, y));
        leaf.AddQuad(0, 1, 2, 3);
        return leaf;
    }
}
