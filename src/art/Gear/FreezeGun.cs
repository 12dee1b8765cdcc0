/*
 * Assembles the gun in one mesh from beveled boxes, a glowing tank and a flared barrel. The barrel
 * and its glowing disc are placed relative to Muzzle, so they follow when it moves, while the body
 * and the tank stay put.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Gear;

/// <summary>The freeze gun model: the grip is at the origin and the barrel points along +z.</summary>
public static class FreezeGun
{
    public static readonly Vector3 Muzzle = new(0, 0.07f, 0.42f);

    private static readonly Color Frost = Color.Hex("A8D4FF");

    public static MeshBuilder Build()
    {
        var gun = new MeshBuilder();
        gun.AddBeveledBox(new(-0.026f, -0.11f, -0.035f), new(0.026f, 0.03f, 0.035f), 0.01f, GearColors.Grip);
        gun.AddBeveledBox(new(-0.056f, 0.02f, -0.12f), new(0.056f, 0.12f, 0.20f), 0.022f, GearColors.Steel, 0.3f);
        gun.AddBall(new(0, 0.155f, 0.03f), new(0.046f, 0.046f, 0.105f), Frost.Emissive(0.8f), 8, 5);
        // Both bands lie within the tank's length, z -0.075 to 0.135, so they clasp it.
        foreach (var z in (ReadOnlySpan<float>)[-0.05f, 0.09f])
            gun.AddBeveledBox(new(-0.058f, 0.10f, z), new(0.058f, 0.19f, z + 0.025f), 0.012f, GearColors.DarkSteel, 0.25f);
        gun.AddTube(
            [Muzzle with { Z = 0.19f }, Muzzle with { Z = 0.31f }, Muzzle],
            along => 0.034f + 0.040f * along * along,
            9,
            GearColors.DarkSteel
        );
        // Sits just inside the opening: its radius of 0.066 stays below the flare's 0.074.
        gun.AddBall(Muzzle - new Vector3(0, 0, 0.015f), new(0.066f, 0.066f, 0.012f), Frost.Emissive(1), 9, 4);
        return gun;
    }
}
