using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Traffic for wide roads: a small van with a red and white front. Only the front and top have detail.</summary>
public static class DeliveryVan
{
    public static MeshBuilder Build()
    {
        var van = new MeshBuilder();
        var (body, dark) = (Color.Hex("FFF3DE"), Color.Hex("2A2350"));
        van.AddBeveledBox(new(-0.78f, 0.28f, -1.5f), new(0.78f, 1.02f, 1.7f), 0.1f, Color.Hex("2F9E97"), 0.15f);
        van.AddBeveledBox(new(-0.74f, 0.98f, -1.1f), new(0.74f, 1.86f, 1.66f), 0.12f, body, 0.1f);
        van.AddBeveledBox(new(-0.66f, 1.08f, -1.16f), new(0.66f, 1.62f, -1.05f), 0.04f, Color.Hex("35508E"), 0.25f);
        van.AddBox(new(-0.7f, 1.86f, -0.6f), new(0.7f, 1.95f, 1.4f), Color.White, LaneObjectAtlas.Planks);
        van.AddSign(new(-0.3f, 0.34f), new(0.3f, 0.98f), -1.52f, LaneObjectAtlas.AvoidSign);
        foreach (var x in (ReadOnlySpan<float>)[-0.56f, 0.56f])
            van.AddBall(new(x, 0.74f, -1.5f), new(0.13f, 0.13f, 0.06f), Color.Hex("FFF0B0").Emissive(0.8f), 8, 5);
        foreach (var x in (ReadOnlySpan<float>)[-0.8f, 0.62f])
        foreach (var z in (ReadOnlySpan<float>)[-0.95f, 1.05f])
            van.AddBeveledBox(new(x, 0, z - 0.3f), new(x + 0.18f, 0.6f, z + 0.3f), 0.14f, dark, 0.1f);
        return van;
    }
}
