using Talvo.Art.Jungle.Plants;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Jungle;

public sealed partial class JungleStreet
{
    /// <summary>Adds a thicket with taller trees above it, in front of a backdrop of foliage.</summary>
    public void AddForest(float x, float foot, float from, float to)
    {
        // The left tree line is closer to the road than the right one.
        var isNear = x < 0;
        AddBackdrop(x + MathF.Sign(x) * ForestDepth, foot, from, to);
        foreach (var z in Spread(from, to, spacing: 9))
            PutCrown(new(x + Random.Between(-0.5f, 0.5f), foot + 1.7f, z), new(2.8f, Random.Between(2.6f, 3.8f), 3.6f), isNear);
        foreach (var z in Spread(from, to, spacing: 14))
        {
            var center = new Vector3(x + MathF.Sign(x) * Random.Between(0, 1), foot + Random.Between(6.8f, 9.6f), z);
            PutFoliage(Trees.BuildTrunk([center with { Y = foot }, center], footRadius: 0.5f, topRadius: 0.3f), Matrix4x4.Identity);
            PutCrown(center, new(3.4f, 2.5f, 3.6f));
        }
    }

    /// <summary>Adds a wall of foliage that faces the road.</summary>
    public void AddBackdrop(float x, float foot, float from, float to) =>
        PutFoliage(BuildBackdrop(from, to), Pose.At(-MathF.Abs(x), foot, 0) * (x < 0 ? Matrix4x4.Identity : Pose.Mirrored));

    /// <summary>Adds the edge of a forest that runs along x and faces the runner.</summary>
    public void AddForestAcross(float left, float right, float foot, float z)
    {
        PutFoliage(BuildBackdrop(left, right), Pose.Turned(yaw: 90) * Pose.At(0, foot, z));
        foreach (var x in Spread(left, right, spacing: 5))
            PutCrown(new(x, foot + 2, z + 1), new(3.2f, Random.Between(3.5f, 5), 3));
    }

    /// <summary>
    /// Builds a wall of foliage along z that faces +x. The curve of its upper edge repeats once per road, so that it is continuous where
    /// two roads meet.
    /// </summary>
    private static MeshBuilder BuildBackdrop(float from, float to)
    {
        const float height = 9;
        const float crownHeight = 1.8f;
        const float crownsPerRoad = 11;
        var backdrop = Walls.BuildStrip(
            new(0, -1),
            new(0, height),
            from,
            to,
            JungleAtlas.Foliage,
            JungleColors.Leaves[2].Darker(0.25f),
            tileLength: 10,
            columnsPerTile: 4
        );
        backdrop.Displace(point =>
            point.Y < height ? Vector3.Zero : new(0, crownHeight * MathF.Abs(MathF.Sin(point.Z / End * MathF.PI * crownsPerRoad)), 0)
        );
        return backdrop;
    }

    /// <param name="isNear">Uses more triangles, for crowns next to the road.</param>
    public void PutCrown(Vector3 center, Vector3 radii, bool isNear = false)
    {
        // Turns the leaves on the outline of crowns beside the road towards the runner.
        var yaw = MathF.Abs(center.X) > RoadEdge ? 25 * MathF.Sign(center.X) : 0;
        PutFoliage(
            Trees.BuildCrown(radii, Random.Pick<Color>(JungleColors.Leaves), Random, isNear),
            Pose.At(center.X, center.Y, center.Z, yaw)
        );
    }

    /// <summary>Adds palms that lean towards the road.</summary>
    public void PutPalms(float x, float foot, params ReadOnlySpan<float> distances)
    {
        foreach (var z in distances)
            PutFoliage(
                Trees.BuildPalm(Random.Between(5.2f, 6.6f), Random),
                Pose.At(x, foot, z, yaw: (x < 0 ? 0 : 180) + Random.Between(-30, 30))
            );
    }

    /// <summary>Adds a tree whose boughs reach over the road.</summary>
    public void PutGiantTree(float x, float foot, float z, Color leaves) =>
        PutFoliage(Trees.BuildGiant(leaves, Random), (x < 0 ? Matrix4x4.Identity : Pose.Mirrored) * Pose.At(x, foot, z));

    /// <summary>Hangs a liana across the road, from tree line to tree line.</summary>
    public void AddLiana(float z) =>
        PutDetailFoliage(
            Trees.BuildLiana(new(new(LeftForest + 1, 9.6f, 0), new(RightForest - 2, 9, 1), Sag: 1.9f), Random),
            Pose.At(0, 0, z)
        );

    public void AddBushes(float x, float foot, float from, float to, float spacing)
    {
        const float clearance = 4.5f;
        var places = SpreadClearOfSeams(from, to, spacing)
            .Where(z => Clearings.All(clearing => Vector2.Distance(clearing, new(x, z)) > clearance));
        foreach (var z in places)
            PutDetailFoliage(
                SmallPlants.BuildBush(Random),
                Pose.At(x + Random.Between(-0.2f, 0.2f), foot, z, scale: Random.Between(1, 1.4f))
            );
    }

    /// <summary>Adds a row of ferns, every second one in bloom.</summary>
    public void AddFerns(float x, float from, float to, float spacing)
    {
        foreach (var (i, z) in SpreadClearOfSeams(from, to, spacing).Index())
            PutDetailFoliage(
                i % 2 == 0 ? SmallPlants.BuildFlowers(Random) : SmallPlants.BuildFern(Random),
                Pose.At(x, 0, z, scale: Random.Between(1, 1.2f))
            );
    }

    public void AddWaterLilies(float left, float right, float from, float to, float spacing)
    {
        foreach (var z in Spread(from, to, spacing))
            PutDetailFoliage(SmallPlants.BuildWaterLily(Random), Pose.At(Random.Between(left, right), WaterLevel, z));
    }

    /// <summary>Returns slightly irregular distances within a stretch, about one per spacing.</summary>
    public float[] Spread(float from, float to, float spacing)
    {
        var count = Math.Max(1, (int)MathF.Round((to - from) / spacing));
        return [.. Enumerable.Range(0, count).Select(i => float.Lerp(from, to, (i + Random.Between(0.3f, 0.7f)) / count))];
    }

    private float[] SpreadClearOfSeams(float from, float to, float spacing) =>
        Spread(MathF.Max(from, SeamMargin), MathF.Min(to, End - SeamMargin), spacing);
}
