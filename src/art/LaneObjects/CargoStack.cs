using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Obstacle to avoid: a crate on a container, taller than the runner, with a red sign and lamp.</summary>
public static class CargoStack
{
    public static MeshBuilder Build()
    {
        var stack = new MeshBuilder();
        stack.AddBox(new(-0.60f, 0, -0.5f), new(0.60f, 1.12f, 0.7f), Color.White, LaneObjectAtlas.Container);
        stack.AddBox(new(-0.52f, 1.12f, -0.42f), new(0.54f, 2.06f, 0.6f), Color.White, LaneObjectAtlas.Crate);
        stack.AddAvoidBoard(bottom: 0.05f, top: 1.66f, z: -0.56f);
        foreach (var x in (ReadOnlySpan<float>)[-0.63f, 0.57f])
            stack.AddBeveledBox(new(x, 0, -0.53f), new(x + 0.06f, 1.14f, -0.46f), 0.015f, LaneObjectColors.PaleSteel, 0.2f);
        return stack.Add(WarningLamp.Build(0.12f, LaneObjectAtlas.AvoidLamp), Pose.At(0, 2.06f, 0));
    }
}
