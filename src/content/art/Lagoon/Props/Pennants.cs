/*
 * Builds a sagging rope as a chain of 24 short straight pieces and hangs one two-sided flag from
 * each. The points are used as given, so the mesh is already in the coordinates of its two ends.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A rope with small coloured flags, hung between two points.</summary>
public static class Pennants
{
    private const int Count = 24;
    private const float Sag = 1.5f;

    private static readonly Color[] Cloths =
    [
        Color.Hex("FF5A4E"),
        Color.Hex("FFC93F"),
        Color.Hex("2FB5A6"),
        Color.White,
        Color.Hex("3C8BE0"),
    ];

    /// <summary>
    /// The flags face -z and +z, so the rope should run mainly along x; along z alone, both sides
    /// of a flag would be wound the same way.
    /// </summary>
    public static MeshBuilder Build(Vector3 from, Vector3 to)
    {
        var pennants = new MeshBuilder();
        for (var i = 0; i < Count; i++)
        {
            var (left, right) = (PointAt(i / (float)Count), PointAt((i + 1) / (float)Count));
            var rope = new Vector3(0, 0.03f, 0);
            pennants.AddPanel(left, right, right + rope, left + rope, Color.White);
            AddFlag(pennants, left, right, Cloths[i % Cloths.Length], -Vector3.UnitZ);
            AddFlag(pennants, left, right, Cloths[i % Cloths.Length], Vector3.UnitZ);
        }
        return pennants;

        // A parabola lowers the straight line: by 0 at both ends, 1.125 at a quarter of the way
        // and the full 1.5 in the middle.
        Vector3 PointAt(float way) => Vector3.Lerp(from, to, way) - new Vector3(0, Sag * 4 * way * (1 - way), 0);
    }

    private static void AddFlag(MeshBuilder pennants, Vector3 left, Vector3 right, Color cloth, Vector3 towards) =>
        pennants.AddTriangle(
            pennants.AddCorner(Vector3.Lerp(left, right, 0.06f), towards, cloth),
            pennants.AddCorner(Vector3.Lerp(left, right, 0.94f), towards, cloth),
            pennants.AddCorner((left + right) / 2 + new Vector3(0, -0.52f, 0.02f), towards, cloth.Times(0.92f))
        );
}
