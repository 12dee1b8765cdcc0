/*
 * Builds a balcony with its floor at y = 0 from a slab on two brackets, an iron rail and a flower
 * box that sits across the front rail. The spread along z follows from width, while depths and
 * heights are fixed. AddRail and AddFlowers add their parts to the mesh that Build has started.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A stone balcony with an iron rail and a flower box. It projects from a wall at x = 0 towards +x, centred on z = 0.</summary>
public static class Balcony
{
    private static readonly Color[] Blossoms = [Color.Hex("FF5A6E"), Color.Hex("FFD14A"), Color.Hex("FF8FB0"), Color.White];

    public static MeshBuilder Build(float width)
    {
        var balcony = new MeshBuilder();
        var half = width / 2;
        balcony.AddBeveledBox(new(-0.05f, -0.16f, -half), new(0.85f, 0, half), 0.04f, LagoonColors.Trim, 0.1f);
        foreach (var bracket in (ReadOnlySpan<float>)[-width * 0.35f, width * 0.35f])
            balcony.AddBox(
                new(0, -0.5f, bracket - 0.07f),
                new(0.4f, -0.16f, bracket + 0.07f),
                LagoonColors.Trim.Times(0.95f),
                hasTop: false
            );
        AddRail(balcony, half);
        AddFlowers(balcony, width);
        return balcony;
    }

    private static void AddRail(MeshBuilder balcony, float half)
    {
        balcony.AddBox(new(0, 0.86f, -half), new(0.84f, 0.93f, half), StreetColors.Iron);
        // Rounding down keeps the gaps at 0.32 or more: a width of 2 gives six gaps of 0.33 and
        // seven bars. The width must be at least 0.32, because with zero gaps z would be 0 / 0,
        // which is NaN.
        var bars = (int)(half * 2 / 0.32f);
        for (var i = 0; i <= bars; i++)
        {
            var z = -half + i * half * 2 / bars;
            balcony.AddPanel(
                new(0.82f, 0, z - 0.03f),
                new(0.82f, 0, z + 0.03f),
                new(0.82f, 0.88f, z + 0.03f),
                new(0.82f, 0.88f, z - 0.03f),
                StreetColors.Iron
            );
        }
        // Gives bars at x = 0.1, 0.4 and 0.7, on the -z side only.
        for (var x = 0.1f; x < 0.8f; x += 0.3f)
            balcony.AddPanel(
                new(x - 0.03f, 0, -half),
                new(x + 0.03f, 0, -half),
                new(x + 0.03f, 0.88f, -half),
                new(x - 0.03f, 0.88f, -half),
                StreetColors.Iron
            );
    }

    private static void AddFlowers(MeshBuilder balcony, float width)
    {
        // The seed comes from the width, so balconies of the same width get the same flowers on
        // each build.
        var random = new Random((int)(width * 100));
        balcony.AddBox(new(0.70f, 0.70f, -width * 0.42f), new(1, 0.92f, width * 0.42f), LagoonColors.Clay);
        for (var i = 0; i < 5; i++)
            balcony.AddBall(
                new(0.86f, 0.98f, width * (i * 0.17f - 0.34f)),
                new(0.2f, 0.15f, 0.22f),
                i % 2 == 0 ? Color.Hex("5DB052") : random.Pick<Color>(Blossoms),
                5,
                2
            );
    }
}
