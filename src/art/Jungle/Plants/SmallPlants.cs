using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Jungle.Plants;

/// <summary>Plants of the verges and the water, with their own vertex light.</summary>
public static class SmallPlants
{
    /// <summary>A rosette of broad leaves, about 1.2 m high and 1.1 m in radius.</summary>
    public static MeshBuilder BuildBush(Random random)
    {
        var color = random.Pick<Color>(JungleColors.Leaves);
        return Rosette(
            count: 5,
            random,
            i =>
                new Leaf(
                    random.Between(1.4f, 1.8f),
                    Width: 0.8f,
                    Rise: i % 2 == 0 ? 2.6f : 1.6f,
                    Droop: 1.2f,
                    color.Lighter(i % 2 * 0.08f)
                ).BuildBroad()
        );
    }

    public static MeshBuilder BuildFern(Random random)
    {
        var color = random.Pick<Color>(JungleColors.Leaves).Mix(JungleColors.YellowCrown, 0.25f);
        return Rosette(
            count: 7,
            random,
            _ =>
                new Leaf(random.Between(1, 1.35f), Width: 0.7f, Rise: 1.25f, Droop: 0.95f, color).BuildFrond(
                    leaflets: 4,
                    hasUnderside: false
                )
        );
    }

    /// <summary>A fern with three large flowers and fireflies above it.</summary>
    public static MeshBuilder BuildFlowers(Random random)
    {
        var plant = BuildFern(random);
        var flower = BuildBlossom(random.Pick<Color>(JungleColors.Blossoms));
        foreach (var (x, y) in ((float, float)[])[(-0.32f, 0.48f), (0.02f, 0.68f), (0.34f, 0.44f)])
            plant.Add(flower, Pose.At(x, y, -0.3f, pitch: -50, roll: -x * 60, scale: 0.24f));
        return plant.Add(BuildFireflies(random));
    }

    /// <summary>Three emissive specks that dance between 1 and 3 m above the origin.</summary>
    private static MeshBuilder BuildFireflies(Random random)
    {
        const float size = 0.08f;
        var fireflies = new MeshBuilder();
        for (var i = 0; i < 3; i++)
        {
            var center = new Vector3(random.Between(-0.6f, 0.6f), random.Between(1, 3), random.Between(-1, 1));
            var (right, up) = (Vector3.UnitX * size, Vector3.UnitY * size);
            fireflies.AddPanel(center - right, center - up, center + right, center + up, Color.Hex("F4FF8C").Emissive(1));
        }
        return fireflies.Sway(_ => new(0.15f, 0.3f, 0));
    }

    /// <summary>Five petals around a yellow centre, 1 m in radius, facing up.</summary>
    public static MeshBuilder BuildBlossom(Color color)
    {
        const int petals = 5;
        var petal = new MeshBuilder();
        petal.AddQuad(
            petal.AddVertex(Vector3.Zero, Vector3.UnitY, JungleColors.Gold),
            petal.AddVertex(new(-0.42f, 0.2f, 0.7f), Vector3.UnitY, color),
            petal.AddVertex(new(0, 0.25f, 1), Vector3.UnitY, color.Emissive(0.3f)),
            petal.AddVertex(new(0.42f, 0.2f, 0.7f), Vector3.UnitY, color)
        );
        var blossom = new MeshBuilder();
        for (var i = 0; i < petals; i++)
            blossom.Add(petal, Pose.Turned(yaw: i * 360f / petals));
        return blossom;
    }

    /// <summary>Two floating pads and a flower. The waterline is at y = 0.</summary>
    public static MeshBuilder BuildWaterLily(Random random)
    {
        var pad = new MeshBuilder();
        pad.AddLathe([new(0.6f, 0.05f), new(0, 0.06f)], segments: 8, random.Pick<Color>(JungleColors.Leaves));
        return new MeshBuilder()
            .Add(pad)
            .Add(pad, Pose.At(0.8f, 0.02f, 0.8f, scale: 0.7f))
            .Add(BuildBlossom(Color.Hex("FFA6CC")), Pose.At(0, 0.16f, 0, pitch: -25, scale: 0.34f));
    }

    /// <summary>Arranges leaves evenly around the y axis.</summary>
    public static MeshBuilder Rosette(int count, Random random, Func<int, MeshBuilder> buildLeaf)
    {
        var rosette = new MeshBuilder();
        for (var i = 0; i < count; i++)
            rosette.Add(buildLeaf(i), Pose.Turned(yaw: (i + random.Between(0, 0.5f)) * 360 / count));
        return rosette;
    }
}
