using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>The score booster: a thick star on a steel ring, centred on the origin and facing the runner.</summary>
public static class StarBadge
{
    private const float Outer = 0.48f;
    private const float Inner = 0.22f;

    public static MeshBuilder Build()
    {
        var badge = new MeshBuilder();
        Span<Vector2> star = stackalloc Vector2[10];
        for (var point = 0; point < star.Length; point++)
        {
            var (sin, cos) = MathF.SinCos((point + 2.5f) * MathF.Tau / star.Length);
            star[point] = new Vector2(cos, sin) * (point % 2 == 0 ? Outer : Inner);
        }
        badge.AddExtrusion(star, -0.1f, 0.1f, Color.Hex("FFD54A"), Color.Hex("F59A1E"));
        var ring = new MeshBuilder();
        ring.AddLathe(
            [new(0.40f, -0.05f), new(0.46f, 0), new(0.40f, 0.05f), new(0.34f, 0), new(0.40f, -0.05f)],
            18,
            LaneObjectColors.PaleSteel
        );
        return badge.Add(ring, Pose.Turned(pitch: 90));
    }
}
