using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A 4 m wide shelter with posts, a striped roof and a back wall. It runs along z from the origin and is open towards the runner.
/// </summary>
public static class Garage
{
    private const float Width = 4;
    private const float Height = 3.6f;

    public static MeshBuilder Build(float length)
    {
        var garage = new MeshBuilder();
        for (var z = 0f; z <= length + 0.1f; z += length / 3)
            foreach (var x in (ReadOnlySpan<float>)[0, Width])
                garage.AddBox(new(x - 0.1f, 0, z - 0.1f), new(x + 0.1f, Height, z + 0.1f), LagoonColors.Trim, hasTop: false);
        foreach (var x in (ReadOnlySpan<float>)[0, Width])
            garage.AddBox(new(x - 0.14f, Height - 0.2f, -0.3f), new(x + 0.14f, Height, length + 0.2f), Color.White);
        var ridge = new Vector3(Width / 2, Height + 1.1f, 0);
        var cloth = LagoonAtlas.Awning(1);
        AddSlope(garage, new(-0.3f, Height, 0), ridge, length, cloth);
        AddSlope(garage, new(Width + 0.3f, Height, 0), ridge, length, cloth);
        garage.AddExtrusion(
            [new(0, Height), new(Width, Height), new(Width / 2, Height + 1)],
            -0.05f,
            0.05f,
            LagoonColors.Trim,
            LagoonColors.Trim
        );
        garage.AddPanel(
            new(0, 0, length),
            new(Width, 0, length),
            new(Width, Height, length),
            new(0, Height, length),
            Color.White,
            LagoonAtlas.ArcadeShops
        );
        return garage;
    }

    private static void AddSlope(MeshBuilder garage, Vector3 eaves, Vector3 ridge, float length, UvArea cloth)
    {
        var (near, far) = (new Vector3(0, 0, -0.4f), new Vector3(0, 0, length + 0.3f));
        garage.AddPanel(eaves + near, eaves + far, ridge + far, ridge + near, Color.White, cloth, columns: 6);
        garage.AddPanel(eaves + far, eaves + near, ridge + near, ridge + far, Color.White.Times(0.7f), cloth, columns: 6);
    }
}
