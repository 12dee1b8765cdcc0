using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Builds the frozen variant of an obstacle: the same shape in ice, with crystals at its base.</summary>
public static class Ice
{
    private static readonly Color Clear = Color.Hex("BFF4FF");
    private static readonly Color Deep = Color.Hex("4FA8E8");

    /// <summary>Recolours the shape as ice.</summary>
    public static MeshBuilder Coat(MeshBuilder shape)
    {
        var ice = new MeshBuilder().Add(shape);
        for (var i = 0; i < ice.Vertices.Count; i++)
        {
            var vertex = ice.Vertices[i];
            var bright = Math.Clamp(0.5f + vertex.Normal.Y * 0.4f - vertex.Normal.Z * 0.2f, 0, 1);
            ice.Vertices[i] = vertex with { Color = Deep.Mix(Clear, bright).Emissive(0.3f), Uv = UvArea.Plain.At(0, 0) };
        }
        return ice;
    }

    /// <summary>Coats the shape and adds crystals at its base.</summary>
    public static MeshBuilder Cover(MeshBuilder shape)
    {
        var ice = Coat(shape);
        var (low, high) = (shape.Vertices.Min(corner => corner.Position.X), shape.Vertices.Max(corner => corner.Position.X));
        for (var crystal = 0; crystal < 6; crystal++)
        {
            var spike = new MeshBuilder();
            spike.AddLathe(
                [new(0.13f, 0), new(0.09f, 0.2f), new(0, 0.34f + crystal % 3 * 0.12f)],
                5,
                Clear.Emissive(0.35f),
                isFaceted: true
            );
            ice.Add(
                spike,
                Pose.At(
                    float.Lerp(low, high, crystal / 5f),
                    0,
                    crystal % 2 * 0.2f - 0.25f,
                    pitch: crystal * 13 % 30 - 25,
                    roll: 20 - crystal * 8
                )
            );
        }
        return ice;
    }
}
