/*
 * Builds a pole, a table top, a parasol and two chairs into one mesh centred on the pole. The
 * parasol is a ring of panels from AddPanel, whose corners come from Rim. The cloth colour affects
 * every second panel, and the rest of the set has fixed colours.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A round table under a parasol, with two chairs.</summary>
public static class CafeTable
{
    /// <summary>
    /// Must be even, or the first and last panels, which are neighbours, would both be white.
    /// </summary>
    private const int Panels = 8;
    private const float Radius = 0.88f;

    public static MeshBuilder Build(Color cloth)
    {
        var table = new MeshBuilder();
        // The pole ends at 2.3, below the parasol's peak at 2.62, so it doesn't pierce the cloth.
        table.AddLathe([new(0.03f, 0), new(0.03f, 2.3f)], 5, Color.Hex("F4E6D4"));
        table.AddLathe([new(0, 0.70f), new(0.36f, 0.72f), new(0.36f, 0.77f), new(0, 0.78f)], 8, Color.White, isFaceted: true);
        for (var panel = 0; panel < Panels; panel++)
            AddPanel(table, panel, panel % 2 == 0 ? Color.White : cloth);
        var chair = new MeshBuilder();
        chair.AddBox(new(-0.19f, 0.40f, 0.42f), new(0.19f, 0.46f, 0.78f), Color.Hex("3C78BC"));
        chair.AddBox(new(-0.19f, 0.46f, 0.74f), new(0.19f, 0.88f, 0.79f), Color.Hex("4A88CC"));
        // Needs no top, because the seat rests on it at 0.40.
        chair.AddBox(new(-0.14f, 0, 0.56f), new(0.14f, 0.40f, 0.62f), StreetColors.Iron, hasTop: false);
        return table.Add(chair).Add(chair, Pose.Turned(yaw: 180));
    }

    /// <summary>Adds one panel of the parasol with its valance.</summary>
    private static void AddPanel(MeshBuilder table, int panel, Color color)
    {
        var (left, right) = (Rim(panel), Rim(panel + 1));
        // The sum of two neighbouring corners points through the middle of the panel. Its length
        // is about 1.63, so adding 2 upwards tilts the normal about 51 degrees above the
        // horizontal.
        var outwards = left + right;
        table.AddTriangle(
            table.AddVertex(new(0, 2.62f, 0), outwards + Vector3.UnitY * 2, color),
            table.AddVertex(left with { Y = 2.18f }, outwards + Vector3.UnitY * 2, color),
            table.AddVertex(right with { Y = 2.18f }, outwards + Vector3.UnitY * 2, color)
        );
        table.AddQuad(
            table.AddVertex(left with { Y = 2.18f }, outwards, color.Times(0.94f)),
            table.AddVertex(right with { Y = 2.18f }, outwards, color.Times(0.94f)),
            table.AddVertex(right with { Y = 2.02f }, outwards, color.Times(0.94f)),
            table.AddVertex(left with { Y = 2.02f }, outwards, color.Times(0.94f))
        );
    }

    private static Vector3 Rim(int panel)
    {
        // Panel 0 starts at +x, and index 8 makes a full turn back to it, which closes the ring.
        var (sin, cos) = MathF.SinCos(panel * MathF.Tau / Panels);
        return new Vector3(cos, 0, sin) * Radius;
    }
}
