using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon;

public sealed partial class LagoonStreet
{
    /// <summary>Positions (z, y) above the shop windows and doors on the left.</summary>
    private readonly List<Vector2> _awningPlaces = [];

    public void AddLeftHouses(float from = 0, float to = End, bool beginsAtCorner = false)
    {
        foreach (var (z, house) in AddRow(Pose.At(LeftWall, 0, from), to - from, 12, 14, beginsAtCorner))
            _awningPlaces.AddRange(house.AwningPlaces.Select(place => place + new Vector2(from + z, 0)));
    }

    /// <summary>
    /// Adds a vault over the road, pale paving between the road and the walls of the vault, and a light source below each lantern.
    /// </summary>
    public void AddVault(Vault vault, float from, float to)
    {
        // Lower than the lantern's model, so that the lit areas on the ground do not merge.
        const float lightHeight = 1;
        Put(vault.Build((int)((to - from) / Vault.BayLength)), 0, 0, from);
        MarkTunnel(from, to);
        AddPaleBand(-Vault.HalfWidth, -RoadEdge, from, to, height: 0);
        AddPaleBand(RoadEdge, Vault.HalfWidth, from, to, height: 0);
        for (var z = from + Vault.LanternFrom; z < to; z += Vault.BayLength)
            Draft.Lamps.Add(new(new(0, lightHeight, z), Reach: 1.5f));
    }

    public void AddFarBank(float from = 0, float to = End, float lowest = 10, float highest = 11.5f, bool beginsAtCorner = false) =>
        AddRowAtWater(Pose.Mirrored * Pose.At(FarBank, 0, from), to - from, lowest, highest, beginsAtCorner);

    /// <summary>
    /// Adds a row of houses along the pose's z axis, facing its +x. Neighbours get different facades, also across roads: the first house
    /// uses one of four facades and the last house one of the other four.
    /// </summary>
    public IReadOnlyList<(float Z, House House)> AddRow(
        Matrix4x4 pose,
        float length,
        float lowest,
        float highest,
        bool beginsAtCorner = false,
        float depth = House.FullDepth,
        bool hasShops = true
    )
    {
        var row = PlanRow(length, lowest, highest, beginsAtCorner).ToArray();
        foreach (var (z, house) in row)
            Put((house with { Depth = depth, HasShops = hasShops }).Build(), Pose.At(0, 0, z) * pose);
        return row;
    }

    /// <summary>Adds a row of houses that rises from the water, with reflections.</summary>
    public void AddRowAtWater(Matrix4x4 pose, float length, float lowest, float highest, bool beginsAtCorner = false)
    {
        pose = Pose.At(0, FarBankLevel, 0) * pose;
        foreach (var (z, house) in PlanRow(length, lowest, highest, beginsAtCorner))
        {
            Put(house.Build(), Pose.At(0, 0, z) * pose);
            AddReflection(house, Pose.At(0, 0, z) * pose);
            AddBankWall(Pose.At(0, 0, z) * pose, house.Length);
        }
    }

    /// <summary>Adds the reflection of a house that stands at the water.</summary>
    public void AddReflection(Matrix4x4 pose, int facade, float length, float height) =>
        AddReflection(new House(facade, length, height), Pose.At(0, FarBankLevel, 0) * pose);

    /// <summary>
    /// Adds the reflection of a house, which starts at the water surface. It lies slightly in front of the bank wall to avoid z-fighting.
    /// </summary>
    private void AddReflection(House house, Matrix4x4 pose) =>
        Draft.Reflections.Add(house.BuildReflection(), Pose.At(0.05f, WaterLevel - FarBankLevel, 0) * pose);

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
        do facade = Random.Next(LagoonColors.Houses.Length);
        while (facade == previous || (isFirst && facade > 3) || (isLast && !isFirst && facade < 4));
        return facade;
    }
}
