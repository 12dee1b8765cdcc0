using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>Thin parts: strips that lie on a body give clean borders without a texture, free sheets make collars and ribbons.</summary>
public static class Sheet
{
    private const float Step = 0.01f;

    /// <summary>A grid over 0 to 1 in both directions; it shows where "across", then "along" turns counter-clockwise.</summary>
    public static Surface Of(int columns, int rows, Func<float, float, Vector3> place) =>
        Of(
            columns,
            rows,
            (across, along) =>
            {
                var right = place(across + Step, along) - place(across - Step, along);
                var up = place(across, along + Step) - place(across, along - Step);
                return (place(across, along), Vector3.Normalize(Vector3.Cross(up, right)));
            }
        );

    /// <summary>
    /// A strip between two edges, given from below to above as (x, y) and projected along z onto the front (1) or back (-1) of a body.
    /// </summary>
    /// <param name="lift">How far it lies above the body.</param>
    /// <param name="bulge">How much further its middle rises, which also rounds its shading.</param>
    public static Surface On(
        Shape body,
        int side,
        int columns,
        int rows,
        Func<float, Vector2> left,
        Func<float, Vector2> right,
        float lift,
        float bulge = 0
    )
    {
        var strip = Of(
            columns,
            rows,
            (across, along) =>
            {
                var (from, to) = (left(along), right(along));
                var point = Project(body, Vector2.Lerp(from, to, across), side);
                var outward = body.Outward(point);
                var place = point + outward * (lift + bulge * MathF.Sin(across * MathF.PI));
                if (bulge > 0 && from != to)
                    outward = Vector3.Normalize(outward + new Vector3(Vector2.Normalize(to - from), 0) * (across - 0.5f));
                return (place, outward);
            }
        );
        strip.TurnToNormals();
        return strip;
    }

    /// <summary>The outermost point of a body in front of or behind (x, y).</summary>
    public static Vector3 Project(Shape body, Vector2 at, int side)
    {
        var depth = 0.6f;
        for (var i = 0; i < 120 && depth > -0.1f; i++)
        {
            var distance = body(new(at, depth * side));
            if (distance < 0.0004f)
                break;
            depth -= distance * 0.8f;
        }
        return new(at, depth * side);
    }

    private static Surface Of(int columns, int rows, Func<float, float, (Vector3 Point, Vector3 Normal)> place)
    {
        var sheet = new Surface();
        for (var row = 0; row <= rows; row++)
        for (var column = 0; column <= columns; column++)
        {
            var (point, normal) = place(column / (float)columns, row / (float)rows);
            sheet.Add(point, normal);
        }
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            var corner = row * (columns + 1) + column;
            sheet.AddQuad(corner, corner + 1, corner + columns + 2, corner + columns + 1);
        }
        return sheet;
    }
}
