/*
 * Builds two streets that lead over RoadLayout.Hill. Both lay flat ground first, lift a strip of
 * it with RaiseGround and then add the stepped road, which gets the same hill, with parapets along
 * the raised edge. RaiseGround selects ground by its x range, so the order of the calls and small
 * margins at the strip's edges decide what is lifted. From and To lie equally far from the two
 * ends of the road.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Capital.CapitalStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Capital.Roads;

/// <summary>Roads that climb and descend again.</summary>
public static class Hills
{
    private const float From = 7;
    private const float To = End - From;

    /// <summary>A bridge over the river, with golden statues on its pylons.</summary>
    public static StreetModel BuildRiverBridge()
    {
        const float riverFrom = 17;
        const float riverTo = 55;
        const float riverHalfLength = 34;

        // Keeps the lawn's vertices out of the raised strip.
        const float outside = WalkEdge + 0.02f;
        var street = new CapitalStreet("RiverBridge", seed: 41);
        street.AddEnds(From, To);
        street.AddGround(CapitalGround.Paving, -WalkEdge, -RoadEdge, From, To);
        street.AddGround(CapitalGround.Paving, RoadEdge, WalkEdge, From, To);
        // The lawns, offices and park exist only on the two banks. The pavements above run
        // through, since they also cross the bridge.
        foreach (var (from, to) in ((float, float)[])[(From, riverFrom), (riverTo, To)])
        {
            street.AddGround(CapitalGround.Lawn, LeftWall, -outside, from, to);
            street.AddGround(CapitalGround.Lawn, outside, ParkEdge, from, to);
            street.AddOffices(LeftWall, from, to);
            street.AddPark(from, to);
        }
        // The limit lies between the pavement's edge at WalkEdge and the lawn's at WalkEdge +
        // 0.02, so the pavement rises and the lawn stays level. The river is added afterwards
        // because it passes through the same strip and must not be lifted.
        street.RaiseGround(-WalkEdge - 0.01f, WalkEdge + 0.01f, RoadLayout.Hill);
        street.AddRiver(-riverHalfLength, riverHalfLength, riverFrom, riverTo);
        street.AddOffices(-riverHalfLength, riverFrom, riverTo);
        street.AddOffices(riverHalfLength, riverFrom, riverTo);
        // These two rows close the far bank, from the ends of the river to the backs of the
        // buildings along the road.
        street.AddOfficesAcross(-riverHalfLength, LeftWall - Building.FullDepth, riverTo);
        street.AddOfficesAcross(RightWall + RightRowDepth, riverHalfLength, riverTo);
        street.AddSteppedRoad(RoadLayout.Hill);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            street.Put(new Parapet(RoadLayout.Hill, From, To, CapitalAtlas.Masonry).Build(side), side * WalkEdge, 0, 0);
            // The pylons rise from the water just outside the parapets, so both z values have to
            // lie between riverFrom and riverTo.
            foreach (var z in (ReadOnlySpan<float>)[24, 46])
                street.Put(Monuments.Statue(plinthHeight: 6), Facing(side * (WalkEdge + 0.6f), z, RiverLevel));
            street.AddLamps(side * 2.6f, banner: 0, at: [14, 35, 56]);
        }
        street.PutTrees(ParkTree.Blossom, x: 5.6f, at: [10, 60]);
        street.PutSailBoats((-8, 33), (-11, 47), (9, 38), (13, 49));
        return street.Bake();
    }

    /// <summary>Steps lead over a blossoming knoll with a gate at its top.</summary>
    public static StreetModel BuildTerrace()
    {
        const float gateZ = 34;
        var street = new CapitalStreet("Terrace", seed: 43);
        street.AddSurroundings();
        // Here the strip reaches from the left wall to the park. The margin of 0.01 includes the
        // vertices that lie exactly on its edges.
        street.RaiseGround(LeftWall - 0.01f, ParkEdge + 0.01f, RoadLayout.Hill);
        street.AddSteppedRoad(RoadLayout.Hill);
        // Only the right edge needs a parapet, as the raised ground meets the buildings on the
        // left.
        street.Put(new Parapet(RoadLayout.Hill, From, To, CapitalAtlas.Masonry).Build(1), ParkEdge, 0, 0);
        // The gate is placed by absolute height, so it needs the hill's height at its own z to
        // stand on the ground.
        var summit = RoadLayout.Hill.HeightAt(gateZ);
        street.Put(new Archway(HalfOpening: 3, Springing: 3.8f, Rise: 2.6f, PierWidth: 1.5f, Depth: 1.4f).Build(), 0, summit, gateZ);
        street.PutTrees(ParkTree.White, x: -5, at: [8, 17, 27, 44, 53, 62]);
        street.PutTrees(ParkTree.Blossom, x: 4.9f, at: [6, 16, 27, 43, 54]);
        foreach (var x in (ReadOnlySpan<float>)[-3.1f, 3.4f])
        {
            street.PutDetails(Planting.Topiary(), x, at: [10, 15, 20, 50, 55, 60]);
            // The beds cover 25 to 32 and 38 to 45, which leaves the gate at 34 free.
            street.PutDetails(Planting.TulipBed(length: 7, width: 0.8f), x, at: [25, 38]);
        }
        return street.Bake();
    }
}
