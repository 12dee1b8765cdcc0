using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>
/// What the streets of the lagoon city are put together from. Every piece begins and ends alike: a row of houses on the left,
/// the road, a quay, the canal and the houses on its far bank.
/// </summary>
public sealed class LagoonStreet(string name, int seed)
{
    public const float End = StreetDraft.Length;
    public const float LeftWall = -4.1f;
    public const float RoadEdge = 2.3f;
    public const float QuayEdge = 3.05f;
    public const float FarBank = 9.6f;
    public const float WaterLevel = -1.1f;
    public const float PavementHeight = 0.12f;

    private const float KerbEdge = -RoadEdge - 0.12f;
    private const float CanalFloor = -1.4f;
    private const float FarBankLevel = -0.35f;

    private readonly StreetDraft _draft = new(name);

    public Random Random { get; } = new(seed);

    public StreetPiece Bake() => StreetBaker.Bake(_draft, Neighbours());

    public void Put(MeshBuilder thing, float x, float y, float z, float yaw = 0, float roll = 0) =>
        Put(thing, Pose.At(x, y, z, yaw, roll: roll));

    public void Put(MeshBuilder thing, Matrix4x4 pose) => _draft.Scenery.Add(thing, pose);

    public void PutTree(float x, float z, float yaw = 0)
    {
        Put(Tree.BuildTrunk(), x, PavementHeight, z);
        _draft.Leaves.Add(Tree.BuildCrown(), Pose.At(x, PavementHeight, z, yaw));
    }

    public void AddRoad() => AddGround(-RoadEdge, 0, RoadEdge, 0, LagoonGround.Road, 0.86f, 0, End);

    public void AddPavement(float from = 0, float to = End)
    {
        AddPaving(LeftWall, KerbEdge, from, to);
        AddKerb(-RoadEdge, KerbEdge, from, to);
    }

    /// <summary>White stone instead of the pavement, where the road bridges water.</summary>
    public void AddBridgeEdge(float left, float from, float to)
    {
        AddPaleBand(left, KerbEdge, from, to);
        AddKerb(-RoadEdge, KerbEdge, from, to);
    }

    /// <summary>The white edge that leads from the road's level up to a pavement or square, on either side.</summary>
    public void AddKerb(float foot, float top, float from, float to)
    {
        if (top < foot)
            AddGround(top, PavementHeight, foot, 0, LagoonGround.Kerb, 1, from, to);
        else
            AddGround(foot, 0, top, PavementHeight, LagoonGround.Kerb, 1, from, to);
    }

    /// <summary>The red paving of pavements and squares.</summary>
    public void AddPaving(float left, float right, float from, float to) =>
        AddGround(left, PavementHeight, right, PavementHeight, LagoonGround.Pavement, 0.92f, from, to);

    /// <summary>A band of white stone, as the quay.</summary>
    public void AddPaleBand(float left, float right, float from, float to, float height = PavementHeight) =>
        AddGround(left, height, right, height, LagoonGround.Quay, 0.88f, from, to);

    public void AddQuay(float from = 0, float to = End)
    {
        AddGround(RoadEdge, 0, QuayEdge, 0, LagoonGround.Quay, 0.88f, from, to);
        AddBankWall(Pose.At(QuayEdge, 0.02f, from), to - from);
    }

    public void AddCanal(float from = 0, float to = End) => AddWater(QuayEdge - 0.05f, FarBank + 0.1f, from, to);

    public void AddWater(float left, float right, float from, float to) => _draft.AddWater(left, right, WaterLevel, from, to);

    public void AddLeftHouses(float from = 0, float to = End, bool beginsAtCorner = false) =>
        AddRow(Pose.At(LeftWall, 0, from), to - from, 12, 14, beginsAtCorner);

    public void AddFarBank(float from = 0, float to = End, float lowest = 10, float highest = 11.5f) =>
        AddRowAtWater(Pose.Mirrored * Pose.At(FarBank, 0, from), to - from, lowest, highest);

    /// <summary>
    /// Houses wall to wall, along z from the origin of the pose and facing its +x. Neighbours differ, also where two pieces meet:
    /// the first is one of four fronts, the last one of the others.
    /// </summary>
    public void AddRow(Matrix4x4 pose, float length, float lowest, float highest, bool beginsAtCorner = false)
    {
        foreach (var (z, house) in PlanRow(length, lowest, highest, beginsAtCorner))
            Put(house.Build(), Pose.At(0, 0, z) * pose);
    }

    /// <summary>As a row, but rising from the water and mirrored in it.</summary>
    public void AddRowAtWater(Matrix4x4 pose, float length, float lowest, float highest, bool beginsAtCorner = false)
    {
        pose = Pose.At(0, FarBankLevel, 0) * pose;
        foreach (var (z, house) in PlanRow(length, lowest, highest, beginsAtCorner))
        {
            Put(house.Build(), Pose.At(0, 0, z) * pose);
            _draft.Reflections.Add(house.BuildReflection(), Pose.At(0, 0, z) * pose);
        }
        AddBankWall(Pose.At(0.02f, 0.02f, 0) * pose, length);
    }

    /// <summary>The image in the water of a house that stands beside it.</summary>
    public void AddReflection(Matrix4x4 pose, int facade, float length, float height) =>
        _draft.Reflections.Add(new House(facade, length, height).BuildReflection(), Pose.At(0, FarBankLevel, 0) * pose);

    private IEnumerable<(float Z, House House)> PlanRow(float length, float lowest, float highest, bool beginsAtCorner)
    {
        var count = Math.Max(1, (int)MathF.Round(length / 8.2f));
        var previous = -1;
        var z = 0f;
        for (var i = 0; i < count; i++)
        {
            var isLast = i == count - 1;
            var width = isLast ? length - z : (length - z) / (count - i) * Random.Between(0.9f, 1.1f);
            previous = PickFacade(previous, i == 0, isLast);
            yield return (z, new House(previous, width, Random.Between(lowest, highest)) { IsCorner = i == 0 && beginsAtCorner });
            z += width;
        }
    }

    private int PickFacade(int previous, bool isFirst, bool isLast)
    {
        int facade;
        do facade = Random.Next(8);
        while (facade == previous || (isFirst && facade > 3) || (isLast && !isFirst && facade < 4));
        return facade;
    }

    public void PutOnWall(MeshBuilder thing, float height, float z) => Put(thing, LeftWall, height, z);

    public void PutOnPavement(MeshBuilder thing, float x, float z) => Put(thing, x, PavementHeight, z);

    public void PutBoat(Boat boat, float x, float z, float yaw) => Put(boat.Build(), x, WaterLevel, z, yaw);

    /// <summary>Lamps along the quay.</summary>
    public void AddLamps(params ReadOnlySpan<float> places)
    {
        foreach (var z in places)
            Put(StreetLamp.Build(), 2.72f, 0, z);
    }

    /// <summary>Posts in the water along the quay, of two colours, and a bollard ashore beside each.</summary>
    public void AddMooring(params ReadOnlySpan<(float Z, int Kind)> places)
    {
        foreach (var (z, kind) in places)
        {
            var post = kind == 0 ? MooringPost.Build(Color.Hex("2F74C9")) : MooringPost.Build(Color.Hex("20A39A"), 3.1f);
            Put(post, 3.55f, 0, z, roll: -2);
            Put(Bollard.Build(), 2.74f, 0, z + 1.6f);
        }
    }

    public void AddPennants(float z, float lowest) => Put(Pennants.Build(AcrossStreet(z, lowest)), Matrix4x4.Identity);

    public void AddLights(float z, float lowest) => Put(LightString.Build(AcrossStreet(z, lowest)), Matrix4x4.Identity);

    /// <summary>From the houses on the left over to the far bank.</summary>
    private static Rope AcrossStreet(float z, float lowest) => new(new(LeftWall, lowest + 1.4f, z), new(FarBank, lowest + 1, z + 4), 1.5f);

    /// <summary>Wet masonry between a street and the floor of a canal, along z from the origin of the pose and facing its +x.</summary>
    public void AddBankWall(Matrix4x4 pose, float length)
    {
        var wall = new MeshBuilder();
        wall.AddPanel(
            new(0, CanalFloor, 0),
            new(0, CanalFloor, length),
            new(0, 0, length),
            Vector3.Zero,
            Color.White,
            LagoonAtlas.Masonry.Part(0, 0.625f, 1, 0.875f),
            columns: (int)MathF.Ceiling(length / 2.6f)
        );
        Put(wall, pose);
    }

    private void AddGround(
        float left,
        float leftHeight,
        float right,
        float rightHeight,
        UvArea area,
        float brightness,
        float from,
        float to
    ) =>
        _draft.AddGround(
            new(left, leftHeight),
            new(right, rightHeight),
            area,
            LagoonGround.RepeatLength,
            Color.White.Times(brightness),
            from,
            to
        );

    /// <summary>Houses as they stand at both ends of every piece, for the light there.</summary>
    private static MeshBuilder Neighbours()
    {
        var neighbours = new MeshBuilder();
        foreach (var z in (ReadOnlySpan<float>)[-12, End])
        {
            neighbours.Add(new House(0, 12, 13).Build(), Pose.At(LeftWall, 0, z));
            neighbours.Add(new House(0, 12, 10.5f).Build(), Pose.Mirrored * Pose.At(FarBank, FarBankLevel, z));
        }
        return neighbours;
    }
}
