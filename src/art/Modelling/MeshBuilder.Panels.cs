namespace Talvo.Art.Modelling;

public sealed partial class MeshBuilder
{
    /// <summary>Adds a flat quad. The corners are counter-clockwise from the bottom left, seen from the front.</summary>
    public void AddPanel(Vector3 bottomLeft, Vector3 bottomRight, Vector3 topRight, Vector3 topLeft, Color color) =>
        AddPanel(bottomLeft, bottomRight, topRight, topLeft, color, UvArea.Plain);

    /// <summary>Adds a textured quad. Subdivide long quads into columns or rows so that they follow the world curve.</summary>
    public void AddPanel(
        Vector3 bottomLeft,
        Vector3 bottomRight,
        Vector3 topRight,
        Vector3 topLeft,
        Color color,
        UvArea area,
        int columns = 1,
        int rows = 1
    )
    {
        var normal = Vector3.Cross(topRight - bottomLeft, bottomRight - bottomLeft);
        if (normal == Vector3.Zero)
            normal = Vector3.Cross(topLeft - bottomLeft, topRight - bottomLeft);
        var first = Vertices.Count;
        for (var row = 0; row <= rows; row++)
        for (var column = 0; column <= columns; column++)
        {
            var (right, up) = (column / (float)columns, row / (float)rows);
            var position = Vector3.Lerp(Vector3.Lerp(bottomLeft, bottomRight, right), Vector3.Lerp(topLeft, topRight, right), up);
            AddVertex(position, normal, color, area.At(right, up));
        }
        AddGrid(first, columns, rows);
    }

    /// <summary>
    /// Triangulates a grid of vertices that starts at <paramref name="first"/> and has <paramref name="columns"/> + 1 vertices per row.
    /// </summary>
    public void AddGrid(int first, int columns, int rows)
    {
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            var vertex = first + row * (columns + 1) + column;
            AddQuad(vertex, vertex + 1, vertex + columns + 2, vertex + columns + 1);
        }
    }
}
