/*
 * Hangs triangular flags from a rope that is built with one section per flag. Each flag is a small
 * mesh of its own until its sway is set, and then it joins the rope's mesh.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>Small coloured flags on a rope.</summary>
public static class Pennants
{
    private const int Count = 24;

    private static readonly Color[] Cloths =
    [
        Color.Hex("FF5A4E"),
        Color.Hex("FFC93F"),
        Color.Hex("2FB5A6"),
        Color.White,
        Color.Hex("3C8BE0"),
    ];

    public static MeshBuilder Build(Rope rope)
    {
        var pennants = rope.Build(Count);
        for (var i = 0; i < Count; i++)
        {
            var cloth = Cloths[i % Cloths.Length];
            // Leaves 6% of the section free at both ends, so that neighbouring flags do not touch.
            var (left, right) = (rope.PointAt((i + 0.06f) / Count), rope.PointAt((i + 0.94f) / Count));
            var tip = (left + right) / 2 + new Vector3(0, -0.52f, 0.02f);
            var flag = new MeshBuilder();
            foreach (var towards in (ReadOnlySpan<Vector3>)[-Vector3.UnitZ, Vector3.UnitZ])
                flag.AddTriangle(
                    flag.AddVertex(left, towards, cloth),
                    flag.AddVertex(right, towards, cloth),
                    flag.AddVertex(tip, towards, cloth.Times(0.92f))
                );
            // Only the tip moves, and the upper corners stay on the rope. The exact comparison
            // works because both tip vertices were added with this very value.
            pennants.Add(flag.Sway(position => position == tip ? new(0.14f, 0, 0) : Vector3.Zero));
        }
        return pennants;
    }
}
