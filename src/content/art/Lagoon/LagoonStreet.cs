using Talvo.Art.Lagoon.Buildings;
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
    public const float LeftWall = -4.1f;
    public const float QuayEdge = 3.05f;
    public const float FarBank = 9.6f;
    public const float WaterLevel = -1.1f;

    private const float RoadEdge = 2.3f;
    private const float PavementHeight = 0.12f;
    private const float CanalFloor = -1.4f;
    private const float FarBankLevel = -0.35f;

    private readonly StreetDraft _draft = new(name);
    private readonly Random _random = new(seed);

    public MeshBuilder Scenery => _draft.Scenery;

    public StreetPiece Bake() => StreetBaker.Bake(_draft, Neighbours());

    public void Put(MeshBuilder thing, float x, float y, float z, float yaw = 0, float roll = 0) =>
        Scenery.Add(thing, Pose.At(x, y, z, yaw, roll: roll));

    public void AddRoad() => AddGround(-RoadEdge, 0, RoadEdge, 0, LagoonGround.Road, 0.86f);

    public void AddPavement(float from = 0, float to = StreetDraft.Length)
    {
        AddGround(LeftWall, PavementHeight, -RoadEdge - 0.12f, PavementHeight, LagoonGround.Pavement, 0.92f, from, to);
        AddGround(-RoadEdge - 0.12f, PavementHeight, -RoadEdge, 0, LagoonGround.Kerb, 1, from, to);
    }

    public void AddQuay(float from = 0, float to = StreetDraft.Length)
    {
        AddGround(RoadEdge, 0, QuayEdge, 0, LagoonGround.Quay, 0.88f, from, to);
        AddBankWall(QuayEdge, 0.02f, from, to, facesRight: true);
    }

    public void AddCanal(float from = 0, float to = StreetDraft.Length) =>
        _draft.AddWater(QuayEdge - 0.05f, FarBank + 0.1f, WaterLevel, from, to);

    /// <summary>Houses wall to wall. Neighbours differ, also where two pieces meet: the first is one of four fronts, the last one of the others.</summary>
    public void AddHouses(bool isFarBank, float from = 0, float to = StreetDraft.Length, float lowest = 12, float highest = 14)
    {
        var count = (int)MathF.Round((to - from) / 8.2f);
        var previous = -1;
        var z = from;
        for (var i = 0; i < count; i++)
        {
            var isLast = i == count - 1;
            var length = isLast ? to - z : (to - z) / (count - i) * _random.Between(0.9f, 1.1f);
            var facade = PickFacade(previous, i == 0, isLast);
            var house = new House(facade, length, _random.Between(lowest, highest));
            if (isFarBank)
                AddFarHouse(house, z);
            else
                Scenery.Add(house.Build(), Pose.At(LeftWall, 0, z));
            previous = facade;
            z += length;
        }
    }

    private int PickFacade(int previous, bool isFirst, bool isLast)
    {
        while (true)
        {
            var facade = _random.Next(8);
            var fits = facade != previous && (!isFirst || facade < 4) && (!isLast || facade >= 4);
            if (fits)
                return facade;
        }
    }

    private void AddFarHouse(House house, float z)
    {
        var pose = Pose.Mirrored * Pose.At(FarBank, FarBankLevel, z);
        Scenery.Add(house.Build(), pose);
        _draft.Reflections.Add(house.BuildReflection(), pose);
        AddBankWall(FarBank - 0.02f, FarBankLevel + 0.02f, z, z + house.Length, facesRight: false);
    }

    private void AddBankWall(float x, float top, float from, float to, bool facesRight)
    {
        var (near, far) = facesRight ? (from, to) : (to, from);
        Scenery.AddPanel(
            new(x, CanalFloor, near),
            new(x, CanalFloor, far),
            new(x, top, far),
            new(x, top, near),
            Color.White,
            LagoonAtlas.Masonry.Part(0, 0.625f, 1, 0.875f),
            columns: (int)MathF.Ceiling((to - from) / 2.6f)
        );
    }

    private void AddGround(
        float left,
        float leftHeight,
        float right,
        float rightHeight,
        UvArea area,
        float brightness,
        float from = 0,
        float to = StreetDraft.Length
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
        foreach (var z in (ReadOnlySpan<float>)[-12, StreetDraft.Length])
        {
            neighbours.Add(new House(0, 12, 13).Build(), Pose.At(LeftWall, 0, z));
            neighbours.Add(new House(0, 12, 10.5f).Build(), Pose.Mirrored * Pose.At(FarBank, FarBankLevel, z));
        }
        return neighbours;
    }
}
