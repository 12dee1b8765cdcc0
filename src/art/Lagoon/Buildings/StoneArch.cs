using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>An elliptical arch of alternating white and red stones, centred on x = 0.</summary>
/// <param name="Springing">Height of the arch's two ends above the ground.</param>
/// <param name="RingWidth">Distance between the inner and the outer edge of the arch.</param>
/// <param name="Stones">Number of stones. It must be odd, so that there is a keystone.</param>
public sealed record StoneArch(float HalfSpan, float Springing, float Rise, float RingWidth, int Stones)
{
    private static readonly Color RedStone = Color.Hex("E08A70");

    /// <summary>
    /// Returns a point on the inner edge, moved outwards by the outset. The left end is at t = 0, and the right end is at t = 1.
    /// </summary>
    public Vector3 PointAt(float t, float outset = 0)
    {
        var (sin, cos) = MathF.SinCos(t * MathF.PI);
        return new(-cos * (HalfSpan + outset), Springing + sin * (Rise + outset), 0);
    }

    /// <summary>Builds the front faces at z = near, and the underside from there to z = far.</summary>
    public MeshBuilder Build(float near, float far)
    {
        var arch = new MeshBuilder();
        var (front, back) = (new Vector3(0, 0, near), new Vector3(0, 0, far));
        for (var stone = 0; stone < Stones; stone++)
        {
            var (from, to) = (stone / (float)Stones, (stone + 1f) / Stones);
            var (left, right) = (PointAt(from), PointAt(to));
            var color = stone % 2 == 0 ? LagoonColors.Trim : RedStone;
            arch.AddPanel(left + front, right + front, PointAt(to, RingWidth) + front, PointAt(from, RingWidth) + front, color);
            arch.AddPanel(right + front, left + front, left + back, right + back, color.Times(0.94f));
        }
        return arch;
    }

    /// <summary>
    /// Builds the masonry between the arch and the rectangle around it, at z = 0. The mesh has several rows, so that the baked shadow of a
    /// cornice above darkens only the topmost vertices.
    /// </summary>
    public MeshBuilder BuildSpandrels(float halfWidth, float top)
    {
        const int rows = 3;
        var wall = new MeshBuilder();
        for (var row = 0; row <= rows; row++)
        for (var column = -1; column <= Stones + 1; column++)
        {
            var joint = Math.Clamp(column, 0, Stones);
            var foot = PointAt(joint / (float)Stones, RingWidth);
            var x = column == joint ? foot.X : MathF.CopySign(halfWidth, foot.X);
            var y = float.Lerp(foot.Y, top, row / (float)rows);
            var share = new Vector2(x + halfWidth, y - Springing) / (2 * halfWidth);
            wall.AddVertex(new(x, y, 0), -Vector3.UnitZ, Color.White, LagoonAtlas.Masonry.At(share.X, share.Y));
        }
        wall.AddGrid(first: 0, columns: Stones + 2, rows);
        return wall;
    }
}
