/*
 * Composes three variants of a wide road over water: with lamps and pennants, with trees and a
 * gateway, and with a bend. Begin lays out what they share and returns the street unbaked. Each
 * variant then adds the islands and its own decoration and calls Bake last. The road's width comes
 * from RideLayout, and the parapets, lamps, trees and masts follow from it.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The wide road for cars across open water, with the city on the left and islands on the right.</summary>
public static class Causeway
{
    private const float RoadEdge = RideLayout.HalfWidth;
    /// <summary>
    /// The outer edge of the pale band beside the road, where the parapet stands. The lamps at Edge
    /// - 0.45 are in the middle of this band.
    /// </summary>
    private const float Edge = RoadEdge + 0.9f;
    /// <summary>
    /// The water ends at these x positions, and the rows of houses start there.
    /// </summary>
    private const float City = -24;
    private const float Islands = 30;

    public static StreetModel BuildOpen()
    {
        var street = Begin("Causeway", seed: 149);
        AddIslands(street);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        foreach (var z in (ReadOnlySpan<float>)[8, 26, 44, 62])
            street.Put(StreetLamp.Build(), side * (Edge - 0.45f), 0, z);
        AddPennants(street, 17);
        AddPennants(street, 53);
        return street.Bake();
    }

    public static StreetModel BuildPlanted()
    {
        var street = Begin("TreeCauseway", seed: 151);
        AddIslands(street);
        // The trees stand outside the parapets and leave a gap from z = 21 to 49 for the gateway
        // at 35. The yaw depends on z, so the shared crown does not look the same from one tree to
        // the next.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        foreach (var z in (ReadOnlySpan<float>)[7, 21, 49, 63])
            street.PutTree(side * (Edge + 1.1f), z, yaw: z * 13);
        street.Put(Gateway.Build(), Pose.At(0, 0, 35, scale: 1.4f));
        return street.Bake();
    }

    public static StreetModel BuildBend()
    {
        var street = Begin("CausewayBend", seed: 157);
        AddIslands(street);
        foreach (var z in (ReadOnlySpan<float>)[5, 19, 33, 47, 61])
            street.Put(StreetLamp.Build(), Edge - 0.45f, 0, z);
        AddPennants(street, 26);
        // The street is laid out straight, so the bend comes after all pieces are in place and
        // before Bake.
        street.Bend(RideLayout.Bend.SidewaysAt);
        return street.Bake();
    }

    private static LagoonStreet Begin(string name, int seed)
    {
        const float end = LagoonStreet.End;
        var street = new LagoonStreet(name, seed);
        street.AddWideRoad(RoadEdge);
        street.AddPaleBand(-Edge, -RoadEdge, 0, end, height: 0);
        street.AddPaleBand(RoadEdge, Edge, 0, end, height: 0);
        // The side, -1 or 1, both selects the parapet's build and puts it on the left or right
        // edge.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            street.Put(new Parapet(StreetCourse.Straight, 0, end, LagoonAtlas.Masonry) { HasPiers = false }.Build(side), side * Edge, 0, 0);
        street.AddWater(City, -Edge, 0, end);
        street.AddWater(Edge, Islands, 0, end);
        street.AddRowAtWater(Pose.At(City, 0, 0), end, 10, 13);
        return street;
    }

    private static void AddIslands(LagoonStreet street)
    {
        // Mirrored, so that the houses on the islands face the road.
        street.AddRowAtWater(Pose.Mirrored * Pose.At(Islands, 0, 0), LagoonStreet.End, 7, 9);
        // The yaw of z * 7 scatters the boats: 112 degrees at z = 16 and 210 at z = 30.
        foreach (
            var (x, z, boat) in ((float, float, Boat)[])
                [(-12, 16, Boats.White), (11, 30, Boats.Blue), (18, 52, Boats.Teal), (-16, 58, Boats.Blue)]
        )
            street.PutBoat(boat, x, z, yaw: z * 7);
    }

    /// <summary>Hangs pennants between two masts.</summary>
    private static void AddPennants(LagoonStreet street, float z)
    {
        // The right mast stands 1 m further along the road, so the line crosses at a slight angle.
        // Both ends of the line are the mast tops.
        Vector3[] tops = [new(-Edge, 6.6f, z), new(Edge, 6.6f, z + 1)];
        var masts = new MeshBuilder();
        foreach (var top in tops)
        {
            // The mast rises from y = 0 straight below its top and narrows from 0.1 to 0.06.
            masts.AddTube([top with { Y = 0 }, top], t => 0.1f - 0.04f * t, 6, LagoonColors.Trim);
            masts.AddBall(top, new(0.16f), StreetColors.Gold, 6, 4);
        }
        street.Put(masts.Add(Pennants.Build(new(tops[0], tops[1], 0.9f))));
    }
}
