/*
 * Builds a boat along x from an extruded hull profile, a mast and two sails, then gives all of it
 * sway in one last step. The hull reaches 0.1 below the waterline, and the mast starts at y = 0.4,
 * below the upper edge of the hull, so that no gap shows.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A small sailing boat. The waterline is at y = 0.</summary>
public static class SailBoat
{
    public static MeshBuilder Build(Color sail)
    {
        var boat = new MeshBuilder();
        boat.AddExtrusion(
            [new(-1.7f, 0.5f), new(-1.3f, -0.1f), new(1.2f, -0.1f), new(1.9f, 0.6f)],
            -0.5f,
            0.5f,
            Color.White,
            Color.White.Times(0.92f)
        );
        boat.AddBox(new(-0.04f, 0.4f, -0.04f), new(0.04f, 4.6f, 0.04f), StreetColors.Wood, hasTop: false);
        // Each flat sail is added twice, with normals to either side of the boat, so that both
        // sides have their own shading.
        foreach (var towards in (ReadOnlySpan<float>)[-1, 1])
        {
            AddSail(boat, new(0.1f, 0.8f, 0), new(0.1f, 4.5f, 0), new(1.6f, 0.8f, 0), sail, towards);
            AddSail(boat, new(-0.1f, 0.9f, 0), new(-0.1f, 4.3f, 0), new(-1.5f, 1, 0), sail.Lighter(0.35f), towards);
        }
        // Must follow all parts. The z term is 0 on the sails and ±0.025 at the hull's sides.
        return boat.Sway(place => new(0, 0.05f, place.Z * 0.05f));
    }

    private static void AddSail(MeshBuilder boat, Vector3 foot, Vector3 top, Vector3 tip, Color color, float towards)
    {
        var normal = new Vector3(0, 0.2f, towards);
        boat.AddTriangle(
            boat.AddVertex(foot, normal, color),
            boat.AddVertex(top, normal, color.Times(0.94f)),
            boat.AddVertex(tip, normal, color)
        );
    }
}
