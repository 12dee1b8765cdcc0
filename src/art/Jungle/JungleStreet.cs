using Talvo.Art.Jungle.Props;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Jungle;

/// <summary>
/// Builds the roads of the jungle. From left to right they have forest on a terrace, a verge, the road, a verge, a stream and forest again.
/// The camera looks along the road through a narrow view, so landmarks face the runner and stand close to the road.
/// </summary>
public sealed partial class JungleStreet(string name, int seed) : StreetBuilder(name, seed)
{
    public const float TerraceWall = -4.1f;
    public const float TerraceHeight = 1.3f;
    public const float NearBank = 4.4f;
    public const float FarBank = 10;
    public const float WaterLevel = -0.45f;

    /// <summary>The x positions of the tree lines.</summary>
    public const float LeftForest = -10;
    public const float RightForest = 13;

    /// <summary>Distance from a tree line to the backdrop behind it.</summary>
    public const float ForestDepth = 3;

    /// <summary>Plants keep this distance from the ends, so that their shadows do not cross a seam.</summary>
    private const float SeamMargin = 3;

    /// <summary>Positions (x, z) of large monuments, around which no bushes grow.</summary>
    public IReadOnlyList<Vector2> Clearings { get; init; } = [];

    /// <summary>Creates a street with the plain road and both sides over its whole length.</summary>
    public static JungleStreet WithBothSides(string name, int seed)
    {
        var street = new JungleStreet(name, seed);
        street.AddRoad();
        street.AddLeftSide();
        street.AddRightSide();
        return street;
    }

    /// <summary>Adds the whole left side: verge, terrace, plants and forest.</summary>
    public void AddLeftSide(float from = 0, float to = End)
    {
        AddLawn(TerraceWall, -RoadEdge, from, to);
        AddTerrace(from, to);
        AddFerns(x: -3.6f, from, to, spacing: 10);
    }

    /// <summary>Adds the whole right side: verge, stream, plants and forest.</summary>
    public void AddRightSide(float from = 0, float to = End, float farBank = FarBank)
    {
        AddLawn(RoadEdge, NearBank, from, to);
        AddStream(from, to, farBank);
        AddFerns(x: 3.6f, from, to, spacing: 7.5f);
        AddBushes(x: NearBank + 0.2f, foot: -0.15f, from, to, spacing: 15);
    }

    public void PutBraziers(float x, params ReadOnlySpan<float> distances)
    {
        foreach (var z in distances)
            PutDetail(Monuments.BuildBrazier(), Pose.At(x, 0, z));
    }

    /// <summary>Adds a pyramid with unbaked light; most of its vertices lie under ledges, where baking would darken whole faces.</summary>
    public void PutPyramid(Pyramid pyramid, float x, float foot, float z) => PutFoliage(pyramid.Build(), Pose.At(x, foot, z));

    public void PutBoulder(Vector3 center, Vector3 radii) => Put(Boulder.Build(radii, Random), Matrix4x4.CreateTranslation(center));

    /// <summary>Hangs pennants or lights across the road between two poles.</summary>
    public void AddFestoon(float z, Func<Rope, MeshBuilder> build)
    {
        var rope = new Rope(new(-3.8f, 8, z), new(3.8f, 8, z + 1), Sag: 0.7f);
        PutDetail(build(rope), Matrix4x4.Identity);
        foreach (var end in (ReadOnlySpan<Vector3>)[rope.From, rope.To])
            Put(Woodwork.BuildPost(end.Y + 0.2f), end.X, 0, end.Z);
    }

    public void AddGallery(float from, float to)
    {
        Put(Gallery.Build(to - from), 0, 0, from);
        MarkTunnel(from, to);
        AddFlagstones(-Gallery.HalfWidth, -RoadEdge, from, to);
        AddFlagstones(RoadEdge, Gallery.HalfWidth, from, to);
        for (var z = from + Gallery.BayLength / 2; z < to; z += Gallery.BayLength)
            Draft.Lamps.Add(new(new(0, Gallery.Height - Gallery.TorchHeight, z)));
    }

    protected override MeshBuilder BuildNeighbour(bool isTunnel) =>
        isTunnel ? Gallery.Build(NeighbourLength) : BuildTerraceWall(0, NeighbourLength);
}
