using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>The score booster: a thick star on a steel ring, centred on the origin and facing the runner.</summary>
public static class StarBadge
{
    public static MeshBuilder Build()
    {
        var badge = new MeshBuilder();
        badge.AddExtrusion(StarShape.Outline(outer: 0.48f, inner: 0.22f), -0.1f, 0.1f, Color.Hex("FFD54A"), Color.Hex("F59A1E"));
        var ring = new MeshBuilder();
        ring.AddLathe(
            [new(0.40f, -0.05f), new(0.46f, 0), new(0.40f, 0.05f), new(0.34f, 0), new(0.40f, -0.05f)],
            18,
            LaneObjectColors.PaleSteel
        );
        return badge.Add(ring, Pose.Turned(pitch: 90));
    }
}
