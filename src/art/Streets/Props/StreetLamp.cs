/*
 * Stacks three six-sided lathes whose points are pairs of radius and height: the post, the glowing
 * glass and the roof. The roof starts wider than the glass and closes at radius 0.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>An iron lamp post, 3.5 m high.</summary>
public static class StreetLamp
{
    public static MeshBuilder Build()
    {
        var lamp = new MeshBuilder();
        lamp.AddLathe([new(0.15f, 0), new(0.06f, 0.35f), new(0.05f, 2.7f), new(0.09f, 2.8f)], 6, StreetColors.Iron);
        lamp.AddLathe(
            [new(0.10f, 2.86f), new(0.21f, 3.20f), new(0.19f, 3.22f)],
            6,
            StreetColors.Lamplight.Emissive(0.75f),
            isFaceted: true
        );
        lamp.AddLathe([new(0.26f, 3.2f), new(0.08f, 3.38f), new(0, 3.52f)], 6, StreetColors.Iron, isFaceted: true);
        return lamp;
    }
}
