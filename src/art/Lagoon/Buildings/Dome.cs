/*
 * Turns profiles of radius and height around the y axis to make the drum, the dome and the
 * lantern. Each part starts at or just below the top of the one under it, so changes to these
 * heights have to be made together.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A green dome on a white drum with a lantern on top, centred on the origin.</summary>
public static class Dome
{
    public static MeshBuilder Build(float radius, int segments = 14)
    {
        var dome = new MeshBuilder();
        dome.AddLathe(
            [
                new(1.05f * radius, 0),
                new(1.05f * radius, 0.5f * radius),
                new(1.12f * radius, 0.5f * radius),
                new(1.12f * radius, 0.6f * radius),
            ],
            segments,
            LagoonColors.Trim,
            isFaceted: true
        );
        dome.AddLathe([.. Enumerable.Range(0, 9).Select(CurveAt)], segments, Color.Hex("7FC4C9"));
        dome.AddLathe(
            [new(0.2f * radius, 1.72f * radius), new(0.2f * radius, 2.1f * radius), new(0.05f, 2.5f * radius)],
            8,
            LagoonColors.Trim,
            isFaceted: true
        );
        return dome;

        // A quarter ellipse that rises from 0.6 to 1.75 times the radius. The added 0.05 leaves a
        // small opening at the top, which the lantern's wider foot covers.
        Vector2 CurveAt(int step)
        {
            var (sin, cos) = MathF.SinCos(step / 8f * MathF.PI / 2);
            return new(radius * cos + 0.05f, radius * (0.6f + 1.15f * sin));
        }
    }
}
