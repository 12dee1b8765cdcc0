using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Builds the models of frozen obstacles: a translucent block around the shape, with snow and icicles on top.</summary>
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

    /// <summary>
    /// Builds the translucent block around a shape, textured with <see cref="LaneObjectAtlas.Ice"/>. The block has no back face, because
    /// the shape would hide it.
    /// </summary>
    public static MeshBuilder Block(MeshBuilder shape)
    {
        var (low, high) = OutlineOf(shape);
        var up = new Vector3(0, high.Y, 0);
        var (nearRight, farRight, farLeft) = (new Vector3(high.X, 0, low.Z), high - up, low with { Z = high.Z });
        var block = new MeshBuilder();
        AddSide(low, nearRight);
        AddSide(farLeft, low);
        AddSide(nearRight, farRight);
        return block;

        void AddSide(Vector3 left, Vector3 right) => block.AddPanel(left, right, right + up, left + up, Color.White, LaneObjectAtlas.Ice);
    }

    /// <summary>Builds a layer of snow on top of the block, with icicles along its front edge.</summary>
    public static MeshBuilder Snow(MeshBuilder shape)
    {
        const float thickness = 0.15f;
        const float overhang = 0.05f;
        const int icicles = 6;
        var (low, high) = OutlineOf(shape);
        var edge = new Vector3(overhang, 0, overhang);
        var white = Color.White.Emissive(0.2f);
        var snow = new MeshBuilder();
        snow.AddBeveledBox(
            low with { Y = high.Y - thickness / 2 } - edge,
            high with { Y = high.Y + thickness / 2 } + edge,
            thickness * 0.45f,
            white,
            edgeLight: 0
        );
        var (middle, size) = ((low + high) / 2, high - low);
        snow.AddBall(middle with { X = middle.X - size.X * 0.08f, Y = high.Y }, new(size.X * 0.4f, 0.2f, size.Z * 0.42f), white, 8, 4);
        for (var icicle = 0; icicle < icicles; icicle++)
        {
            var length = 0.16f + icicle * 5 % icicles * 0.05f;
            var spike = new MeshBuilder();
            spike.AddLathe([new(0, -length), new(0.06f, 0)], 4, Color.White.Emissive(0.4f));
            snow.Add(spike, Pose.At(float.Lerp(low.X, high.X, (icicle + 0.5f) / icicles), high.Y - thickness / 2, low.Z - overhang));
        }
        return snow;
    }

    /// <summary>Returns the bounds of the block, which extends down to the ground.</summary>
    private static (Vector3 Low, Vector3 High) OutlineOf(MeshBuilder shape)
    {
        var margin = new Vector3(0.07f);
        var positions = shape.Vertices.Select(vertex => vertex.Position);
        return ((positions.Aggregate(Vector3.Min) - margin) with { Y = 0 }, positions.Aggregate(Vector3.Max) + margin);
    }
}
