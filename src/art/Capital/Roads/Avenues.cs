/*
 * Builds the straight streets of the capital. Each method creates a CapitalStreet with its own
 * name and seed, lays the road, fills both sides with ground and buildings, places props and
 * returns the result of Bake. Coordinates are relative to the road: x is negative on the left and
 * positive on the right, and z grows in the running direction. Positions are tuned by hand against
 * each other, so moving a building or a fountain usually means checking the lists of trees, beds
 * and lamps in the same method.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Capital.CapitalStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Capital.Roads;

/// <summary>The straight, level roads.</summary>
public static class Avenues
{
    /// <summary>Blossom trees on both sides, two temples on the left and the long pool on the right.</summary>
    public static StreetModel BuildPromenade()
    {
        var street = new CapitalStreet("Promenade", seed: 3);
        street.AddRoad();
        // The left side is laid in pieces that leave room for the temples at 12 to 23 and 44 to
        // 55. A temple's start and length have to match the ends of its neighbours.
        street.AddLeftSide(to: 12);
        street.AddTemple(from: 12, length: 11);
        street.AddLeftSide(from: 23, to: 44);
        street.AddTemple(from: 44, length: 11);
        street.AddLeftSide(from: 55);
        street.AddRightSide();
        street.AddPool(from: 3, to: 67);
        street.PutTrees(ParkTree.Blossom, x: 4.7f, at: [5, 13.5f, 22, 30.5f, 39, 47.5f, 56, 63.5f]);
        // These trees keep clear of both temple fronts.
        street.PutTrees(ParkTree.Blossom, x: -5, at: [7, 28, 38, 61]);
        street.PutDetails(Planting.Hedge(length: 8), x: -3.6f, at: [4, 16, 28, 40, 56]);
        street.AddLamps(x: 2.8f, banner: 0, at: [9, 26, 43, 60]);
        return street.Bake();
    }

    /// <summary>The first road of a run: an avenue of flags that continues behind the runner.</summary>
    public static StreetModel BuildForecourt()
    {
        var street = new CapitalStreet("Forecourt", seed: 5);
        // This road starts at StartRoadFrom instead of the default, and both sides have to start
        // there too, or the runner would stand beside bare ground.
        street.AddRoad(from: RoadLayout.StartRoadFrom);
        street.AddLeftSide(from: RoadLayout.StartRoadFrom, to: 16);
        street.AddTemple(from: 16, length: 13);
        // Continues where the temple ends, at 16 + 13 = 29.
        street.AddLeftSide(from: 29);
        street.AddRightSide(from: RoadLayout.StartRoadFrom);
        street.AddPool(from: 6, to: 67);
        street.PutTrees(ParkTree.Blossom, x: 4.8f, at: [10, 20, 30, 41, 52, 63]);
        street.PutTrees(ParkTree.Blossom, x: -5, at: [11, 39, 47, 60]);
        street.PutDetails(Planting.TulipBed(length: 6, width: 1), x: -3.3f, at: [4, 13, 31, 50]);
        street.AddLamps(x: 2.8f, banner: 0, at: [6, 25, 46, 58]);
        foreach (var z in (ReadOnlySpan<float>)[21, 42, 54])
            street.Put(Flags.Flagpole(height: 8), FacingOutwards(-3.3f, z));
        street.AddBunting(z: 36);
        return street.Bake();
    }

    /// <summary>A long colonnade with exhibition banners, and a row of statues opposite.</summary>
    public static StreetModel BuildMuseum()
    {
        const float from = 10;
        const float to = 60;
        const float wall = -6;
        var street = new CapitalStreet("Museum", seed: 7);
        street.AddRoad();
        // The ends cover the road outside from and to. Everything between those two values has to
        // be filled by the calls that follow.
        street.AddEnds(from, to);
        street.AddGround(CapitalGround.Paving, wall, -RoadEdge, from, to);
        street.AddOffices(wall, from, to);
        // The colonnade is as long as the row of offices and starts at the same point, so it
        // covers the whole facade.
        street.Put(new Portico(to - from, Height: 9, Columns: 18) { HasPediment = false }.Build(), Facing(wall, from));
        // The index selects the banner and z its place. Adding the portico's depth to the wall
        // hangs the banners at the front of the colonnade instead of behind the columns.
        foreach (var (i, z) in ((float[])[14, 23, 32, 41, 50]).Index())
            street.Put(Flags.WallBanner(i), wall + Portico.Depth, 8.6f, z);
        street.AddRightSide(from, to);
        // The statues stand opposite the first, third and fifth banner.
        foreach (var z in (ReadOnlySpan<float>)[14, 32, 50])
            street.Put(Monuments.Statue(plinthHeight: 1.7f), 4.1f, 0, z);
        // Each hedge fills the space between two statues with 3 m to spare at both ends: 17 to 29
        // lies between the statues at 14 and 32.
        street.PutDetails(Planting.Hedge(length: 12), x: 3.7f, at: [17, 35]);
        street.PutTrees(ParkTree.White, x: 6, at: [6, 23, 41, 60]);
        street.AddLamps(x: 2.8f, banner: 1, at: [7, 23, 41, 61]);
        return street.Bake();
    }

    /// <summary>Colourful townhouses close to a brick pavement, with parked cars and green trees opposite.</summary>
    public static StreetModel BuildOldTown()
    {
        const float from = 9;
        const float to = 61;
        const float wall = -4.4f;
        const float rightWall = 8.5f;
        var street = new CapitalStreet("OldTown", seed: 11);
        street.AddRoad();
        street.AddEnds(from, to);
        street.AddTownhouseFronts(wall, from, to);
        street.AddGround(CapitalGround.Paving, RoadEdge, WalkEdge, from, to);
        // The bricks join the paving at WalkEdge and end at the house fronts, so the ground has no
        // gap between road and wall.
        street.AddGround(CapitalGround.Bricks, WalkEdge, rightWall, from, to);
        street.AddTownhouses(rightWall, from, to);
        // The townhouses stand closer to the road than the usual right side. Offices across the
        // near end hide the opening between their backs and RightWall.
        street.AddOfficesAcross(rightWall + Building.FullDepth, RightWall, from);
        // The cars are parked at z positions between those of the trees below, which stand in
        // nearly the same line.
        foreach (
            var (z, paint) in ((float, Color)[])
                [(15, CapitalColors.Tulips[1]), (29, CapitalColors.Banner), (35, Color.White), (51, CapitalColors.Tulips[0])]
        )
            street.PutDetails(ParkedVehicles.Car(paint), x: 4.3f, z);
        street.PutTrees(ParkTree.Green, x: 5.2f, at: [6, 22, 43, 58]);
        street.AddLamps(x: 2.8f, banner: 2, at: [11, 25, 40, 56]);
        // The strings run from one house front to the other and drift 3 m forward on the way, so
        // they cross the road at a slant.
        foreach (var z in (ReadOnlySpan<float>)[20, 46])
            street.Put(Pennants.Build(new(new(wall, 8, z), new(rightWall, 8, z + 3), Sag: 1.2f)));
        return street.Bake();
    }

    /// <summary>A paved square with two fountains. A white mansion at its far end faces the runner.</summary>
    public static StreetModel BuildFountainSquare()
    {
        const float from = 9;
        const float to = 56;
        const float back = -17;
        const float mansionWidth = 12;
        const float mansionRight = -4.4f;
        var street = new CapitalStreet("FountainSquare", seed: 13);
        street.AddRoad();
        street.AddEnds(from, to);
        street.AddGround(CapitalGround.Paving, LeftWall, -RoadEdge, from, to);
        // The paving is 1 m wider than the usual walk, and the park below starts at the same x.
        // Change both together.
        street.AddGround(CapitalGround.Paving, RoadEdge, ParkEdge + 1, from, to);
        // The offices stand back at x = -17, so this lawn fills the ground between them and the
        // paving, which ends at LeftWall.
        street.AddFarLawn(back, LeftWall, from, to);
        street.AddOffices(back, from, to);
        street.AddPark(from, to, left: ParkEdge + 1);
        // The quarter turn lays the facade across the square. The pose marks the left end, hence
        // the subtraction: the mansion covers x = -16.4 to -4.4 and stays clear of the road.
        var mansion = Pose.At(mansionRight - mansionWidth, 0, to - 1, yaw: 90);
        street.Put(new Building(Facade: 0, mansionWidth, Height: 11).Build(), mansion);
        // Sharing the pose and the width keeps the columns in line with the facade.
        street.Put(new Portico(mansionWidth, Height: 9, Columns: 6).Build(), mansion);
        street.PutFountain(radius: 2.1f, x: -5, z: 24);
        street.PutFountain(radius: 2.1f, x: 5.2f, z: 38);
        // The left row leaves out z = 24 and the right row z = 38, where the fountains stand.
        street.PutDetails(Planting.Topiary(), x: -3.1f, at: [11, 17, 31, 37, 43, 49]);
        street.PutDetails(Planting.Topiary(), x: 3.1f, at: [11, 17, 24, 31, 45, 51]);
        street.PutDetails(Furniture.Bench(), x: 3.5f, at: [14, 27.5f, 48]);
        street.PutDetails(Furniture.Bench(), x: -3.5f, at: [14, 40]);
        street.PutTrees(ParkTree.Blossom, x: 6.6f, at: [7, 18, 28, 50, 61]);
        street.PutTrees(ParkTree.Blossom, x: -8.5f, at: [16, 33]);
        street.AddBunting(z: 20);
        street.AddBunting(z: 46);
        return street.Bake();
    }

    /// <summary>Tulip beds on both sides lead through a triumphal arch.</summary>
    public static StreetModel BuildTriumphalArch()
    {
        const float archZ = 40;
        var street = new CapitalStreet("TriumphalArch", seed: 17);
        street.AddRoad();
        street.AddSurroundings();
        var arch = new Archway(HalfOpening: 3.2f, Springing: 5, Rise: 3.2f, PierWidth: 2.4f, Depth: 3);
        street.Put(arch.Build(), 0, 0, archZ);
        // Stands on top of the arch, whatever its dimensions are. At this scale the statue is
        // about 3.9 m high.
        street.Put(WingedStatue.Build(), Pose.At(0, arch.Top, archZ + 1, scale: 1.5f));
        // The beds leave a gap around the arch: the third ends at 27 + 8 = 35 and the fourth
        // starts at 46.
        street.PutDetails(Planting.TulipBed(length: 8), x: -3.5f, at: [5, 16, 27, 46, 56]);
        street.PutDetails(Planting.TulipBed(length: 8), x: 4, at: [5, 16, 27, 46, 56]);
        street.PutTrees(ParkTree.White, x: -5.4f, at: [9, 24, 54]);
        street.PutTrees(ParkTree.Blossom, x: 6.2f, at: [6, 16, 27, 50, 62]);
        street.AddLamps(x: 2.8f, banner: 0, at: [14.5f, 36, 55]);
        return street.Bake();
    }

    /// <summary>An open lawn under kites and balloons. The open sky suits flights.</summary>
    public static StreetModel BuildKiteLawn()
    {
        const float from = 8;
        const float to = 62;
        const float back = -19;
        Color[] cloths = [CapitalColors.Tulips[0], CapitalColors.Tulips[1], CapitalColors.Banner, Color.Hex("2FB5A6")];
        var street = new CapitalStreet("KiteLawn", seed: 19);
        street.AddRoad();
        street.AddEnds(from, to);
        street.AddRightSide(from, to);
        street.AddGround(CapitalGround.Lawn, LeftWall, -RoadEdge, from, to);
        street.AddFarLawn(back, LeftWall, from, to);
        street.AddOffices(back, from, to);
        // Closes the far end between the distant offices and the backs of the usual left row,
        // which begins again at to.
        street.AddOfficesAcross(back, LeftWall - Building.FullDepth, to);
        street.AddTreeLine(x: -13, from, to);
        for (var i = 0; i < 9; i++)
        {
            // Side alternates between -1 and 1, starting on the left. The z positions run from 12
            // to 56 in steps of 5.5, inside the lawn.
            var (side, z) = (i % 2 * 2 - 1, from + 4 + i * 5.5f);
            // Every third model is a balloon (i = 2, 5 and 8), the others are kites. The cloths
            // repeat after four, so the two cycles do not coincide and balloons get different
            // colours.
            var model = i % 3 == 2 ? Balloon.Build(cloths[i % cloths.Length]) : Furniture.Kite(cloths[i % cloths.Length]);
            // Kites lean by 18 degrees, in opposite directions on the two sides, while balloons
            // stay upright.
            street.Put(
                model,
                side * street.Random.Between(3.8f, 6.5f),
                street.Random.Between(6.5f, 11),
                z,
                roll: i % 3 == 2 ? 0 : side * 18
            );
        }
        street.PutDetails(Planting.TulipBed(length: 9), x: -3.7f, at: [12, 31, 50]);
        street.PutDetails(Furniture.Bench(), x: 3.5f, at: [16, 35, 54]);
        street.PutTrees(ParkTree.Blossom, x: 6.2f, at: [8, 26, 44, 62]);
        street.PutTrees(ParkTree.Blossom, x: -6.5f, at: [25, 45]);
        street.AddLamps(x: 2.8f, banner: 2, at: [12, 31, 50]);
        return street.Bake();
    }
}
