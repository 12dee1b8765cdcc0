namespace Talvo.Art.Modelling;

public static class StarShape
{
    /// <summary>A counter-clockwise outline around the origin with one point straight up.</summary>
    /// <param name="outer">Distance from the origin to the points.</param>
    /// <param name="inner">Distance from the origin to the notches between the points.</param>
    public static Vector2[] Outline(float outer, float inner, int points = 5)
    {
        var outline = new Vector2[2 * points];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(-sin, cos) * (i % 2 == 0 ? outer : inner);
        }
        return outline;
    }
}
