/*
 * Builds boxes from two opposite corners, where low must not exceed high on any axis. The plain
 * box is made of panels. The bevelled box is assembled from faces, edge strips and corner
 * triangles, whose vertices all come from AddFaceVertex, so the pieces meet exactly. Signs and
 * Along turn axis numbers and sides into the vectors this needs.
 */
namespace Talvo.Art.Modelling;

public sealed partial class MeshBuilder
{
    /// <summary>Adds a box without a bottom face.</summary>
    public void AddBox(Vector3 low, Vector3 high, Color color, bool hasTop = true) => AddBox(low, high, color, UvArea.Plain, hasTop);

    /// <summary>Adds a box with the same texture area on every face.</summary>
    public void AddBox(Vector3 low, Vector3 high, Color color, UvArea area, bool hasTop = true)
    {
        // Each side starts at its bottom left corner as seen from outside, because AddPanel
        // derives the normal from the order of the corners. The four calls cover -z, +z, -x and
        // +x.
        AddPanel(low, high with { Y = low.Y, Z = low.Z }, high with { Z = low.Z }, low with { Y = high.Y }, color, area);
        AddPanel(high with { Y = low.Y }, low with { Z = high.Z }, high with { X = low.X }, high, color, area);
        AddPanel(low with { Z = high.Z }, low, low with { Y = high.Y }, high with { X = low.X }, color, area);
        AddPanel(high with { Y = low.Y, Z = low.Z }, high with { Y = low.Y }, high, high with { Z = low.Z }, color, area);
        if (hasTop)
            AddPanel(low with { Y = high.Y }, high with { Z = low.Z }, high, high with { X = low.X }, color, area);
    }

    /// <summary>Adds a box with bevelled, lighter edges.</summary>
    public void AddBeveledBox(Vector3 low, Vector3 high, float bevel, Color color, float edgeLight = 0.12f)
    {
        var center = (low + high) / 2;
        var half = (high - low) / 2;
        // The bevel is capped at 98 % of the smallest half extent, so the flat faces never shrink
        // to nothing or turn inside out. A half extent of 0.01 with a bevel of 0.05 gives a bevel
        // of 0.0098.
        var inner = half - new Vector3(MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.98f));
        var edgeColor = color.Lighter(edgeLight);

        // Pairing each axis only with the next one in cyclic order visits each of the 12 edges
        // once. Unlike AddBox, this also makes a bottom face.
        for (var axis = 0; axis < 3; axis++)
        for (var side = -1; side <= 1; side += 2)
        {
            var (next, last) = ((axis + 1) % 3, (axis + 2) % 3);
            AddFace(axis, side, next, last);
            AddEdge(axis, side, next, -1, last);
            AddEdge(axis, side, next, 1, last);
        }
        // The three bits of the corner number select the sides: corner 5 gives the signs (1, -1,
        // 1).
        for (var corner = 0; corner < 8; corner++)
            AddTip(Signs(0, (corner & 1) * 2 - 1, 1, (corner & 2) - 1, 2, (corner & 4) / 2 - 1));

        void AddFace(int axis, int side, int next, int last) =>
            AddQuad(
                AddFaceVertex(axis, Signs(axis, side, next, -1, last, -1), Signs(axis, side), color),
                AddFaceVertex(axis, Signs(axis, side, next, 1, last, -1), Signs(axis, side), color),
                AddFaceVertex(axis, Signs(axis, side, next, 1, last, 1), Signs(axis, side), color),
                AddFaceVertex(axis, Signs(axis, side, next, -1, last, 1), Signs(axis, side), color)
            );

        // Adds the bevel between two faces. Its normals lean towards each face so that the edge looks rounded.
        void AddEdge(int axis, int side, int next, int nextSide, int along)
        {
            var (toFace, toNext) = (Signs(axis, side), Signs(next, nextSide));
            // The first two vertices lie on the face of axis and the last two on the face of next.
            // Each pair's normal leans about 15 degrees from its own face towards the other, so
            // the shading turns across the strip. These normals are longer than one.
            AddQuad(
                AddFaceVertex(axis, Signs(axis, side, next, nextSide, along, -1), toFace * 1.35f + toNext * 0.35f, edgeColor),
                AddFaceVertex(axis, Signs(axis, side, next, nextSide, along, 1), toFace * 1.35f + toNext * 0.35f, edgeColor),
                AddFaceVertex(next, Signs(axis, side, next, nextSide, along, 1), toNext * 1.35f + toFace * 0.35f, edgeColor),
                AddFaceVertex(next, Signs(axis, side, next, nextSide, along, -1), toNext * 1.35f + toFace * 0.35f, edgeColor)
            );
        }

        // The signs double as the normal, so the corner triangle is shaded along the box's
        // diagonal.
        void AddTip(Vector3 signs) =>
            AddTriangle(
                AddFaceVertex(0, signs, signs, edgeColor),
                AddFaceVertex(1, signs, signs, edgeColor),
                AddFaceVertex(2, signs, signs, edgeColor)
            );

        // Adds the vertex at the corner given by the signs, on the face perpendicular to the axis.
        int AddFaceVertex(int axis, Vector3 signs, Vector3 normal, Color vertexColor)
        {
            // The offset is the full half extent along the axis and the inner one along the other
            // two. With half extents of 1 and a bevel of 0.1, axis 0 gives (1, 0.9, 0.9), which
            // the signs then move to the right corner.
            var offset = inner + Along(axis, 1) * (half - inner);
            return AddVertex(center + offset * signs, normal, vertexColor);
        }
    }

    /// <summary>
    /// Omitted pairs add a zero vector, so Signs(axis, side) is the plain face normal. The axes
    /// given must differ, or their sides would add up in one component.
    /// </summary>
    private static Vector3 Signs(int axis, int side, int next = 0, int nextSide = 0, int last = 0, int lastSide = 0) =>
        Along(axis, side) + Along(next, nextSide) + Along(last, lastSide);

    /// <summary>Avoids the Vector3 indexer, which produced wrong boxes in optimized code on .NET 10.0.</summary>
    private static Vector3 Along(int axis, float length) =>
        axis switch
        {
            0 => new(length, 0, 0),
            1 => new(0, length, 0),
            _ => new(0, 0, length),
        };
}
