/*
 * Stacks three boxes that shrink upwards, each starting at the height where the one below ends
 * (0.14 and 0.27), so a changed height must be changed in both boxes.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A stack of loose paving stones.</summary>
public static class Rubble
{
    public static MeshBuilder Build()
    {
        var rubble = new MeshBuilder();
        var stone = Color.Hex("F0D2AE");
        rubble.AddBox(new(-0.28f, 0, -0.2f), new(0.24f, 0.14f, 0.2f), stone);
        rubble.AddBox(new(-0.2f, 0.14f, -0.17f), new(0.22f, 0.27f, 0.16f), stone.Times(0.93f));
        rubble.AddBox(new(-0.14f, 0.27f, -0.12f), new(0.14f, 0.38f, 0.17f), stone.Lighter(0.15f));
        return rubble;
    }
}
