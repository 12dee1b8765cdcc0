/*
 * Turns a street draft into meshes with baked light. Scenery and details get light per vertex,
 * while the ground gets a lightmap image and uses its vertices' Light as the position in that
 * image. Both kinds go through ArtCache, with keys made from HashOf and a function that computes
 * the light when it is needed. Baking changes the draft's vertices in place, so it must come
 * before the conversion to meshes.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using SkiaSharp;
using Talvo.Art.Baking;
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>Bakes the light of a street draft. Results are cached by a hash of the geometry.</summary>
public static class StreetBaker
{
    /// <summary>
    /// Lightmap resolution per metre, across and along the street.
    /// </summary>
    private const int PixelsAcross = 17;
    private const int PixelsAlong = 12;
    private const int SceneryChunks = 3;

    /// <summary>Ground light is sampled slightly above the ground so that kerbs cast no shadows.</summary>
    private const float SampleHeight = 0.14f;

    /// <summary>How far daylight reaches into the exit of a tunnel.</summary>
    private const float DaylightLength = 9;

    /// <param name="neighbours">Stand-in geometry for the neighbouring roads, so that the light matches at the seams.</param>
    /// <param name="outside">For the exit of a tunnel, stand-in geometry for an open road around its end.</param>
    public static StreetModel Bake(StreetDraft draft, MeshBuilder neighbours, MeshBuilder? outside = null)
    {
        // Leaves cast shadows here but are not baked themselves; they keep the light that their
        // vertices already have.
        MeshBuilder[] casters = [draft.Scenery, draft.Details, draft.Leaves, draft.DetailLeaves, neighbours];
        // The ground casts no shadow, but it belongs in the hash because its width sets the size
        // of the lightmap.
        var geometryHash = HashOf([.. casters, draft.Ground]);
        // Lazy, so that no triangle tree is built when the cache has the results. The parallel
        // loops share one instance.
        var surroundings = new Lazy<LightBaker>(() => new(new TriangleBvh(casters)));
        // The prefix keeps the two meshes apart in the cache, since both use the same hash.
        BakeVertices(draft.Scenery, $"scenery {geometryHash}", surroundings);
        BakeVertices(draft.Details, $"details {geometryHash}", surroundings);
        var withoutLeaves = new Lazy<LightBaker>(() => new(new TriangleBvh(draft.Scenery, draft.Details, neighbours)));
        var daylight = outside == null ? null : new LightBaker(new TriangleBvh(outside));
        // The outside geometry affects only the ground, so its hash joins this key and not those
        // of the vertex light.
        var light = BakeLightmap(
            draft,
            outside == null ? geometryHash : $"{geometryHash} {HashOf(outside)}",
            surroundings,
            withoutLeaves,
            daylight
        );
        return new(
            draft.Name,
            [.. SplitIntoChunks(new MeshBuilder().Add(draft.Scenery).Add(draft.Leaves), $"{draft.Name} scenery")],
            [.. SplitIntoChunks(new MeshBuilder().Add(draft.Details).Add(draft.DetailLeaves), $"{draft.Name} details")],
            draft.Ground.ToMesh($"{draft.Name} ground"),
            light,
            draft.Water.ToMesh($"{draft.Name} water"),
            draft.Reflections.ToMesh($"{draft.Name} reflections")
        );
    }

    /// <summary>Bakes vertex light for a mesh that is not part of a street.</summary>
    public static void BakeStandalone(MeshBuilder mesh) =>
        BakeVertices(mesh, $"alone {HashOf(mesh)}", new(() => new(new TriangleBvh(mesh))));

    /// <summary>
    /// Moves each part back to start at z = 0 and returns the offset that puts it in place again.
    /// </summary>
    private static IEnumerable<(float From, Mesh Mesh)> SplitIntoChunks(MeshBuilder mesh, string name)
    {
        var from = 0f;
        foreach (var part in mesh.SplitAlongZ(SceneryChunks, StreetDraft.Length))
        {
            if (part.Triangles.Count > 0)
                yield return (from, new MeshBuilder().Add(part, Pose.At(0, 0, -from)).ToMesh(name));
            // Advances for empty parts too, or later chunks would get the wrong offset.
            from += StreetDraft.Length / SceneryChunks;
        }
    }

    private static void BakeVertices(MeshBuilder mesh, string geometryHash, Lazy<LightBaker> surroundings)
    {
        var vertices = mesh.Vertices;
        var bytes = ArtCache.Get("street/vertex-light", geometryHash, Compute);
        // Holds one Vector2 per vertex in list order. This matches after a cache hit because the
        // hash also depends on the order of the vertices.
        var lights = MemoryMarshal.Cast<byte, Vector2>(bytes);
        for (var i = 0; i < vertices.Count; i++)
            vertices[i] = vertices[i] with { Light = lights[i] };

        byte[] Compute()
        {
            var samples = new Vector2[vertices.Count];
            Parallel.For(0, samples.Length, i => samples[i] = surroundings.Value.LightAt(vertices[i].Position, vertices[i].Normal));
            return MemoryMarshal.AsBytes<Vector2>(samples).ToArray();
        }
    }

    /// <param name="surroundings">Computes sunlight, with the shadows of all models.</param>
    /// <param name="withoutLeaves">Computes skylight without foliage, which would make the ground below low plants black.</param>
    /// <param name="daylight">Computes the light outside a tunnel, which fades in towards its exit.</param>
    private static byte[] BakeLightmap(
        StreetDraft draft,
        string geometryHash,
        Lazy<LightBaker> surroundings,
        Lazy<LightBaker> withoutLeaves,
        LightBaker? daylight
    )
    {
        var vertices = draft.Ground.Vertices;
        var (left, right) = (vertices.Min(vertex => vertex.Position.X), vertices.Max(vertex => vertex.Position.X));
        // Runs on every call, even if the image is cached, because the mesh needs these positions.
        // They go from 0 to 1 across the ground's width and along the street.
        for (var i = 0; i < vertices.Count; i++)
        {
            var position = new Vector2((vertices[i].Position.X - left) / (right - left), vertices[i].Position.Z / StreetDraft.Length);
            vertices[i] = vertices[i] with { Light = position };
        }
        // Lamps are not geometry, so their text joins the key. Whatever changes a lamp's light
        // must therefore show in its text.
        return ArtCache.Get("street/ground-light", $"{geometryHash} {string.Join(' ', draft.Lamps)}", Compute);

        byte[] Compute()
        {
            var width = (int)((right - left) * PixelsAcross);
            var height = (int)(StreetDraft.Length * PixelsAlong);
            var samples = new Vector2[width * height];
            Parallel.For(
                0,
                height,
                row =>
                {
                    // Row 0 is the far end of the street, so z = 0 lies at the bottom of the
                    // image. The half pixel samples at pixel centres.
                    var z = StreetDraft.Length * (1 - (row + 0.5f) / height);
                    for (var column = 0; column < width; column++)
                    {
                        var x = float.Lerp(left, right, (column + 0.5f) / width);
                        var position = new Vector3(x, draft.HeightAt(new(x, z)) + SampleHeight, z);
                        var sun = surroundings.Value.SunAt(position, Vector3.UnitY);
                        var lamps = draft.Lamps.Sum(lamp => lamp.LightAt(position));
                        // Sun and lamps together can exceed 1, which would spill into the next
                        // colour channel in ToPng.
                        var light = new Vector2(MathF.Min(1, sun + lamps), withoutLeaves.Value.SkyAt(position, Vector3.UnitY));
                        // The argument is 0 at 9 m before the end, 0.5 at 4.5 m and 1 at the end
                        // itself.
                        var share = StreetCourse.Smooth((z - StreetDraft.Length) / DaylightLength + 1);
                        samples[row * width + column] =
                            daylight == null || share == 0 ? light : Vector2.Lerp(light, daylight.LightAt(position, Vector3.UnitY), share);
                    }
                }
            );
            return ToPng(samples, width, height);
        }
    }

    /// <summary>Blurs the lightmap slightly to hide aliasing at shadow edges.</summary>
    private static byte[] ToPng(Vector2[] light, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var row = 0; row < height; row++)
        for (var column = 0; column < width; column++)
        {
            var sum = Vector2.Zero;
            for (var down = -1; down <= 1; down++)
            for (var right = -1; right <= 1; right++)
            {
                // The centre weighs 4/16, direct neighbours 2/16 and corners 1/16. They add up to
                // 1, so the blur keeps the overall brightness.
                var weight = (2 - Math.Abs(down)) * (2 - Math.Abs(right)) / 16f;
                // Clamping repeats the border pixels, so that the edges do not darken.
                sum += light[Math.Clamp(row + down, 0, height - 1) * width + Math.Clamp(column + right, 0, width - 1)] * weight;
            }
            // Red holds sun and lamps, green holds skylight, and blue stays 0. A sum of (0.5, 1)
            // becomes 0xFF00FF7F. Both values must lie between 0 and 1.
            pixels[row * width + column] = 0xFF000000 | (uint)(sum.Y * 255) << 8 | (uint)(sum.X * 255);
        }
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>
    /// Covers positions, normals and triangles, which decide the light. Colours and texture
    /// positions are left out, so repainting a model keeps its cached light.
    /// </summary>
    private static string HashOf(params ReadOnlySpan<MeshBuilder> meshes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var mesh in meshes)
        {
            foreach (var vertex in mesh.Vertices)
                hash.AppendData(MemoryMarshal.AsBytes<Vector3>([vertex.Position, vertex.Normal]));
            hash.AppendData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Triangles)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
