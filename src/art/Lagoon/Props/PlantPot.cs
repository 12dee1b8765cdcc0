using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A clipped bush in a clay pot, 1.4 m high.</summary>
public static class PlantPot
{
    public static MeshBuilder Build()
    {
        var pot = new MeshBuilder();
        pot.AddLathe([new(0.20f, 0), new(0.29f, 0.46f), new(0.32f, 0.48f), new(0.24f, 0.54f)], 7, LagoonColors.Clay);
        AddBush(pot, new(0, 0.82f, 0), 0.34f, Color.Hex("5DB052"));
        AddBush(pot, new(0.12f, 1.12f, 0.05f), 0.26f, Color.Hex("8ED15E"));
        AddBush(pot, new(-0.1f, 1.05f, -0.08f), 0.24f, Color.Hex("8ED15E"));
        return pot;
    }

    private static void AddBush(MeshBuilder pot, Vector3 center, float radius, Color color) =>
        pot.AddBall(center, new(radius, radius * 0.95f, radius), color, 6, 3);
}
