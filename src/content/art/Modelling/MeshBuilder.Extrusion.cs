/*
 * Adds solid shapes with a constant cross-section to the builder: two flat caps and a ring of side
 * quads. The caps are triangulated by ear clipping, which gives indices into the outline; AddFlat
 * shifts them to the corners it has just added. Winding is left to AddTriangle, which takes it
 * from the normals, so the same ears serve both caps.
 */
namespace Talvo.Art.Modelling;

public sealed partial class MeshBuilder
{
    /// <summary>Extrudes an outline in the x-y plane, counter-clockwise from the front, from the near z to the far z.</summary>
    public void AddExtrusion(ReadOnlySpan<Vector2> outline, float near, float far, Color color, Color sideColor)
    {
        // Near must be the smaller z, as the caps' normals point away from each other on that
        // assumption.
        AddFlat(outline, near, -Vector3.UnitZ, color);
        AddFlat(outline, far, Vector3.UnitZ, color);
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            // The edge turned clockwise by a quarter, which points outwards on a counter-clockwise
            // outline: the edge from (0, 0) to (1, 0) gets (0, -1). Each side has its own corners,
            // so the edges stay sharp.
            var normal = new Vector3(to.Y - from.Y, from.X - to.X, 0);
            AddQuad(
                AddCorner(new(from, near), normal, sideColor),
                AddCorner(new(to, near), normal, sideColor),
                AddCorner(new(to, far), normal, sideColor),
                AddCorner(new(from, far), normal, sideColor)
            );
        }
    }

    private void AddFlat(ReadOnlySpan<Vector2> outline, float z, Vector3 normal, Color color)
    {
        var first = Corners.Count;
        foreach (var point in outline)
            AddCorner(new(point, z), normal, color);
        foreach (var (a, b, c) in CutEars(outline))
            AddTriangle(first + a, first + b, first + c);
    }

    /// <summary>Triangulates an outline by ear clipping.</summary>
    private static List<(int, int, int)> CutEars(ReadOnlySpan<Vector2> outline)
    {
        var ears = new List<(int, int, int)>();
        var left = Enumerable.Range(0, outline.Length).ToList();
        while (left.Count > 2)
        {
            var ear = FindEar(outline, left);
            if (ear < 0)
                throw new ArgumentException("The outline crosses itself or runs clockwise.");
            // The ear joins a corner with its neighbours among those left. A square gives (3, 0,
            // 1) and then (3, 1, 2); n points give n - 2 triangles.
            ears.Add((left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }
        return ears;
    }

    private static int FindEar(ReadOnlySpan<Vector2> outline, List<int> left)
    {
        for (var i = 0; i < left.Count; i++)
        {
            var (a, b, c) = (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);
            // Hollow or straight corners can't be ears. On a clockwise outline this skips the
            // corners of a convex shape altogether, so the search ends with -1.
            if (Turn(outline[a], outline[b], outline[c]) <= 0)
                continue;
            var isEmpty = true;
            // An ear may be cut off only if no other remaining point lies in it or on its border,
            // or the cut would cross the outline.
            foreach (var point in left)
                isEmpty &= point == a || point == b || point == c || !Contains(outline[a], outline[b], outline[c], outline[point]);
            if (isEmpty)
                return i;
        }
        return -1;
    }

    private static bool Contains(Vector2 a, Vector2 b, Vector2 c, Vector2 point) =>
        Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    /// <summary>Positive if the path a, b, c turns left.</summary>
    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
