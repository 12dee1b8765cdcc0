/*
 * Turns a flat outline into a solid with two caps and a wall for each edge. AddFlat places a cap's
 * vertices and triangulates them by repeatedly cutting off a corner that FindEar accepts. The
 * outline must be counter-clockwise in x-y, since both the ear test and the wall normals depend on
 * it.
 */
namespace Talvo.Art.Modelling;

public sealed partial class MeshBuilder
{
    /// <summary>Extrudes an outline in the x-y plane, counter-clockwise from the front, from the near z to the far z.</summary>
    public void AddExtrusion(ReadOnlySpan<Vector2> outline, float near, float far, Color color, Color sideColor)
    {
        AddFlat(outline, near, -Vector3.UnitZ, color);
        AddFlat(outline, far, Vector3.UnitZ, color);
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            // The edge direction turned right points outwards on a counter-clockwise outline: a
            // bottom edge from (0, 0) to (1, 0) gives (0, -1). Its length is that of the edge, not
            // one.
            var normal = new Vector3(to.Y - from.Y, from.X - to.X, 0);
            AddQuad(
                AddVertex(new(from, near), normal, sideColor),
                AddVertex(new(to, near), normal, sideColor),
                AddVertex(new(to, far), normal, sideColor),
                AddVertex(new(from, far), normal, sideColor)
            );
        }
    }

    private void AddFlat(ReadOnlySpan<Vector2> outline, float z, Vector3 normal, Color color)
    {
        // The triangulation counts from the outline's first point, so its indices are shifted by
        // the vertices already in the mesh.
        var first = Vertices.Count;
        foreach (var point in outline)
            AddVertex(new(point, z), normal, color);
        foreach (var (a, b, c) in Triangulate(outline))
            AddTriangle(first + a, first + b, first + c);
    }

    /// <summary>Triangulates an outline by ear clipping.</summary>
    private static List<(int, int, int)> Triangulate(ReadOnlySpan<Vector2> outline)
    {
        // An outline of n points yields n - 2 triangles. A square 0, 1, 2, 3 gives (3, 0, 1), then
        // (3, 1, 2) from what remains.
        var ears = new List<(int, int, int)>();
        var remaining = Enumerable.Range(0, outline.Length).ToList();
        while (remaining.Count > 2)
        {
            var ear = FindEar(outline, remaining);
            if (ear < 0)
                throw new ArgumentException("The outline crosses itself or runs clockwise.");
            // The neighbours must be read before the ear is removed. Adding Count - 1 instead of
            // subtracting 1 keeps the index from going negative at the first corner.
            ears.Add((remaining[(ear + remaining.Count - 1) % remaining.Count], remaining[ear], remaining[(ear + 1) % remaining.Count]));
            remaining.RemoveAt(ear);
        }
        return ears;
    }

    /// <summary>
    /// Returns a position in remaining, not an index into the outline, or -1 if no corner can be
    /// cut. Each call searches from the start, so the cost climbs steeply with the number of
    /// points.
    /// </summary>
    private static int FindEar(ReadOnlySpan<Vector2> outline, List<int> remaining)
    {
        for (var i = 0; i < remaining.Count; i++)
        {
            var (a, b, c) = (remaining[(i + remaining.Count - 1) % remaining.Count], remaining[i], remaining[(i + 1) % remaining.Count]);
            // Inward and straight corners cannot be ears. A straight one stays until cutting its
            // neighbours makes it turn left.
            if (Turn(outline[a], outline[b], outline[c]) <= 0)
                continue;
            var isEmpty = true;
            foreach (var point in remaining)
                isEmpty &= point == a || point == b || point == c || !Contains(outline[a], outline[b], outline[c], outline[point]);
            if (isEmpty)
                return i;
        }
        return -1;
    }

    /// <summary>
    /// Works for counter-clockwise triangles only. Points on an edge count as inside, so a vertex
    /// touching the triangle also blocks the ear.
    /// </summary>
    private static bool Contains(Vector2 a, Vector2 b, Vector2 c, Vector2 point) =>
        Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    /// <summary>Positive if the path a, b, c turns left.</summary>
    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
