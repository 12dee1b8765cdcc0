/*
 * Composes a lane whose middle part, from From to To, has a garden wall on both sides instead of
 * houses and canal. Rows of houses stand further back, and AddGardens fills the space between them
 * and the walls. Both walls and both back rows share one length, To - From = 52 m, so they end
 * together.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>A lane between garden walls, with trees behind them and gateways across it.</summary>
public static class GardenLane
{
    private const float From = 8;
    private const float To = 60;
    private const float RightWall = 3.7f;
    private const float WallHeight = 2.6f;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("GardenLane", seed: 107);
        street.AddRoad();
        street.AddPavement();
        // Ordinary houses line the left side only before and after the gardens. The later row
        // shows its end to the gardens and so begins at a corner.
        street.AddLeftHouses(0, From);
        street.AddLeftHouses(To, LagoonStreet.End, beginsAtCorner: true);
        street.AddCanalEnds(From, To);
        street.AddPaleBand(LagoonStreet.QuayEdge, RightWall, From, To, height: 0);
        street.Put(GardenWall.Build(To - From, WallHeight), LagoonStreet.LeftWall, 0, From);
        street.Put(GardenWall.Build(To - From, WallHeight), Pose.Mirrored * Pose.At(RightWall, 0, From));
        // The gardens are 7 m deep on the left and 6 m on the right. AddGardens uses the same
        // depths for its paving, so change them together.
        street.AddRow(Pose.At(LagoonStreet.LeftWall - 7, 0, From), To - From, 10, 12);
        street.AddRow(Pose.Mirrored * Pose.At(RightWall + 6, 0, From), To - From, 9, 10.5f);
        AddGardens(street);
        foreach (var z in (ReadOnlySpan<float>)[16, 50])
            street.Put(Gateway.Build(), 0, 0, z);
        street.AddLights(33, 6);
        return street.Bake();
    }

    private static void AddGardens(LagoonStreet street)
    {
        street.AddPaving(LagoonStreet.LeftWall - 7, LagoonStreet.LeftWall, From, To);
        street.AddPaving(RightWall, RightWall + 6, From, To);
        // The step runs across the near end of the right garden, at z = From.
        street.AddStep(RightWall, RightWall + 6, From);
        // The trees stand between the walls and the back rows. Multiplying z by 31 turns each one
        // differently: 434 degrees, or 74, at z = 14.
        foreach (var (x, z) in ((float, float)[])[(-6.6f, 14), (-7, 27), (-6.4f, 41), (-6.8f, 54), (6.4f, 21), (6.2f, 35), (6.5f, 46)])
            street.PutTree(x, z, yaw: z * 31);
        foreach (var z in (ReadOnlySpan<float>)[13, 23, 31, 39, 47, 57])
            street.PutPlantPot(-3.72f, z);
    }
}
