/*
 * Builds the balloon by turning an outline of radius and height around the y axis, then hangs a
 * box-shaped basket below it on four thin posts. Build picks each panel's colour, and AddCloth
 * adds the panel to the same mesh.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A striped hot-air balloon with a basket, 3 m high, centred on the origin.</summary>
public static class Balloon
{
    /// <summary>
    /// Must stay even: colours alternate by gore, so an odd count would put two coloured gores side
    /// by side where the ring closes.
    /// </summary>
    private const int Gores = 10;

    public static MeshBuilder Build(Color color)
    {
        var balloon = new MeshBuilder();
        ReadOnlySpan<Vector2> outline = [new(0.16f, -1.15f), new(0.62f, -0.65f), new(1, 0.1f), new(0.8f, 0.75f), new(0, 1.1f)];
        for (var gore = 0; gore < Gores; gore++)
        for (var step = 0; step < outline.Length - 1; step++)
            AddCloth(balloon, outline[step], outline[step + 1], gore, gore % 2 == 0 ? color : Color.White);
        balloon.AddBox(new(-0.2f, -1.85f, -0.2f), new(0.2f, -1.55f, 0.2f), StreetColors.Wood);
        foreach (var (x, z) in ((float, float)[])[(-0.16f, -0.16f), (0.16f, -0.16f), (0.16f, 0.16f), (-0.16f, 0.16f)])
            balloon.AddBox(new(x - 0.01f, -1.55f, z - 0.01f), new(x + 0.01f, -1.1f, z + 0.01f), StreetColors.Iron, hasTop: false);
        return balloon.Sway(_ => new(0.12f, 0.12f, 0));
    }

    private static void AddCloth(MeshBuilder balloon, Vector2 low, Vector2 high, int gore, Color color)
    {
        // For the last gore, edge 10 is a full turn and meets edge 0. At the top the radius is 0,
        // so the quad narrows to a triangle.
        balloon.AddQuad(Corner(low, gore), Corner(low, gore + 1), Corner(high, gore + 1), Corner(high, gore));

        int Corner(Vector2 point, int edge)
        {
            var (sin, cos) = MathF.SinCos(edge * MathF.Tau / Gores);
            return balloon.AddVertex(new(cos * point.X, point.Y, sin * point.X), new(cos * point.X, point.Y, sin * point.X), color);
        }
    }
}
