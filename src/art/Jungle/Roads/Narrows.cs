/*
 * Builds two streets with tall shapes close to the road. The gorge replaces part of the left side
 * with low ground and lines both sides with overlapping boulders, while the hall keeps the usual
 * sides and sets rows of stonework across the road at a fixed distance. Both take sizes from the
 * random numbers of the street, so the order of the draws affects the result.
 */
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Jungle.Roads;

/// <summary>Roads that are closed in on both sides.</summary>
public static class Narrows
{
    /// <summary>A gorge between sandstone cliffs, with two natural arches.</summary>
    public static StreetModel BuildGorge()
    {
        const float from = 10;
        const float to = 60;
        var street = new JungleStreet("Gorge", seed: 31);
        street.AddRoad();
        street.AddLeftSide(0, from);
        // Between the bounds there is no terrace. Lawn, ground cover and backdrop join up from the
        // road to the forest line, behind the cliff.
        street.AddLawn(TerraceWall - 2, -RoadEdge, from, to);
        street.AddGroundCover(LeftForest, TerraceWall - 2, height: 0, from, to);
        street.AddBackdrop(LeftForest, foot: 0, from, to);
        street.AddLeftSide(to);
        street.AddRightSide();
        foreach (var (x, height) in ((float, float)[])[(-6.8f, 9), (7.2f, 6.5f)])
        foreach (var z in street.Spread(from, to, spacing: 5.5f))
        {
            // The length of 4 to either side exceeds the spacing of 5.5 between centres when
            // doubled, so neighbouring rocks merge into a wall. On the left, the height varies
            // between 7.2 and 10.35.
            var radii = new Vector3(street.Random.Between(2.4f, 3), height * street.Random.Between(0.8f, 1.15f), 4);
            street.PutBoulder(new(x, 2.5f, z), radii);
            // The crown follows the random height of its rock and sits a little below the tip.
            street.PutCrown(new(x, 2.5f + radii.Y * 0.85f, z), new(2.6f, 1.4f, 2.6f));
        }
        foreach (var z in (ReadOnlySpan<float>)[24, 48])
        {
            // The arch spans from cliff to cliff, and its underside is at 8.6 - 1.6 = 7 above the
            // middle of the road. The liana hangs 0.6 in front of it.
            street.PutBoulder(new(0, 8.6f, z), new(7, 1.6f, 1.8f));
            street.AddLiana(z - 2.4f);
        }
        street.AddFerns(x: -3.5f, from, to, spacing: 6);
        street.PutBraziers(x: -2.95f, 16, 36, 56);
        return street.Bake();
    }

    /// <summary>A roofless hall of pillars and lintels.</summary>
    public static StreetModel BuildPillaredHall()
    {
        const float bay = 8;
        var street = WithBothSides("PillaredHall", seed: 37);
        // Even rows are gates, at z = 10, 26, 42 and 58. Odd rows are pairs of free pillars, at
        // 18, 34 and 50.
        for (var row = 0; row < 7; row++)
        {
            var z = 10 + row * bay;
            if (row % 2 == 0)
            {
                street.Put(Monuments.BuildGate(clearance: 5.8f), 0, 0, z);
                // Only even rows get here, so the remainder by 4 alternates the side: rows 0 and 4
                // have the greenery on the left, rows 2 and 6 on the right.
                street.PutCrown(new(row % 4 == 0 ? -2.8f : 2.6f, 7.4f, z), new(1.9f, 0.9f, 1.2f));
                continue;
            }
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The height is drawn once for each pillar, and its fire bowl stands on top at the
                // same height.
                var height = street.Random.Between(2.2f, 3.6f);
                street.Put(Monuments.BuildPillar(width: 1, height), side * 3.3f, 0, z);
                street.PutDetail(Monuments.BuildFireBowl(), Pose.At(side * 3.3f, height, z, scale: 1.3f));
            }
        }
        street.PutPalms(x: -6, TerraceHeight, 22, 46);
        street.PutPalms(x: FarBank, foot: 0, 30);
        return street.Bake();
    }
}
