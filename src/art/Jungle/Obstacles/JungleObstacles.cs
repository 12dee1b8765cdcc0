using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Obstacles;

/// <summary>The jungle's models for shared obstacles. Each fits the shared collider and carries its sign.</summary>
public static class JungleObstacles
{
    /// <summary>To jump over: a mossy log with toadstools.</summary>
    public static MeshBuilder FallenLog()
    {
        const float radius = 0.31f;
        var log = new MeshBuilder().Add(Log(radius, length: 1.36f), Pose.At(0, radius, 0.02f));
        log.AddBall(new(-0.1f, 2 * radius - 0.04f, 0.02f), new(0.46f, 0.09f, 0.2f), JungleColors.Moss, segments: 8, rings: 4);
        var toadstool = new MeshBuilder();
        toadstool.AddLathe([new(0.04f, 0), new(0.03f, 0.14f)], segments: 5, JungleColors.Coping);
        toadstool.AddBall(new(0, 0.15f, 0), new(0.12f, 0.06f, 0.12f), LaneObjectColors.Jump.Emissive(0.4f), segments: 7, rings: 3);
        log.Add(toadstool, Pose.At(0.45f, 2 * radius - 0.02f, 0)).Add(toadstool, Pose.At(-0.42f, 2 * radius, 0, scale: 0.8f));
        log.AddSign(new(-0.6f, 0.08f), new(0.6f, 0.55f), z: -radius, LaneObjectAtlas.JumpSign);
        return log;
    }

    /// <summary>To avoid: the expedition's crates under a tarpaulin, with a bedroll on top.</summary>
    public static MeshBuilder ExpeditionCrates()
    {
        var crates = new MeshBuilder();
        crates.AddBox(new(-0.6f, 0, -0.5f), new(0.6f, 1, 0.7f), Color.White, LaneObjectAtlas.Crate);
        crates.AddBeveledBox(new(-0.57f, 1, -0.48f), new(0.57f, 1.78f, 0.66f), bevel: 0.1f, JungleColors.DarkJade, edgeLight: 0.25f);
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.44f])
            crates.AddBox(new(x, 0.9f, -0.52f), new(x + 0.06f, 1.8f, 0.72f), JungleColors.Hemp);
        crates.AddBall(new(0, 1.9f, 0.2f), new(0.55f, 0.17f, 0.2f), JungleColors.Coping, segments: 8, rings: 4);
        return crates.WithAvoidSign(signBottom: 0.08f, signTop: 1.68f, signZ: -0.54f, lampHeight: 1.78f);
    }

    /// <summary>To avoid, and unbreakable: a stone idol with a feather crown that holds the sign as its shield.</summary>
    public static MeshBuilder Idol()
    {
        const float shoulders = 1.42f;
        const float brow = 2.02f;
        var basalt = Color.Hex("66808A");
        var idol = new MeshBuilder();
        idol.AddBeveledBox(new(-0.6f, 0, -0.5f), new(0.6f, shoulders, 0.7f), bevel: 0.09f, basalt);
        idol.AddBeveledBox(new(-0.44f, shoulders, -0.42f), new(0.44f, brow, 0.5f), bevel: 0.09f, basalt.Lighter(0.15f));
        idol.AddBox(new(-0.08f, 1.56f, -0.52f), new(0.08f, 1.82f, -0.42f), basalt);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            idol.AddBall(
                new(side * 0.22f, 1.78f, -0.42f),
                new(0.11f, 0.08f, 0.05f),
                LaneObjectColors.Avoid.Emissive(0.8f),
                segments: 6,
                rings: 4
            );
            idol.AddBall(new(side * 0.5f, 1.66f, -0.2f), new(0.13f), JungleColors.Gold, segments: 6, rings: 4);
        }
        var feather = new MeshBuilder();
        feather.AddBall(new(0, 0.5f, 0), new(0.12f, 0.24f, 0.08f), JungleColors.Jade, segments: 4, rings: 4);
        for (var i = -2; i <= 2; i++)
            idol.Add(feather, Pose.At(0, brow - 0.45f, -0.38f, roll: i * 22));
        idol.AddSign(new(-0.44f, 0.08f), new(0.44f, shoulders - 0.04f), z: -0.53f, LaneObjectAtlas.AvoidSign);
        return idol;
    }

    /// <summary>Oncoming: a cart from the dig, heaped with gold.</summary>
    public static MeshBuilder TreasureCart()
    {
        const float halfLength = 0.85f;
        const float rim = 1.45f;
        var cart = Wheels(halfWheelbase: 0.5f);
        cart.AddBox(new(-0.56f, 0.34f, -halfLength), new(0.56f, rim, halfLength), Color.White, LaneObjectAtlas.Crate);
        cart.AddBeveledBox(
            new(-0.61f, rim - 0.1f, -halfLength - 0.02f),
            new(0.61f, rim + 0.04f, halfLength),
            bevel: 0.04f,
            LaneObjectColors.Steel
        );
        cart.Add(GoldHeap(), Pose.At(0, rim, 0.1f));
        return cart.WithAvoidSign(signBottom: 0.3f, signTop: rim + 0.1f, signZ: -halfLength - 0.04f, lampHeight: rim + 0.04f);
    }

    /// <summary>A heap with coins and gems on the sides that the runner sees.</summary>
    private static MeshBuilder GoldHeap()
    {
        const float height = 0.36f;
        var heap = new MeshBuilder();
        heap.AddLathe([new(0.5f, 0), new(0.36f, 0.7f * height), new(0, height)], segments: 8, Color.Hex("BC6410"));
        var coin = new MeshBuilder();
        coin.AddLathe([new(0.17f, 0), new(0, 0.03f)], segments: 8, Color.Hex("FFB62A"));
        (float X, float Y, float Z, float Yaw, float Pitch)[] coins =
        [
            (-0.20f, 0.16f, -0.42f, 200, 40),
            (0.16f, 0.10f, -0.46f, 160, 64),
            (0.02f, 0.36f, -0.16f, 180, 50),
            (-0.36f, 0.24f, -0.08f, 250, 34),
            (0.34f, 0.26f, -0.14f, 120, 30),
            (0.06f, 0.40f, 0.14f, 200, 12),
        ];
        foreach (var (x, y, z, yaw, pitch) in coins)
            heap.Add(coin, Pose.At(x, y, z, yaw, pitch));
        foreach (var x in (ReadOnlySpan<float>)[-0.24f, 0.26f])
            heap.AddBall(new(x, 0.36f, 0.1f), new(0.11f, 0.15f, 0.11f), JungleColors.Jade.Emissive(0.6f), segments: 4, rings: 2);
        return heap;
    }

    /// <summary>Oncoming: a long wagon with a stack of logs.</summary>
    public static MeshBuilder TimberWagon()
    {
        const float halfLength = 2;
        const float radius = 0.3f;
        var wagon = Wheels(halfWheelbase: 1.3f);
        wagon.AddBox(new(-0.55f, 0.3f, -halfLength), new(0.55f, 0.46f, halfLength), Color.White, LaneObjectAtlas.Planks);
        foreach (var x in (ReadOnlySpan<float>)[-radius, radius])
        foreach (var y in (ReadOnlySpan<float>)[0.76f, 1.34f])
            wagon.Add(Log(radius, 2 * halfLength), Pose.At(x, y, 0, yaw: 90));
        return wagon.WithAvoidSign(signBottom: 0.34f, signTop: 1.68f, signZ: -halfLength - 0.05f, lampHeight: 1.6f);
    }

    /// <summary>A log along x with pale cut ends, centred on the origin.</summary>
    private static MeshBuilder Log(float radius, float length)
    {
        const int segments = 8;
        var half = length / 2;
        var bark = new MeshBuilder();
        bark.AddLathe([new(radius, -half), new(radius, half)], segments, Color.White);
        var ends = new MeshBuilder();
        ends.AddLathe([new(0, -half), new(radius, -half)], segments, JungleColors.Hemp);
        ends.AddLathe([new(radius, half), new(0, half)], segments, JungleColors.Hemp);
        var alongX = Pose.Turned(roll: 90);
        return new MeshBuilder().Add(bark, alongX).ProjectTextureFromAllSides(LaneObjectAtlas.Bark).Add(ends, alongX);
    }

    private static MeshBuilder Wheels(float halfWheelbase)
    {
        const float radius = 0.3f;
        var wheels = new MeshBuilder();
        foreach (var x in (ReadOnlySpan<float>)[-0.58f, 0.58f])
        foreach (var z in (ReadOnlySpan<float>)[-halfWheelbase, halfWheelbase])
            wheels.Add(Log(radius, length: 0.12f), Pose.At(x, radius, z));
        return wheels;
    }
}
