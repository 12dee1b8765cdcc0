/*
 * Builds one stall mesh around the origin from a counter, four posts, an awning and four crates of
 * fruit. Build places the crates and AddHeap fills them. Both draw from the same Random, so the
 * order of the draws decides the look.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A fruit stall with a striped roof, 2.4 m long. It runs along z and faces +x.</summary>
public static class MarketStall
{
    private const float Half = 1.2f;

    private static readonly Color[] Fruits =
    [
        Color.Hex("FF9A3A"),
        Color.Hex("F0473C"),
        Color.Hex("8ED15E"),
        Color.Hex("FFD14A"),
        Color.Hex("A45AC8"),
    ];

    public static MeshBuilder Build(int awning, Random random)
    {
        var stall = new MeshBuilder();
        stall.AddBox(new(-0.55f, 0, -Half), new(0.35f, 0.72f, Half), StreetColors.Wood);
        stall.AddBox(new(-0.6f, 0.72f, -Half - 0.05f), new(0.45f, 0.80f, Half + 0.05f), StreetColors.Wood.Lighter(0.25f));
        // The back posts at x = -0.55 are 2.5 m high and the front ones 2.05 m, to follow the
        // slope of the awning. It hides their tops.
        foreach (var z in (ReadOnlySpan<float>)[-Half, Half])
        foreach (var (x, height) in ((float, float)[])[(-0.55f, 2.5f), (0.45f, 2.05f)])
            stall.AddBox(new(x - 0.03f, 0, z - 0.03f), new(x + 0.03f, height, z + 0.03f), StreetColors.Wood, hasTop: false);
        stall.Add(Awning.Build(awning, Half * 2 + 0.3f), Pose.At(-0.6f, 2.55f, 0));
        // The crates are centred at z = -0.9, -0.3, 0.3 and 0.9. Each is 0.52 m long, which leaves
        // gaps of 0.08 m. Two crates can get the same fruit.
        for (var crate = 0; crate < 4; crate++)
            AddHeap(stall, -Half + 0.3f + crate * 0.6f, random.Pick<Color>(Fruits), random);
        return stall;
    }

    private static void AddHeap(MeshBuilder stall, float z, Color fruit, Random random)
    {
        stall.AddBox(new(-0.3f, 0.8f, z - 0.26f), new(0.4f, 0.95f, z + 0.26f), Color.Hex("D9A066"));
        // Two by two balls: i % 2 picks x = -0.12 or 0.16 and i / 2 picks 0.12 m before or behind
        // the centre.
        for (var i = 0; i < 4; i++)
            stall.AddBall(
                new(-0.12f + i % 2 * 0.28f, 0.97f + random.Between(0, 0.05f), z - 0.12f + i / 2 * 0.24f),
                new(0.17f, 0.14f, 0.14f),
                fruit.Lighter(random.Between(0, 0.15f)),
                5,
                2
            );
    }
}
