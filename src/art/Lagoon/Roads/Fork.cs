/*
 * Composes a fork from two branches that are each laid out as a straight street. BuildLeft and
 * BuildRight bend theirs by the same amount in opposite directions, and Build merges them into one
 * street. The road is added there once, for both branches. AddMiddle then fills the wedge between
 * them with paving, a house and a tower, using the same PartingAt curve, so the pieces meet.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Streets.ForkLayout;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The street forks at a narrow house with a tower.</summary>
public static class Fork
{
    private const float InnerRightWall = 3.7f;

    /// <summary>From here on, houses of full depth fit between the branches.</summary>
    private const float WideFrom = 58;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Fork", seed: 97);
        street.Add(BuildLeft());
        street.Add(BuildRight());
        street.AddForkedRoad();
        AddMiddle(street);
        // The model has two exits, one on each side of the centre line.
        return street.Bake(-Exit, Exit);
    }

    private static LagoonStreet BuildLeft()
    {
        const float canalFrom = 62;
        var street = new LagoonStreet("Left", seed: 101);
        street.AddPavement();
        street.AddLeftHouses();
        // Up to WideFrom the houses are only 1.2 m deep, because the right branch has a row back
        // to back with this one.
        street.AddRow(Pose.Mirrored * Pose.At(InnerRightWall, 0, DividerFrom), WideFrom - DividerFrom, 9, 10, depth: 1.2f);
        street.AddRow(Pose.Mirrored * Pose.At(InnerRightWall, 0, WideFrom), canalFrom - WideFrom, 9, 10);
        street.AddPaleBand(LagoonStreet.RoadEdge, InnerRightWall, DividerFrom, canalFrom, height: 0);
        street.AddQuay(canalFrom);
        street.AddCanal(canalFrom);
        // The far bank starts 1 m before the canal.
        street.AddFarBank(canalFrom - 1);
        // The position also serves as the awning's kind, cut to a whole number.
        foreach (var z in (ReadOnlySpan<float>)[8, 20, 33, 48, 60])
            street.AddAwning((int)z, z);
        foreach (var z in (ReadOnlySpan<float>)[5, 15, 27, 41, 55])
            street.PutPlantPot(-3.72f, z);
        // Last, because the pieces above are placed as if the street were straight. The minus sign
        // moves this branch to the left.
        street.Bend(z => -PartingAt(z));
        return street;
    }

    private static LagoonStreet BuildRight()
    {
        var street = new LagoonStreet("Right", seed: 103);
        street.AddRow(Pose.At(LagoonStreet.LeftWall, 0, DividerFrom), WideFrom - DividerFrom, 9, 10, depth: 1.2f);
        street.AddRow(Pose.At(LagoonStreet.LeftWall, 0, WideFrom), LagoonStreet.End - WideFrom, 9, 10);
        // The pavement is on the inner side of this branch, so it starts only at the divider.
        street.AddPavement(DividerFrom);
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

    private static void AddMiddle(LagoonStreet street)
    {
        // Half the width between the two roads at z. It is zero until each branch has moved
        // sideways by more than RoadEdge, so the paving starts as a point.
        var inner = (float z) => MathF.Max(0, PartingAt(z) - LagoonStreet.RoadEdge);
        const int strips = 5;
        for (var strip = 0; strip < strips; strip++)
        {
            // Splits the width from -1 to 1 into five equal strips: the first runs from -1 to -0.6
            // and the last from 0.6 to 1.
            var (near, far) = (strip * 2f / strips - 1, (strip + 1) * 2f / strips - 1);
            street.AddPaving(z => near * inner(z), z => far * inner(z), 20, DividerFrom);
        }
        // The inner walls of both branches after bending, at the divider. The narrow house fills
        // the space between them, so left must be smaller than right.
        var (left, right) = (InnerRightWall - PartingAt(DividerFrom), LagoonStreet.LeftWall + PartingAt(DividerFrom));
        // Turned by 90 degrees, the house runs from left to right and faces the oncoming road.
        street.Put(new House(3, right - left, 9.5f) { Depth = 3 }.Build(), Pose.At(left, 0, DividerFrom - 0.1f, yaw: 90));
        street.Put(new Campanile(11, 2.6f).Build(), (left + right) / 2, 0, DividerFrom + 3);
    }
}
