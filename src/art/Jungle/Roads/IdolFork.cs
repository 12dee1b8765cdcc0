using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The road forks at a giant stone head in front of a pyramid.</summary>
public static class IdolFork
{
    /// <summary>From here on, a terrace and a tree line fit between the branches.</summary>
    private const float WideFrom = 56;

    public static StreetModel Build()
    {
        var street = new JungleStreet("IdolFork", seed: 61);
        street.AddForkedRoad();
        street.Add(BuildLeft());
        street.Add(BuildRight());
        AddMiddle(street);
        return street.Bake(-ForkLayout.Exit, ForkLayout.Exit);
    }

    private static JungleStreet BuildLeft()
    {
        var branch = new JungleStreet("Left", seed: 67);
        branch.AddLeftSide();
        branch.AddForest(RightForest, foot: 0, WideFrom, End);
        branch.PutPalms(x: -5.6f, TerraceHeight, 12, 44);
        branch.AddFerns(x: 3.85f, from: ForkLayout.DividerFrom + 4, End, spacing: 7);
        branch.Bend(z => -ForkLayout.PartingAt(z));
        return branch;
    }

    private static JungleStreet BuildRight()
    {
        var branch = new JungleStreet("Right", seed: 71);
        branch.AddRightSide();
        branch.AddTerrace(WideFrom, End);
        branch.PutPalms(x: 4.3f, foot: 0, 20, 50);
        branch.Bend(ForkLayout.PartingAt);
        return branch;
    }

    private static void AddMiddle(JungleStreet street)
    {
        const int strips = 4;
        const float idolScale = 2.3f;
        for (var strip = 0; strip < strips; strip++)
        {
            var (left, right) = (strip * 2f / strips - 1, (strip + 1) * 2f / strips - 1);
            street.AddLawn(z => left * HalfGapAt(z), z => right * HalfGapAt(z), from: 25, End);
        }
        street.Put(Monuments.BuildHead(), Pose.At(0, 0, ForkLayout.DividerFrom + idolScale, scale: idolScale));
        street.PutPyramid(new(HalfWidth: 5.2f, Tiers: 5, TierHeight: 2.2f), 0, 0, ForkLayout.DividerFrom + 14);
        street.PutBraziers(x: -2.7f, ForkLayout.DividerFrom);
        street.PutBraziers(x: 2.7f, ForkLayout.DividerFrom);

        static float HalfGapAt(float z) => MathF.Max(0, ForkLayout.PartingAt(z) - RoadEdge);
    }
}
