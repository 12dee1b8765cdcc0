using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>An elliptical arch of white and red stones, centred on x = 0.</summary>
/// <param name="Springing">Height at which the arch starts.</param>
/// <param name="RingWidth">Height of a stone.</param>
/// <param name="Stones">An odd number, so that there is a keystone.</param>
public sealed record StoneArch(float HalfSpan, float Springing, float Rise, float RingWidth, int Stones)
{
    private static readonly Color RedStone = Color.Hex("E08A70");

    /// <summary>Returns a point on the arch from its left end (0) to its right end (1).</summary>
    public Vector3 PointAt(float t, float outset = 0)
    {
        var (sin, cos) = MathF.SinCos(t * MathF.PI);
        return new(-cos * (HalfSpan + outset), Springing + sin * (Rise + outset), 0);
    }

    /// <summary>Builds the stones' front faces and the underside between two distances.</summary>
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
    /// Builds the masonry between the ring and a rectangle around it, at z = 0. It has several rows, because a cornice above shades only
    /// the topmost vertices.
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
