namespace Talvo.Art.Figures.Agents;

/// <summary>A flat shape between two x positions, given by its lower and upper edge at each x.</summary>
internal sealed record Patch(float From, float To, Func<float, (float Bottom, float Top)> EdgesAt)
{
    /// <param name="edgesAt">Takes -1 at the left end and 1 at the right.</param>
    public static Patch Centered(float x, float halfWidth, Func<float, (float Bottom, float Top)> edgesAt) =>
        new(x - halfWidth, x + halfWidth, at => edgesAt(Math.Clamp((at - x) / halfWidth, -1, 1)));

    public static Patch Disc(float x, float y, float radius) => Centered(x, radius, t => (y - radius * Arch(t), y + radius * Arch(t)));

    /// <summary>An arch curve: 1 at t = 0 and 0 at t = -1 and 1. The default power gives a semicircle; higher is more pointed.</summary>
    public static float Arch(float t, float power = 0.5f) => MathF.Pow(MathF.Max(0, 1 - t * t), power);

    public Patch Within(Patch other) =>
        this with
        {
            EdgesAt = x =>
            {
                var (own, limit) = (EdgesAt(x), other.EdgesAt(x));
                return (Math.Clamp(own.Bottom, limit.Bottom, limit.Top), Math.Clamp(own.Top, limit.Bottom, limit.Top));
            },
        };

    /// <param name="side">-1 mirrors the shape at x = 0.</param>
    public Patch OnSide(int side) => side > 0 ? this : new(-To, -From, x => EdgesAt(-x));
}
