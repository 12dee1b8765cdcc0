/*
 * Works out how much light reaches a street and turns the draft into finished meshes and a ground
 * lightmap. Bake first hashes the geometry, then writes light into the corners of scenery and
 * details, then makes the ground's picture, and only then builds meshes, which must come last to
 * carry that light. Measuring runs inside callbacks given to the cache, and the costly triangle
 * tree is built when the first of them needs it. The draft's own meshes are changed on the way.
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
    /// Raise this when the measuring or its constants change, because the hash covers only the
    /// meshes.
    /// </summary>
    private const int Version = 2;
    /// <summary>
    /// Lightmap pixels for each unit of length: a ground 10 units wide gets 170 columns.
    /// </summary>
    private const int PixelsAcross = 17;
    private const int PixelsAlong = 12;
    private const int SceneryCuts = 3;

    /// <summary>Lamp intensity at the lamp's position, relative to the sun.</summary>
    private const float LampLight = 2.2f;

    /// <summary>Ground light is sampled slightly above the ground so that kerbs cast no shadows.</summary>
    private const float MeasuringHeight = 0.14f;

    /// <param name="neighbours">Stand-in geometry for the neighbouring roads, so that the light matches at the seams.</param>
    public static StreetPiece Bake(StreetDraft draft, MeshBuilder neighbours)
    {
        // The ground is hashed although it is not in the tree below, because its corners decide
        // the size and extent of the lightmap.
        var shapes = FingerprintOf(draft.Scenery, draft.Details, draft.Leaves, neighbours, draft.Ground);
        // Shared by all three measurements and by their threads; Lazy builds it once, or not at
        // all if nothing has to be measured.
        var surroundings = new Lazy<LightBaker>(() => new(new TriangleTree(draft.Scenery, draft.Details, draft.Leaves, neighbours)));
        LightCorners(draft.Scenery, $"scenery {shapes}", surroundings);
        LightCorners(draft.Details, $"details {shapes}", surroundings);
        var light = LightGround(draft, shapes, surroundings);
        // Leaves shade the other meshes but are not measured themselves; they join the scenery
        // with the light they already have.
        return new(
            draft.Name,
            [.. Cut(new MeshBuilder().Add(draft.Scenery).Add(draft.Leaves), $"{draft.Name} scenery")],
            [.. Cut(draft.Details, $"{draft.Name} details")],
            draft.Ground.ToMesh($"{draft.Name} ground"),
            light,
            draft.Water.ToMesh($"{draft.Name} water"),
            draft.Reflections.ToMesh($"{draft.Name} reflections")
        );
    }

    /// <summary>Bakes vertex light for a mesh that is not part of a street.</summary>
    public static void LightAlone(MeshBuilder mesh) =>
        LightCorners(mesh, $"alone {FingerprintOf(mesh)}", new(() => new(new TriangleTree(mesh))));

    private static IEnumerable<(float From, Mesh Mesh)> Cut(MeshBuilder mesh, string name)
    {
        var from = 0f;
        foreach (var part in mesh.CutAlongZ(SceneryCuts, StreetDraft.Length))
        {
            // Each piece is moved back by its start so that its own z begins at 0, and From tells
            // where it belongs. The start advances past empty pieces too, or later ones would land
            // too early.
            if (part.Triangles.Count > 0)
                yield return (from, new MeshBuilder().Add(part, Pose.At(0, 0, -from)).ToMesh(name));
            from += StreetDraft.Length / SceneryCuts;
        }
    }

    private static void LightCorners(MeshBuilder mesh, string shapes, Lazy<LightBaker> surroundings)
    {
        var corners = mesh.Corners;
        var bytes = ArtCache.Get("street/corner-light", Version, shapes, Measure);
        var lights = MemoryMarshal.Cast<byte, Vector2>(bytes);
        // Lights are matched to corners by index alone, so the order of corners must stay as it
        // was when hashed.
        for (var i = 0; i < corners.Count; i++)
            corners[i] = corners[i] with { Light = lights[i] };

        byte[] Measure()
        {
            var measured = new Vector2[corners.Count];
            // Each turn writes only its own slot, so the threads need no lock.
            Parallel.For(0, measured.Length, i => measured[i] = surroundings.Value.LightAt(corners[i].Position, corners[i].Normal));
            return MemoryMarshal.AsBytes<Vector2>(measured).ToArray();
        }
    }

    private static byte[] LightGround(StreetDraft draft, string shapes, Lazy<LightBaker> surroundings)
    {
        var corners = draft.Ground.Corners;
        // The ground must have corners at two different X at least: none makes Min throw, and
        // equal ones divide by zero below.
        var (left, right) = (corners.Min(corner => corner.Position.X), corners.Max(corner => corner.Position.X));
        for (var i = 0; i < corners.Count; i++)
        {
            // For the ground, Light holds a position in the lightmap instead of a brightness. It
            // is set outside Measure because it is needed even when the picture comes from the
            // cache.
            var place = new Vector2((corners[i].Position.X - left) / (right - left), corners[i].Position.Z / StreetDraft.Length);
            corners[i] = corners[i] with { Light = place };
        }
        return ArtCache.Get("street/ground-light", Version, shapes, Measure);

        byte[] Measure()
        {
            var width = (int)((right - left) * PixelsAcross);
            var height = (int)(StreetDraft.Length * PixelsAlong);
            var measured = new Vector2[width * height];
            Parallel.For(
                0,
                height,
                row =>
                {
                    // The top row is the far end of the street, so z runs against the rows. Half a
                    // pixel is added to measure at pixel centres: of 4 rows, the first lies at
                    // 0.875 of the length and the last at 0.125.
                    var z = StreetDraft.Length * (1 - (row + 0.5f) / height);
                    for (var column = 0; column < width; column++)
                    {
                        var x = float.Lerp(left, right, (column + 0.5f) / width);
                        var place = new Vector3(x, draft.HeightAt(new(x, z)) + MeasuringHeight, z);
                        var light = surroundings.Value.LightAt(place, Vector3.UnitY);
                        // A lamp adds 2.2 at its own position, 1.1 at distance 2 and 0.44 at
                        // distance 4. The sum is capped at 1 because it must fit into one byte of
                        // the picture.
                        light.X = MathF.Min(
                            1,
                            light.X + draft.Lamps.Sum(lamp => LampLight / (1 + Vector3.DistanceSquared(lamp, place) / 4))
                        );
                        measured[row * width + column] = light;
                    }
                }
            );
            return ToPng(measured, width, height);
        }
    }

    /// <summary>Blurs the lightmap slightly to hide aliasing at shadow edges.</summary>
    private static byte[] ToPng(Vector2[] light, int width, int height)
    {
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        for (var row = 0; row < height; row++)
        for (var column = 0; column < width; column++)
        {
            var sum = Vector2.Zero;
            for (var down = -1; down <= 1; down++)
            for (var right = -1; right <= 1; right++)
            {
                // The middle weighs 4/16, the four sides 2/16 and the corners 1/16, together 1, so
                // the overall brightness is kept. At the borders the clamped index repeats the
                // edge pixel.
                var weight = (2 - Math.Abs(down)) * (2 - Math.Abs(right)) / 16f;
                sum += light[Math.Clamp(row + down, 0, height - 1) * width + Math.Clamp(column + right, 0, width - 1)] * weight;
            }
            // X goes into red and Y into green, with blue 0 and full alpha. Both must lie between
            // 0 and 1, as a larger X would spill into green.
            pixels[row * width + column] = 0xFF000000 | (uint)(sum.Y * 255) << 8 | (uint)(sum.X * 255);
        }
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static string FingerprintOf(params ReadOnlySpan<MeshBuilder> meshes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var mesh in meshes)
        {
            // Light is left out of the hash, since baking writes it and the result must not depend
            // on an earlier bake. The order of meshes, corners and triangles counts.
            foreach (var corner in mesh.Corners)
                hash.AppendData(MemoryMarshal.AsBytes<Vector3>([corner.Position, corner.Normal]));
            hash.AppendData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Triangles)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
