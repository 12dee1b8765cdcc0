/*
 * Builds the vacuum from a beveled grip and a barrel of lathed rings. The barrel is modelled
 * upright, with profile points of radius and height, and is laid along +z only at the end. Mouth
 * is a separate constant, so moving the rim means changing it too.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Gear;

/// <summary>The coin vacuum model: the grip is at the origin and the funnel points along +z.</summary>
public static class CoinVacuum
{
    /// <summary>The centre of the funnel's opening.</summary>
    public static readonly Vector3 Mouth = new(0, 0.08f, 0.36f);

    private static readonly Color Light = Color.Hex("5CF3FF");

    public static MeshBuilder Build()
    {
        var vacuum = new MeshBuilder();
        vacuum.AddBeveledBox(new(-0.026f, -0.10f, -0.035f), new(0.026f, 0.04f, 0.035f), 0.01f, GearColors.Grip);
        var barrel = new MeshBuilder();
        barrel.AddLathe(
            [new(0, -0.20f), new(0.066f, -0.18f), new(0.080f, -0.12f), new(0.080f, 0.04f), new(0.048f, 0.12f), new(0.042f, 0.17f)],
            10,
            GearColors.Steel
        );
        barrel.AddLathe([new(0.084f, -0.09f), new(0.088f, -0.06f), new(0.088f, -0.03f), new(0.084f, 0)], 10, Light.Emissive(0.9f));
        barrel.AddLathe([new(0.042f, 0.16f), new(0.062f, 0.24f), new(0.142f, 0.34f)], 12, GearColors.DarkSteel);
        barrel.AddLathe([new(0.142f, 0.34f), new(0.154f, 0.36f), new(0.136f, 0.365f)], 12, GearColors.Gold);
        // Runs from the rim back to the axis, against the other profiles, to line the funnel's
        // inside.
        barrel.AddLathe([new(0.136f, 0.362f), new(0.05f, 0.24f), new(0, 0.22f)], 10, Light.Emissive(0.5f));
        // Turns height into distance: the gold rim's height of 0.36 becomes z 0.36, where Mouth
        // lies.
        return vacuum.Add(barrel, Pose.At(0, Mouth.Y, 0, pitch: 90));
    }
}
