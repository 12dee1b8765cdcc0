/*
 * Assembles the cart on the ground from a plank bed, four wheels and three stacked trunks, then
 * adds the avoid board in front and a warning lamp on top. The heights are chained by hand: each
 * trunk starts where the one below ends, and the lamp stands on the last at 1.94, so changing one
 * height means moving everything above it.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Oncoming obstacle to avoid: a porter's cart with trunks, taller than the runner.</summary>
public static class PorterCart
{
    private static readonly Color[] Leather = [Color.Hex("C9603C"), Color.Hex("3C78BC"), Color.Hex("E0A848")];

    public static MeshBuilder Build()
    {
        var cart = new MeshBuilder();
        cart.AddBox(new(-0.56f, 0.34f, -0.8f), new(0.56f, 0.46f, 0.9f), Color.White, LaneObjectAtlas.Planks);
        var wheel = new MeshBuilder();
        wheel.AddLathe([new(0, -0.05f), new(0.30f, -0.05f), new(0.30f, 0.05f), new(0, 0.05f)], 10, LaneObjectColors.Steel, isFaceted: true);
        foreach (var x in (ReadOnlySpan<float>)[-0.58f, 0.58f])
        foreach (var z in (ReadOnlySpan<float>)[-0.5f, 0.6f])
            cart.Add(wheel, Pose.At(x, 0.30f, z, roll: 90));
        AddTrunk(cart, new(-0.52f, 0.46f, -0.66f), new(0.52f, 1.08f, 0.7f), Leather[0]);
        AddTrunk(cart, new(-0.46f, 1.08f, -0.6f), new(0.42f, 1.56f, 0.5f), Leather[1]);
        AddTrunk(cart, new(-0.34f, 1.56f, -0.5f), new(0.4f, 1.94f, 0.3f), Leather[2]);
        cart.AddAvoidBoard(bottom: 0.3f, top: 1.52f, z: -0.86f);
        return cart.Add(WarningLamp.Build(0.12f, LaneObjectAtlas.AvoidLamp), Pose.At(0, 1.94f, -0.1f));
    }

    private static void AddTrunk(MeshBuilder cart, Vector3 low, Vector3 high, Color leather)
    {
        cart.AddBeveledBox(low, high, 0.05f, leather, 0.2f);
        foreach (var share in (ReadOnlySpan<float>)[0.22f, 0.72f])
        {
            var x = float.Lerp(low.X, high.X, share);
            // The strap stands out 0.015 at front, back and top, so its faces do not coincide with
            // the trunk's.
            cart.AddBox(new(x, low.Y + 0.02f, low.Z - 0.015f), new(x + 0.07f, high.Y + 0.015f, high.Z + 0.015f), Color.Hex("F0DCB8"));
        }
    }
}
