/*
 * Builds one mesh from three jittered stacks of coins, then sets a single larger coin from the
 * Coin class above them.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>The coin bundle: three stacks with one coin on top, centred on the origin.</summary>
public static class CoinHeap
{
    private const float Thickness = 0.09f;

    public static MeshBuilder Build()
    {
        var heap = new MeshBuilder();
        var random = new Random(9);
        // The fixed seed repeats the same jitter on each build. Coins stand 0.09 apart from y =
        // -0.4, so the fifth coin of the second stack starts at 4 * 0.09 - 0.4 = -0.04.
        foreach (var (x, z, coins) in ((float, float, int)[])[(-0.27f, 0.05f, 4), (0.27f, 0.02f, 5), (0, -0.26f, 3)])
            for (var coin = 0; coin < coins; coin++)
                AddCoin(heap, new(x + random.Between(-0.03f, 0.03f), coin * Thickness - 0.4f, z + random.Between(-0.03f, 0.03f)));
        return heap.Add(Coin.Build(), Pose.At(0, 0.24f, 0, scale: 1.15f));
    }

    private static void AddCoin(MeshBuilder heap, Vector3 place)
    {
        var coin = new MeshBuilder();
        coin.AddLathe([new(0.25f, 0), new(0.26f, 0.04f), new(0.25f, Thickness - 0.01f)], 12, Color.Hex("FFC02A"));
        // A second lathe closes the top in a paler gold.
        coin.AddLathe([new(0.25f, Thickness - 0.01f), new(0, Thickness - 0.01f)], 12, Color.Hex("FFE27A"), isFaceted: true);
        heap.Add(coin, Pose.At(place.X, place.Y, place.Z));
    }
}
