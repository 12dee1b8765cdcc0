/*
 * Assembles two textured crates, a sign board in front of them and fourteen oranges on top into
 * one mesh.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Obstacle to jump over: two crates of oranges behind a sign.</summary>
public static class FruitCrates
{
    public static MeshBuilder Build()
    {
        var crates = new MeshBuilder();
        crates.AddBox(new(-0.56f, 0, -0.28f), new(0, 0.56f, 0.28f), Color.White, LaneObjectAtlas.Crate);
        // The second crate is shifted by 0.02 in depth and leaves a gap of 0.02, so the pair looks
        // hand-placed.
        crates.AddBox(new(0.02f, 0, -0.26f), new(0.58f, 0.56f, 0.30f), Color.White, LaneObjectAtlas.Crate);
        crates.AddBeveledBox(new(-0.61f, 0.09f, -0.32f), new(0.61f, 0.58f, -0.28f), 0.01f, LaneObjectColors.SignBack, 0.1f);
        crates.AddSign(new(-0.57f, 0.13f), new(0.57f, 0.54f), -0.33f, LaneObjectAtlas.JumpSign);
        var random = new Random(3);
        // Indices 0 to 6 form the front row and 7 to 13 the back row. Odd indices lie 0.03 higher,
        // so the rows alternate in opposite step: column 0 is low in front and high behind.
        for (var i = 0; i < 14; i++)
            crates.AddBall(
                new(float.Lerp(-0.46f, 0.48f, i % 7 / 6f) + random.Between(0, 0.04f), 0.60f + i % 2 * 0.03f, i < 7 ? -0.10f : 0.12f),
                new(0.095f, 0.09f, 0.095f),
                i % 3 == 0 ? Color.Hex("FF9A3A") : Color.Hex("F9713A"),
                6,
                4
            );
        return crates;
    }
}
