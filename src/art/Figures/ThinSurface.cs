using Talvo.Art.Modelling;

namespace Talvo.Art.Figures;

/// <summary>
/// Thin surfaces: strips projected onto a solid, which give clean borders without a texture, and free sheets for collars and ribbons.
/// </summary>
public static class ThinSurface
{
    /// <summary>A grid over 0 to 1 in both directions, facing the side of the given normals.</summary>
    public static MeshBuilder Of(int columns, int rows, Func<float, float, (Vector3 Point, Vector3 Normal, Color Color)> vertexAt)
    {
        var sheet = new MeshBuilder();
        for (var row = 0; row <= rows; row++)
        for (var column = 0; column <= columns; column++)
        {
            var (point, normal, color) = vertexAt(column / (float)columns, row / (float)rows);
            sheet.AddVertex(point, normal, color);
        }
        sheet.AddGrid(0, columns, rows);
        return sheet;
    }

    /// <summary>A strip between two (x, y) edge curves, projected along z onto the front (1) or back (-1) of a solid.</summary>
    /// <param name="lift">Distance above the surface.</param>
    /// <param name="bulge">Extra lift at the centre, which also rounds the shading.</param>
    public static MeshBuilder On(
        Solid body,
        int side,
        int columns,
        int rows,
        Func<float, Vector2> left,
        Func<float, Vector2> right,
        float lift,
        float bulge,
        Func<Vector3, Color> colorAt
    ) =>
        Of(
            columns,
            rows,
            (across, along) =>
            {
                var (from, to) = (left(along), right(along));
                var point = body.Project(Vector2.Lerp(from, to, across), side);
                var outward = body.NormalAt(point, 0.004f);
                var place = point + outward * (lift + bulge * MathF.Sin(across * MathF.PI));
                if (bulge > 0 && from != to)
                    outward += new Vector3(Vector2.Normalize(to - from), 0) * (across - 0.5f);
                return (place, outward, colorAt(point));
            }
        );
}
