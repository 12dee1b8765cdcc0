namespace Talvo.Art.Modelling;

public static class HeartShape
{
    /// <summary>A counter-clockwise outline from x = -1 to 1, with the tip pointing down.</summary>
    public static Vector2[] Outline(int points) => [.. Enumerable.Range(0, points).Select(point => PointAt(point * MathF.Tau / points))];

    private static Vector2 PointAt(float angle) =>
        new(
            -MathF.Pow(MathF.Sin(angle), 3),
            (13 * MathF.Cos(angle) - 5 * MathF.Cos(2 * angle) - 2 * MathF.Cos(3 * angle) - MathF.Cos(4 * angle) + 2.5f) / 16
        );
}
