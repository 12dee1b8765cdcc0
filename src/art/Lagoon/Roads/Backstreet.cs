/*
 * Composes the street on a LagoonStreet with a fixed seed and bakes it into the model. The shared
 * parts come first, then AddRightHouses closes the right side between From and To with houses
 * around a small court, and AddShopFronts dresses the left side. Things that hang across the
 * street span from LeftWall to RightWall, so they follow if a wall moves.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>A narrow, half-shaded street with houses on both sides, an overpass and washing lines.</summary>
public static class Backstreet
{
    private const float From = 8;
    private const float To = 60;

    /// <summary>The houses on the right replace the canal.</summary>
    private const float RightWall = 3.7f;

    /// <summary>
    /// Between these z positions the right row steps back 5 m and leaves room for a court with a
    /// tree.
    /// </summary>
    private const float CourtFrom = 32;
    private const float CourtTo = 41;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Backstreet", seed: 41);
        street.AddRoad();
        street.AddPavement();
        street.AddLeftHouses();
        // Only the stretches outside From and To keep the canal, which is why both mooring posts
        // stand at z = 4 and 64.
        street.AddCanalEnds(From, To);
        street.AddMooring([(4, 0), (64, 1)]);
        AddRightHouses(street);
        street.Put(new Overpass(3, RightWall - LagoonStreet.LeftWall, 3.4f).Build(), LagoonStreet.LeftWall, 0, 20);
        // Each line runs slightly askew: it ends 1.5 m further along the street and 0.3 m lower on
        // the right.
        foreach (var (z, height) in ((float, float)[])[(13, 9), (30, 8.6f), (47, 8.8f), (55, 8.5f)])
            street.Put(
                Laundry.Build(new(new(LagoonStreet.LeftWall, height, z), new(RightWall, height - 0.3f, z + 1.5f), 0.6f), street.Random)
            );
        AddShopFronts(street);
        return street.Bake();
    }

    private static void AddRightHouses(LagoonStreet street)
    {
        street.AddPaleBand(LagoonStreet.QuayEdge, RightWall, From, To, height: 0);
        // Mirroring turns a row that is made for the left side to face the street from the right.
        // This one is 24 m long and the one behind the court 19 m.
        street.AddRow(Pose.Mirrored * Pose.At(RightWall, 0, From), CourtFrom - From, 8.8f, 10.4f, beginsAtCorner: true);
        street.AddRow(Pose.Mirrored * Pose.At(RightWall, 0, CourtTo), To - CourtTo, 8.8f, 10.4f, beginsAtCorner: true);
        // The back of the court is a row of 9 m, exactly the gap between the other two.
        street.AddRow(Pose.Mirrored * Pose.At(RightWall + 5, 0, CourtFrom), CourtTo - CourtFrom, 10, 10.6f);
        street.AddKerb(RightWall, RightWall + LagoonStreet.KerbWidth, CourtFrom, CourtTo);
        street.AddPaving(RightWall + LagoonStreet.KerbWidth, RightWall + 5, CourtFrom, CourtTo);
        street.PutTree(RightWall + 2.4f, (CourtFrom + CourtTo) / 2);
    }

    private static void AddShopFronts(LagoonStreet street)
    {
        foreach (var (z, kind) in ((float, int)[])[(6, 0), (14, 2), (29, 1), (38, 0), (52, 2), (62, 1)])
            street.AddAwning(kind, z);
        street.AddBalcony(2.4f, 6.2f, 34);
        street.AddBalcony(2.2f, 6.2f, 50);
        foreach (var z in (ReadOnlySpan<float>)[3.5f, 10, 18, 26, 35, 44, 57])
            street.PutPlantPot(-3.72f, z);
        street.PutOnPavement(CafeTable.Build(Color.Hex("FF6B57")), -3.35f, 41);
    }
}
