using Talvo.Art.Modelling;

namespace Talvo.Art.Figures;

/// <summary>Thin parts: strips that lie on a body give clean borders without a texture, free sheets make collars and ribbons.</summary>
public static class Sheet
{
    /// <summary>A grid of points over 0 to 1 in both directions. It shows on the side that the given normals point to.</summary>
    public static MeshBuilder Of(int columns, int rows, Func<float, float, (Vector3 Point, Vector3 Normal, Color Color)> cornerAt)
    {
        var sheet = new MeshBuilder();
        for (var row = 0; row <= rows; row++)
        for (var column = 0; column <= columns; column++)
        {
            var (point, normal, color) = cornerAt(column / (float)columns, row / (float)rows);
            sheet.AddCorner(point, normal, color);
        }
        sheet.AddGrid(0, columns, rows);
        return sheet;
    }

    /// <summary>
    /// A strip between two edges, given from one end to the other as (x, y) and projected along z onto the front (1) or back (-1) of a body.
    /// </summary>
    /// <param name="lift">How far it lies above the body.</param>
    /// <param name="bulge">How much further its middle rises, which also rounds its shading.</param>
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
