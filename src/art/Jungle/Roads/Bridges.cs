/*
 * Assembles two streets whose middle part runs over a bridge instead of solid ground. Each lays
 * the road with its bridge, adds the ordinary left and right sides only before and after the gap,
 * and fills the gap with water, rock or forest of its own. The bounds from and to must therefore
 * be the same for the road, the sides and the filling, or holes and overlaps appear at the ends of
 * the bridge.
 */
using Talvo.Art.Jungle.Props;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;
using static Talvo.Art.Streets.StreetBuilder;

namespace Talvo.Art.Jungle.Roads;

/// <summary>Roads on planks.</summary>
public static class Bridges
{
    /// <summary>A rope bridge across a ravine into which the stream falls.</summary>
    public static StreetModel BuildRopeBridge()
    {
        const float from = 16;
        const float to = 54;
        // Heights are relative to the road at y = 0, so the river lies 9 below it. The cliff is a
        // distance to either side.
        const float river = -9;
        const float cliff = 24;
        const float boulderCenter = river + 3;

        // Distance from a cliff to the backdrop behind it, which reaches below its top.
        const float margin = 0.5f;
        var street = new JungleStreet("RopeBridge", seed: 23);
        street.AddRoadWithBridge(StreetCourse.Straight, from, to, postFoot: -0.4f);
        foreach (var (near, far) in ((float, float)[])[(0, from), (to, End)])
        {
            street.AddLeftSide(near, far);
            street.AddRightSide(near, far);
        }
        // The water runs 2 past the cliff face at the far end, so no gap shows at its foot.
        street.AddPool(-cliff, cliff, river, from, to + 2);
        // The far cliff comes in two parts. Left of the near bank it reaches up to y = 0; right of
        // it, it stops at the water level, where the stream spills over.
        street.Put(Walls.BuildFront(-cliff, NearBank, -river, JungleAtlas.Rock, tileLength: 9), 0, river, to);
        street.Put(Walls.BuildFront(NearBank, cliff, WaterLevel - river, JungleAtlas.Rock, tileLength: 9), 0, river, to);
        street.AddForestAcross(-cliff, LeftForest - ForestDepth, foot: 0, to + margin);
        street.AddForestAcross(RightForest + ForestDepth, cliff, foot: 0, to + margin);
        // The sheet is as high as the drop from the stream to the river and spans x = 4.4 to 11.4.
        // The two boulders below stand at its edges.
        street.AddWaterfall(lip: new(7.9f, WaterLevel, to), width: 7, height: WaterLevel - river);
        foreach (var x in (ReadOnlySpan<float>)[4.2f, 12])
            street.PutBoulder(new(x, river / 2, to - 0.9f), new(1.2f, 4.4f, 1.8f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The strip is modelled for the left side only, and the right side gets its mirror
            // image.
            var wall = Walls.BuildStrip(
                new(margin - cliff, river),
                new(margin - cliff, 0),
                from,
                to,
                JungleAtlas.Rock,
                Color.White,
                tileLength: 9
            );
            street.Put(wall, side < 0 ? Matrix4x4.Identity : Pose.Mirrored);
            street.AddBackdrop(side * cliff, foot: 0, from, to + margin);
            foreach (var (x, top, z) in ((float, float, float)[])[(11, 1, 27), (15, 6, 38), (16, 8, 52)])
            {
                // The radius is 15% more than the distance from centre to top, so the crown sits
                // around the tip instead of on it. With top = 1 the radius is 7 * 1.15 = 8.05 and
                // the tip is at 2.05, inside a crown that reaches 3.2. The shift by side * 2
                // staggers the two walls by 4 m.
                street.PutBoulder(new(side * x, boulderCenter, z + side * 2), new(3.4f, (top - boulderCenter) * 1.15f, 4.5f));
                street.PutCrown(new(side * x, top - 0.2f, z + side * 2), new(3.7f, 2.4f, 4.2f));
            }
            // The main cables hang between the gates at the height of their clearance. They are
            // long and sag by 5.7, hence the 12 sections.
            street.Put(
                Woodwork.BuildCable(
                    new(new(side * 2.9f, Monuments.GateClearance, from), new(side * 2.9f, Monuments.GateClearance, to), Sag: 5.7f),
                    sections: 12
                )
            );
        }
        street.Put(Monuments.BuildGate(), 0, 0, from - 0.8f);
        street.Put(Monuments.BuildGreatGate(), 0, 0, to + 0.8f);
        street.PutPalms(x: -5.6f, TerraceHeight, 8, 62);
        return street.Bake();
    }

    /// <summary>A boardwalk that climbs over a lily pond with trees in the water.</summary>
    public static StreetModel BuildBoardwalk()
    {
        const float from = 7;
        // Leaves the same length of solid ground at both ends.
        const float to = End - from;
        var street = new JungleStreet("Boardwalk", seed: 29);
        // The posts reach down to the water, and the course lifts the deck over the pond.
        street.AddRoadWithBridge(RoadLayout.Hill, from, to, postFoot: WaterLevel);
        foreach (var (near, far) in ((float, float)[])[(0, from), (to, End)])
        {
            street.AddLeftSide(near, far);
            street.AddRightSide(near, far);
        }
        street.AddPool(LeftForest - ForestDepth, RightForest + ForestDepth, WaterLevel, from, to);
        street.AddEmbankment(LeftForest - ForestDepth, NearBank, to);
        street.AddForest(LeftForest, WaterLevel, from, to);
        street.AddForest(RightForest, WaterLevel, from, to);
        // The trees across the far end begin at the far bank, which leaves the stream open between
        // the embankment and them.
        street.AddForestAcross(FarBank, RightForest + ForestDepth, WaterLevel, to);
        street.PutGiantTree(x: -5.8f, foot: 0, z: 16, JungleColors.Leaves[0]);
        street.PutGiantTree(x: 7.6f, foot: 0, z: 52, JungleColors.PinkCrown);
        // The head is sunk 1.4 and tilted, so that it looks half drowned.
        street.Put(Monuments.BuildHead(), Pose.At(-5.6f, -1.4f, 42, yaw: -20, roll: -10, scale: 2.1f));
        street.Put(Woodwork.BuildStiltHut(JungleColors.Gold), Pose.At(6, WaterLevel, 32, yaw: 20, scale: 1.2f));
        street.AddWaterLilies(left: -7, right: -3.6f, from, to, spacing: 6);
        street.AddWaterLilies(left: 3.2f, right: 8, from, to, spacing: 5);
        return street.Bake();
    }
}
