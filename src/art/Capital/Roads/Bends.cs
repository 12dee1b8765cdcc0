/*
 * Builds two curved streets by laying them out straight and bending them afterwards. Until the
 * call to Bend, x and z are measured along a straight road, which keeps walls, colonnades and rows
 * of props simple to place. Bend then shifts what the street already holds by the sideways offset
 * from RoadLayout. Whatever is added after it stays where it is put, so the order of the calls
 * matters.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Streets;
using static Talvo.Art.Capital.CapitalStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Capital.Roads;

/// <summary>Roads that curve out to one side and back.</summary>
public static class Bends
{
    /// <summary>The road curves round a lake with a domed memorial on an island.</summary>
    public static StreetModel BuildLakeside()
    {
        const float from = 9;
        const float to = 62;
        const float farShore = 27;
        var street = new CapitalStreet("Lakeside", seed: 31);
        street.AddRoad();
        street.AddLeftSide();
        // The right side is left open from 9 to 62, and the lakeshore below fills exactly this
        // stretch.
        street.AddRightSide(to: from);
        street.AddRightSide(from: to);
        street.AddLakeshore(RoadEdge, farShore, from, to);
        street.PutTrees(ParkTree.Blossom with { Size = 0.85f }, x: -5.3f, at: [6, 15, 24, 33, 42, 51, 61]);
        street.PutDetails(Planting.Hedge(length: 6), x: -3.1f, at: [8, 26, 44]);
        street.AddLamps(x: 2.7f, banner: 2, at: [12, 27, 42, 57]);
        street.PutSailBoats((6.5f, 22), (8, 34), (6, 55));
        street.Bend(RoadLayout.LeftBend.SidewaysAt);
        // Added after the bend, so its shape is not distorted and x = 7 is its final position.
        // With a radius of 4.4 it reaches in to x = 2.6, so check it against the road if the bend
        // changes.
        street.Put(new Rotunda(Radius: 4.4f, ColumnHeight: 5, DomeRise: 0.6f, CapitalColors.Stone).Build(), 7, RiverLevel + 0.3f, 47);
        return street.Bake();
    }

    /// <summary>The road follows a curved colonnade.</summary>
    public static StreetModel BuildCrescent()
    {
        const float from = 10;
        const float to = 60;
        const float wall = -6;
        var street = new CapitalStreet("Crescent", seed: 37);
        street.AddRoad();
        street.AddEnds(from, to);
        street.AddRightSide(from, to);
        street.AddGround(CapitalGround.Paving, wall, -RoadEdge, from, to);
        street.AddOffices(wall, from, to);
        street.Put(new Portico(to - from, Height: 7, Columns: 18) { HasPediment = false }.Build(), Facing(wall, from));
        street.PutTrees(ParkTree.Green, x: 5.4f, at: [8, 20, 32, 44, 58]);
        street.PutDetails(Planting.TulipBed(length: 6), x: 3.9f, at: [11, 23, 35, 48]);
        street.AddLamps(x: 2.8f, banner: 1, at: [19, 43, 57]);
        // A base at y = 7 equals the portico's height, so the poles stand on its roof, 0.2 behind
        // the front edge.
        foreach (var z in (ReadOnlySpan<float>)[18, 34, 50])
            street.Put(Flags.Flagpole(height: 4), Facing(wall + Portico.Depth - 0.2f, z, y: 7));
        // Has to stay the last step before Bake, so that the colonnade, the offices and the props
        // curve together with the road.
        street.Bend(RoadLayout.RightBend.SidewaysAt);
        return street.Bake();
    }
}
