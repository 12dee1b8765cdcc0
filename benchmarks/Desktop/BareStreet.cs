/*
 * Builds Raylib copies of the engine's ball mesh and picture once, in the constructor, and has
 * Draw render each ball of BallStreet from them with its own DrawMesh call. Positions, normals and
 * the camera go through Flip, so that the view matches the engine's. A window must be open before
 * construction, because materials, meshes and textures need its graphics context. Draw does not
 * swap the buffers; its caller does.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Benchmarks;

/// <summary>Draws the sphere scene with direct Raylib calls, as a baseline for the engine.</summary>
internal sealed unsafe class BareStreet
{
    private readonly Mesh _ball;
    private readonly Material _material = Raylib.LoadMaterialDefault();

    public BareStreet(Stage.Mesh ball)
    {
        _ball = new()
        {
            VertexCount = ball.Vertices.Length,
            TriangleCount = ball.Triangles.Length / 3,
            Vertices = (float*)Copy(Array.ConvertAll(ball.Vertices, Flip)),
            Normals = (float*)Copy(Array.ConvertAll(ball.Normals, Flip)),
            TexCoords = (float*)Copy(ball.Uvs),
            Indices = (ushort*)Copy(Array.ConvertAll(ball.Triangles, corner => (ushort)corner)),
        };
        // The struct goes by reference because UploadMesh writes the ids of the GPU buffers into
        // it; false asks for static buffers.
        Raylib.UploadMesh(ref _ball, false);
        var picture = BallStreet.Picture();
        fixed (Stage.Pixel* pixels = picture.Pixels)
        {
            var image = new Image
            {
                Width = picture.Width,
                Height = picture.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
                Data = pixels,
            };
            // Maps is a pointer, so the texture can be set although the field is readonly.
            _material.Maps[0].Texture = Raylib.LoadTextureFromImage(image);
            Raylib.SetTextureFilter(_material.Maps[0].Texture, TextureFilter.Bilinear);
        }
    }

    public void Draw()
    {
        var camera = new Camera3D(
            Flip(BallStreet.Eye),
            Flip(BallStreet.Aim),
            Vector3.UnitY,
            BallStreet.FieldOfView,
            CameraProjection.Perspective
        );
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.BeginMode3D(camera);
        for (var i = 0; i < BallStreet.Count; i++)
        {
            var place = Flip(BallStreet.PlaceOf(i));
            Raylib.DrawMesh(_ball, _material, Raymath.MatrixTranslate(place.X, place.Y, place.Z));
        }
        Raylib.EndMode3D();
        Rlgl.DrawRenderBatchActive();
    }

    /// <summary>Raylib looks along -Z; the engine looks along +Z.</summary>
    private static Vector3 Flip(Vector3 place) => place with { Z = -place.Z };

    /// <summary>
    /// Copies into memory from Raylib's allocator, because the mesh keeps the pointers while the
    /// garbage collector may move or free the arrays.
    /// </summary>
    private static void* Copy<T>(T[] values)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes<T>(values);
        var copy = Raylib.MemAlloc((uint)bytes.Length);
        bytes.CopyTo(new(copy, bytes.Length));
        return copy;
    }
}
