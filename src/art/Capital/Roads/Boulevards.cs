/*
 * Builds the wide streets of a ride. Begin creates the street with its asphalt and a narrow
 * pavement on either side, and AddLeftSide adds the lawn and offices on the left. The public
 * methods call both, then fill the right side from PavementEdge outwards, place their props and
 * return the baked street. The widths all derive from RideLayout.HalfWidth, except for Wall, which
 * has to stay outside PavementEdge.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Streets;
using static Talvo.Art.Capital.CapitalStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Capital.Roads;

/// <summary>The wide asphalt roads of a ride.</summary>
public static class Boulevards
{
    private const float Kerb = RideLayout.HalfWidth;
    private const float PavementEdge = Kerb + 0.9f;
    /// <summary>
    /// The middle of the pavement, which is 0.9 wide.
    /// </summary>
    private const float LampX = Kerb + 0.45f;
    private const float Wall = 8.5f;

    /// <summary>Flags and tulips between government buildings and townhouses.</summary>
    public static StreetModel BuildParade()
    {
        var street = Begin("Parade", seed: 89);
        AddLeftSide(street);
        street.AddGround(CapitalGround.Lawn, PavementEdge, Wall);
        street.AddTownhouses(Wall, from: 0, to: End);
        // Hides the opening behind the townhouses at the start of the road, from their backs to
        // the back of the usual right row.
        street.AddOfficesAcross(Wall + Building.FullDepth, RightWall + RightRowDepth, z: 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            street.PutTrees(ParkTree.Green, side * 6.2f, at: [8, 26, 44, 62]);
            street.PutDetails(Planting.TulipBed(length: 9), side * 5.3f, at: [12, 31, 49]);
            foreach (var z in (ReadOnlySpan<float>)[17, 53])
                street.Put(Flags.Flagpole(height: 8), FacingOutwards(side * LampX, z));
        }
        // Covers z = 28 to 42, between the trees at 26 and 44. Its middle is at 35, where the
        // bunting hangs.
        street.Put(new Portico(Length: 14, Height: 10, Columns: 6).Build(), Facing(-Wall, z: 28));
        street.AddBunting(z: 35, halfSpan: PavementEdge);
        street.AddZebraCrossing(from: 30.625f);
        street.PutManholes((0, 12), (2, 52));
        street.AddRoadPatch(x: -1.9f, z: 58, width: 1.5f, length: 3.6f);
        return street.Bake();
    }

    /// <summary>An avenue of blossom trees that leads through a gate.</summary>
    public static StreetModel BuildParkway()
    {
        var street = Begin("Parkway", seed: 97);
        AddLeftSide(street);
        street.AddGround(CapitalGround.Lawn, PavementEdge, Wall);
        street.AddPark(left: Wall);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            street.PutTrees(ParkTree.Blossom, side * 6, at: [5, 15, 25, 45, 55, 64]);
            street.AddLamps(side * LampX, banner: 2, at: [10, 28, 50]);
        }
        street.PutManholes((-2, 18), (0, 57));
        street.AddRoadPatch(x: 2.1f, z: 8, width: 1.3f, length: 2.8f);
        street.AddRoadPatch(x: 0.1f, z: 41, width: 1.6f, length: 1.8f);
        // The opening is as wide as the road and both pavements, so the piers stand on the lawn.
        // The trees leave a gap between 25 and 45 for them.
        street.Put(new Archway(HalfOpening: PavementEdge, Springing: 5, Rise: 3.4f, PierWidth: 2.2f, Depth: 2.4f).Build(), 0, 0, z: 34);
        return street.Bake();
    }

    /// <summary>The road curves along the river.</summary>
    public static StreetModel BuildEmbankment()
    {
        const float farShore = 26;
        var street = Begin("Embankment", seed: 101);
        AddLeftSide(street);
        street.AddLakeshore(PavementEdge, farShore, from: 0, to: End);
        street.PutTrees(ParkTree.Blossom, x: -6, at: [6, 18, 30, 42, 54, 64]);
        street.AddLamps(LampX, banner: 0, at: [8, 26, 44, 62]);
        street.PutSailBoats((9, 20), (14, 36), (9, 50), (17, 58));
        street.AddZebraCrossing(from: 4.375f);
        street.PutManholes((2, 24), (-2, 47));
        street.AddRoadPatch(x: 0, z: 30, width: 1.4f, length: 2.4f);
        // Comes last because it shifts what has been laid out straight, including the crossing,
        // the patches and the boats.
        street.Bend(RideLayout.Bend.SidewaysAt);
        return street.Bake();
    }

    /// <summary>
    /// Covers the ground only between the two pavement edges. The caller has to add everything
    /// beyond them.
    /// </summary>
    private static CapitalStreet Begin(string name, int seed)
    {
        var street = new CapitalStreet(name, seed);
        street.AddAsphalt();
        street.AddGround(CapitalGround.Paving, -PavementEdge, -Kerb);
        street.AddGround(CapitalGround.Paving, Kerb, PavementEdge);
        return street;
    }

    private static void AddLeftSide(CapitalStreet street)
    {
        // The lawn continues under the offices by UnderWall, so no gap shows at the foot of the
        // wall.
        street.AddGround(CapitalGround.Lawn, -Wall - UnderWall, -PavementEdge);
        street.AddOffices(-Wall, from: 0, to: End);
    }
}
