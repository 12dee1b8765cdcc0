/*
 * Builds a street that splits around a domed memorial. Each branch is laid out as a straight
 * CapitalStreet with one built-up side, then bent along ForkLayout.PartingAt, negated for the left
 * one. Build adds both branches to a parent street, then places what lies between them in the
 * parent's own coordinates and bakes the result.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Roads;

/// <summary>The road forks at a small domed memorial.</summary>
public static class MemorialFork
{
    private const float MemorialRadius = 3.1f;

    public static StreetModel Build()
    {
        var street = new CapitalStreet("MemorialFork", seed: 59);
        street.Add(BuildLeft());
        street.Add(BuildRight());
        street.AddForkedRoad();
        street.AddForkIsland();
        // The centre lies one radius past DividerFrom, so the memorial's near edge touches the
        // start of the divider.
        street.Put(
            new Rotunda(MemorialRadius, ColumnHeight: 4.6f, DomeRise: 0.85f, Color.Hex("7FC4C9")).Build(),
            0,
            0,
            ForkLayout.DividerFrom + MemorialRadius
        );
        street.PutDetails(Planting.TulipBed(length: 4, width: 2), x: 0, at: 32);
        // Trees stand 5 units inside each branch's offset at that z, so they follow the curve
        // although the parent street itself is not bent.
        foreach (var (side, z) in ((float, float)[])[(-1, 49), (-1, 56), (-1, 63), (1, 49), (1, 56)])
            street.PutTrees(ParkTree.Blossom, side * (ForkLayout.PartingAt(z) - 5), z);
        AddHeadHouse(street);
        return street.Bake(-ForkLayout.Exit, ForkLayout.Exit);
    }

    /// <summary>Adds a house in front of the two rows that stand back to back between the following roads.</summary>
    private static void AddHeadHouse(CapitalStreet street)
    {
        const float length = 8;
        const float between = (CapitalStreet.LeftWall + CapitalStreet.RightWall) / 2;
        // Each half has half the full depth, so the mirrored pair adds up to one building of
        // FullDepth.
        var half = new Building(Facade: 0, length, Height: 14.2f) { Depth = Building.FullDepth / 2 };
        var front = Pose.At(half.Depth, 0, 0);
        foreach (var side in (ReadOnlySpan<Matrix4x4>)[front, front * Pose.Mirrored])
            street.Put(half.Build(), side * Pose.At(between, 0, CapitalStreet.End - length));
    }

    private static CapitalStreet BuildLeft()
    {
        var street = new CapitalStreet("Left", seed: 61);
        street.AddLeftSide();
        street.PutTrees(ParkTree.Green, x: -5, at: [10, 28, 46, 62]);
        street.PutDetails(Planting.Hedge(length: 10), x: -3.3f, at: [5, 22, 39, 55]);
        // Bend comes after all placing, because the x values above are those of a straight street.
        street.Bend(z => -ForkLayout.PartingAt(z));
        return street;
    }

    private static CapitalStreet BuildRight()
    {
        var street = new CapitalStreet("Right", seed: 67);
        street.AddRightSide();
        street.PutTrees(ParkTree.Green, x: 5, at: [10, 28, 46, 62]);
        street.AddLamps(x: 2.8f, banner: 0, at: [6, 20, 37, 54]);
        street.Bend(ForkLayout.PartingAt);
        return street;
    }
}
