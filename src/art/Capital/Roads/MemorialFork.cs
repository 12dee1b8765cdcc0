using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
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
        street.Put(
            new Rotunda(MemorialRadius, ColumnHeight: 4.6f, DomeRise: 0.85f, Color.Hex("7FC4C9")).Build(),
            0,
            0,
            ForkLayout.DividerFrom + MemorialRadius
        );
        street.PutDetails(Planting.TulipBed(length: 4, width: 2), x: 0, at: 32);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        foreach (var z in (ReadOnlySpan<float>)[49, 56, 63])
            street.PutTrees(ParkTree.Blossom, side * (ForkLayout.PartingAt(z) - 5), z);
        return street.Bake(-ForkLayout.Exit, ForkLayout.Exit);
    }

    private static CapitalStreet BuildLeft()
    {
        var street = new CapitalStreet("Left", seed: 61);
        street.AddLeftSide();
        street.PutTrees(ParkTree.Green, x: -5, at: [10, 28, 46, 62]);
        street.PutDetails(Planting.Hedge(length: 10), x: -3.3f, at: [5, 22, 39, 55]);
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
