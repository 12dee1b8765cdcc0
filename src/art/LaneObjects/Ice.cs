using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Builds the frozen variant of an obstacle: the same shape in ice, with crystals at its base.</summary>
public static class Ice
{
    private static readonly Color Clear = Color.Hex("BFF4FF");
    private static readonly Color Deep = Color.Hex("3C96E6");

    /// <summary>Recolours the shape as ice.</summary>
    public static MeshBuilder Coat(MeshBuilder shape)
    {
        var ice = new MeshBuilder().Add(shape);
        for (var i = 0; i < ice.Vertices.Count; i++)
        {
            var vertex = ice.Vertices[i];
            var streaks = 0.3f * MathF.Sin(9 * vertex.Position.X + 5 * vertex.Position.Y);
            var bright = Math.Clamp(0.1f + vertex.Position.Y * 0.2f + vertex.Normal.Y * 0.5f + streaks, 0, 1);
            ice.Vertices[i] = vertex with { Color = Deep.Mix(Clear, bright).Emissive(0.15f), Uv = UvArea.Plain.At(0, 0) };
        }
        return ice;
    }

    /// <summary>Faceted chunks of ice that fill the shape's outline, each built around its own centre.</summary>
    public static IEnumerable<(Vector3 Center, MeshBuilder Shape)> Break(MeshBuilder shape)
    {
        const int chunks = 10;
        var random = new Random(shape.TriangleCount);
        for (var i = 0; i < chunks; i++)
        {
            var size = random.Between(0.14f, 0.26f);
            var chunk = new MeshBuilder();
            chunk.AddLathe(
                [new(0, -1.6f * size), new(size, 0), new(0, size)],
                4,
                Deep.Mix(Clear, i % 3 / 2f).Emissive(0.2f),
                isFaceted: true
            );
            yield return (shape.Vertices[random.Next(shape.Vertices.Count)].Position, chunk);
        }
    }

    /// <summary>Coats the shape and adds crystals at its base.</summary>
    public static MeshBuilder Cover(MeshBuilder shape)
    {
        var ice = Coat(shape);
        var (low, high) = (shape.Vertices.Min(vertex => vertex.Position.X), shape.Vertices.Max(vertex => vertex.Position.X));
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
