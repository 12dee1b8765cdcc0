/*
 * Hangs one ball under the middle of each rope section: Bulbs sets both the section count and the
 * spacing, so bulb 0 sits at t = 0.5 / 16 = 0.03125.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A string of emissive bulbs.</summary>
public static class LightString
{
    private const int Bulbs = 16;

    public static MeshBuilder Build(Rope rope)
    {
        var lights = rope.Build(Bulbs);
        for (var bulb = 0; bulb < Bulbs; bulb++)
            lights.AddBall(
                rope.PointAt((bulb + 0.5f) / Bulbs) - new Vector3(0, 0.12f, 0),
                new(0.085f, 0.11f, 0.085f),
                Color.Hex("FFE6A0").Emissive(0.9f),
                5,
                2
            );
        return lights;
    }
}
