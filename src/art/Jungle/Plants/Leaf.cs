using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Plants;

/// <summary>A two-sided leaf that arches along +z from the origin. It has its own vertex light.</summary>
/// <param name="Rise">Slope at the stem.</param>
/// <param name="Droop">How far the tip sinks below that slope, as a fraction of the length.</param>
public readonly record struct Leaf(float Length, float Width, float Rise, float Droop, Color Color)
{
    private static readonly Vector2 TopLight = new(0.85f, 1.1f);

    /// <summary>Extra ambient light stands in for the sunlight that shines through.</summary>
    private static readonly Vector2 UndersideLight = new(0.4f, 1.7f);

    /// <summary>Position along the leaf and relative width of each row of vertices.</summary>
    private static readonly (float Along, float Width)[] Outline = [(0, 0), (0.3f, 0.8f), (0.56f, 1), (0.8f, 0.68f), (1, 0)];

    /// <summary>A broad leaf with a raised midrib.</summary>
    public MeshBuilder BuildBroad()
    {
        var leaf = new MeshBuilder();
        foreach (var (face, columns) in ((float, int)[])[(1, 2), (-1, 1)])
        {
            var first = leaf.Vertices.Count;
            foreach (var (along, width) in Outline)
                for (var column = 0; column <= columns; column++)
                    AddVertex(leaf, along, across: (2f * column / columns - 1) * width, face);
            leaf.AddGrid(first, columns, Outline.Length - 1);
        }
        return leaf;
    }

    /// <summary>A feathered frond of triangular leaflets.</summary>
    public MeshBuilder BuildFrond(int leaflets, bool hasUnderside)
    {
        var frond = new MeshBuilder();
        var step = 1f / (leaflets + 1);
        foreach (var face in (ReadOnlySpan<float>)(hasUnderside ? [1, -1] : [1]))
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            for (var leaflet = 0; leaflet < leaflets; leaflet++)
            {
                var along = leaflet * step;
                var width = MathF.Sin((along + step * 1.2f) * MathF.PI * 0.88f);
                frond.AddTriangle(
                    AddVertex(frond, along, across: 0, face),
                    AddVertex(frond, along + step * 1.7f, across: 0, face),
                    AddVertex(frond, along + step * 1.9f, side * width, face)
                );
            }
        return frond;
    }

    /// <param name="across">From -1 at the left edge to 1 at the right edge.</param>
    /// <param name="face">1 for the top, -1 for the underside.</param>
    private int AddVertex(MeshBuilder mesh, float along, float across, float face)
    {
        const float fold = 0.16f;
        var reach = 1 / MathF.Sqrt(1 + Rise * Rise / 2);
        var midrib = new Vector3(0, (Rise - Droop * along) * along, along) * Length * reach;
        var up = Vector3.Normalize(new(0, 1, 2 * Droop * along - Rise));
        var position = midrib + (Vector3.UnitX * across / 2 - up * MathF.Abs(across) * fold) * Width;
        var index = mesh.AddVertex(
            position,
            (up + Vector3.UnitX * across * 0.3f) * face,
            Color,
            JungleAtlas.Leaf.At(0.5f + across / 2, along)
        );
        mesh.Vertices[index] = mesh.Vertices[index] with
        {
            Light = face > 0 ? TopLight : UndersideLight,
            Sway = new(along * Length * 0.03f, 0, 0),
        };
        return index;
    }
}
