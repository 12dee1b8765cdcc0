namespace Talvo.Art.Streets;

/// <summary>A road's sideways offset and height along its length. Both are zero at the start and at the end.</summary>
public sealed record StreetCourse(Func<float, float> SidewaysAt, Func<float, float> HeightAt)
{
    public static readonly StreetCourse Straight = new(_ => 0, _ => 0);

    /// <summary>Curves out to one side and back.</summary>
    public static StreetCourse Bend(float sideways) =>
        Straight with
        {
            SidewaysAt = z => sideways * (1 - MathF.Cos(z / StreetDraft.Length * MathF.Tau)) / 2,
        };

    /// <summary>Climbs between two distances and descends symmetrically before the end.</summary>
    public static StreetCourse Hill(float from, float to, float height) =>
        Straight with
        {
            HeightAt = z => height * Smooth((MathF.Min(z, StreetDraft.Length - z) - from) / (to - from)),
        };

    public Vector3 PointAt(float z) => new(SidewaysAt(z), HeightAt(z), z);

    /// <summary>Smoothstep from 0 to 1.</summary>
    public static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
