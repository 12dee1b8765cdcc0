using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The street forks at a narrow house with a tower.</summary>
public static class Fork
{
    /// <summary>Sideways offset of each branch at the road's end.</summary>
    public const float Exit = 15;

    /// <summary>The z position of the house between the branches.</summary>
    public const float HouseFrom = 37;

    private const float PartingFrom = 12;
    private const float InnerRightWall = 3.7f;

    /// <summary>From here on, houses of full depth fit between the branches.</summary>
    private const float WideFrom = 58;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Fork", seed: 97);
        street.Add(BuildLeft());
        street.Add(BuildRight());
        AddRoads(street);
        AddMiddle(street);
        return street.Bake(-Exit, Exit);
    }

    /// <summary>Sideways offset of each branch at a distance.</summary>
    public static float PartingAt(float z) => Exit * StreetCourse.Smooth((z - PartingFrom) / (LagoonStreet.End - PartingFrom));

    private static LagoonStreet BuildLeft()
    {
        const float canalFrom = 62;
        var street = new LagoonStreet("Left", seed: 101);
        street.AddPavement();
        street.AddLeftHouses();
        street.AddRow(Pose.Mirrored * Pose.At(InnerRightWall, 0, HouseFrom), WideFrom - HouseFrom, 9, 10, depth: 1.2f);
        street.AddRow(Pose.Mirrored * Pose.At(InnerRightWall, 0, WideFrom), canalFrom - WideFrom, 9, 10);
        street.AddPaleBand(LagoonStreet.RoadEdge, InnerRightWall, HouseFrom, canalFrom, height: 0);
        street.AddQuay(canalFrom);
        street.AddCanal(canalFrom);
        street.AddFarBank(canalFrom - 1);
        foreach (var z in (ReadOnlySpan<float>)[8, 20, 33, 48, 60])
            street.AddAwning((int)z, z);
        foreach (var z in (ReadOnlySpan<float>)[5, 15, 27, 41, 55])
            street.PutOnPavement(PlantPot.Build(), -3.72f, z);
        street.Bend(z => -PartingAt(z));
        return street;
    }

    private static LagoonStreet BuildRight()
    {
        var street = new LagoonStreet("Right", seed: 103);
        street.AddRow(Pose.At(LagoonStreet.LeftWall, 0, HouseFrom), WideFrom - HouseFrom, 9, 10, depth: 1.2f);
        street.AddRow(Pose.At(LagoonStreet.LeftWall, 0, WideFrom), LagoonStreet.End - WideFrom, 9, 10);
        street.AddPavement(HouseFrom);
        street.AddPavementEnd(HouseFrom);
        street.AddQuay();
        street.AddCanal();
        street.AddFarBank();
        street.AddMooring([(8, 0), (22, 1), (38, 0), (54, 1)]);
        street.PutBoat(Boats.Blue, 4.7f, 14, yaw: 3);
        street.PutBoat(Boats.White, 4.7f, 46, yaw: 8);
        street.AddLamps(11, 30, 50, 64);
        street.Bend(PartingAt);
        return street;
    }

    /// <summary>Each branch starts as half of the road and widens as the branches diverge.</summary>
    private static void AddRoads(LagoonStreet street)
    {
        const float half = LagoonStreet.RoadEdge;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            street.AddRoad(
                z => side * (PartingAt(z) + half),
                z => side * (PartingAt(z) - MathF.Min(half, PartingAt(z))),
                z => side * PartingAt(z)
            );
    }

    private static void AddMiddle(LagoonStreet street)
    {
        var inner = (float z) => MathF.Max(0, PartingAt(z) - LagoonStreet.RoadEdge);
        const int strips = 5;
        for (var strip = 0; strip < strips; strip++)
        {
            var (near, far) = (strip * 2f / strips - 1, (strip + 1) * 2f / strips - 1);
            street.AddPaving(z => near * inner(z), z => far * inner(z), 20, HouseFrom);
        }
        var (left, right) = (InnerRightWall - PartingAt(HouseFrom), LagoonStreet.LeftWall + PartingAt(HouseFrom));
        street.Put(new House(3, right - left, 9.5f) { Depth = 3 }.Build(), Pose.At(left, 0, HouseFrom - 0.1f, yaw: 90));
        street.Put(new Campanile(11, 2.6f).Build(), (left + right) / 2, 0, HouseFrom + 3);
    }
}
