/*
 * Builds a road that splits in two around a stone head. The left and right branches are made as
 * separate streets along a straight z axis, each with only its outer side and some planting
 * towards the middle, and are then bent apart by the same parting curve with opposite signs. The
 * main street takes in both unbaked, fills the wedge between them and is baked once, with one exit
 * on each side.
 */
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
        // The spring must be added before the bend, so that its rocks move with the branch.
        AddSpring(branch);
        branch.Bend(z => -ForkLayout.PartingAt(z));
        return branch;
    }

    /// <summary>Adds rocks at the end of the left branch, from which the stream of the next road springs.</summary>
    private static void AddSpring(JungleStreet branch)
    {
        foreach (var (x, height) in ((float, float)[])[(5.4f, 0.6f), (7, 0.95f), (8.8f, 0.75f), (10.6f, 0.98f)])
            branch.PutBoulder(new(x, 0, End - 0.2f), new(1.2f, height, 1.1f));
    }

    private static JungleStreet BuildRight()
    {
        var branch = new JungleStreet("Right", seed: 71);
        branch.AddRightSide();
        branch.AddTerrace(WideFrom, End);
        branch.PutPalms(x: 4.3f, foot: 0, 20, 50);
        // The curve is used as it is here and negated for the left branch, which keeps the fork
        // symmetrical.
        branch.Bend(ForkLayout.PartingAt);
        return branch;
    }

    private static void AddMiddle(JungleStreet street)
    {
        const int strips = 4;
        const float idolScale = 2.3f;
        for (var strip = 0; strip < strips; strip++)
        {
            // Maps the strip to fractions of the half gap from -1 to 1. With four strips, strip 0
            // covers -1 to -0.5 and strip 3 covers 0.5 to 1, so neighbours share an edge.
            var (left, right) = (strip * 2f / strips - 1, (strip + 1) * 2f / strips - 1);
            street.AddLawn(z => left * HalfGapAt(z), z => right * HalfGapAt(z), from: 25, End);
        }
        street.Put(Monuments.BuildHead(), Pose.At(0, 0, ForkLayout.DividerFrom + idolScale, scale: idolScale));
        // With a half width of 5.2, the front of the pyramid is 8.8 behind the start of the
        // divider, which leaves room for the head.
        street.PutPyramid(new(HalfWidth: 5.2f, Tiers: 5, TierHeight: 2.2f), 0, 0, ForkLayout.DividerFrom + 14);
        street.PutBraziers(x: -2.7f, ForkLayout.DividerFrom);
        street.PutBraziers(x: 2.7f, ForkLayout.DividerFrom);

        // Where the branches still overlap the difference is negative. The limit of 0 lets the
        // lawn shrink to a line there instead of turning inside out.
        static float HalfGapAt(float z) => MathF.Max(0, ForkLayout.PartingAt(z) - RoadEdge);
    }
}
