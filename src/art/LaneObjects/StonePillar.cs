/*
 * Stacks the pillar from the ground up in one mesh: a bevelled base, a smooth lathe column that
 * starts at the base's top, a ball, and the avoid board just in front of the base.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Unbreakable obstacle to avoid: a stone pillar with a golden ball, behind a sign.</summary>
public static class StonePillar
{
    public static MeshBuilder Build()
    {
        var pillar = new MeshBuilder();
        var stone = Color.Hex("F3E6D6");
        pillar.AddBeveledBox(new(-0.6f, 0, -0.5f), new(0.6f, 0.34f, 0.7f), 0.05f, stone.Times(0.9f));
        pillar.AddLathe(
            [new(0.52f, 0.34f), new(0.46f, 0.5f), new(0.42f, 1.6f), new(0.56f, 1.74f), new(0.56f, 1.84f), new(0, 1.86f)],
            10,
            stone,
            isFaceted: false
        );
        // The ball reaches down to 2.04 - 0.24 = 1.80, below the column's tip at 1.86, so no gap
        // shows between them.
        pillar.AddBall(new(0, 2.04f, 0), new(0.24f), Color.Hex("FFC93F"), 10, 7);
        pillar.AddAvoidBoard(bottom: 0.3f, top: 1.62f, z: -0.58f);
        return pillar;
    }
}
