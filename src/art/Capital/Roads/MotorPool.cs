/*
 * Builds a street with a temple on the left and a paved forecourt with a garage on the right. The
 * forecourt fills the stretch of RideLayout's platform, and From and To also place the verge,
 * paving, hedge and garage, so these stay joined when the platform moves. BuildGarage models the
 * garage around its own origin, and Build puts it at the far end of the forecourt.
 */
using Talvo.Art.Capital.Props;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Capital.CapitalStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Capital.Roads;

/// <summary>The agency's garage, where the agent's car waits on a forecourt beside the road.</summary>
public static class MotorPool
{
    private const float From = RideLayout.PlatformFrom;
    private const float To = RideLayout.PlatformTo;

    public static StreetModel Build()
    {
        var street = new CapitalStreet("MotorPool", seed: 83);
        street.AddRoad();
        street.AddLeftSide(to: 20);
        // The temple takes z 20 to 32, exactly the gap between the two AddLeftSide calls. Changing
        // its length means changing the second call as well.
        street.AddTemple(from: 20, length: 12);
        street.AddLeftSide(from: 32);
        street.AddRightVerge(to: From);
        // Fills the gap that the two verge calls leave between From and To.
        street.AddGround(CapitalGround.Paving, RoadEdge, ParkEdge, From, To);
        street.AddRightVerge(from: To);
        street.AddPark();
        // The garage's front lies at its local z 0, so at To it closes off the forecourt and faces
        // back along it.
        street.Put(BuildGarage(), WalkEdge - 0.2f, 0, To);
        street.PutDetails(Furniture.Signpost(CapitalAtlas.CarSign), x: 3.5f, at: [16, From - 2]);
        street.PutDetails(Planting.Hedge(To - From), x: ParkEdge, at: From);
        street.PutTrees(ParkTree.Blossom, x: 6.2f, at: [7, 20]);
        street.PutTrees(ParkTree.Blossom, x: -5, at: [8, 40, 51, 62]);
        street.PutDetails(Planting.Hedge(length: 9), x: -3.4f, at: [6, 36, 53]);
        street.AddBunting(z: 25);
        return street.Bake();
    }

    /// <summary>A brick garage with a lit doorway that faces the runner. It extends from the origin towards +x and +z.</summary>
    private static MeshBuilder BuildGarage()
    {
        const float width = 5;
        const float depth = 5;
        const float height = 5.4f;
        const float doorHeight = 2.9f;
        const float jamb = 0.45f;
        const float signSize = 1.9f;
        // Puts the sign at 3.35 to 5.25, above the door surround that ends at 3.125 and below the
        // wall's top at 5.4.
        const float signBottom = doorHeight + jamb;
        var garage = new MeshBuilder();
        garage.AddBox(Vector3.Zero, new(width, height, depth), CapitalColors.Brick.Lighter(0.15f).Emissive(0.35f), CapitalAtlas.Masonry);
        garage.AddBeveledBox(new(-0.2f, height, -0.3f), new(width + 0.2f, height + 0.4f, depth), bevel: 0.08f, CapitalColors.Stone);
        // The front is layered towards the runner: wall at 0, surround at -0.05, doorway and sign
        // at -0.1. The doorway covers all but 0.225 of the surround at its sides and top.
        garage.AddFront(jamb / 2, width - jamb / 2, bottom: 0, top: doorHeight + jamb / 2, z: -0.05f, CapitalColors.Stone, UvArea.Plain);
        garage.AddFront(
            jamb,
            width - jamb,
            bottom: 0,
            top: doorHeight,
            z: -0.1f,
            CapitalColors.Lamplight.Emissive(0.7f),
            CapitalAtlas.Tiles
        );
        garage.AddSign(
            new((width - signSize) / 2, signBottom),
            new((width + signSize) / 2, signBottom + signSize),
            z: -0.1f,
            CapitalAtlas.CarSign
        );
        return garage;
    }
}
