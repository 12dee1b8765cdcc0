/*
 * Uploads the sphere mesh and texture at construction, then draws SphereScene's balls from that
 * one mesh and material, each with its own translation. RenderOverhead builds it once the window
 * is open, calls Draw for each frame and swaps the buffers itself. Positions, normals and camera
 * points have their Z negated on the way in.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Benchmarks;

/// <summary>Draws the sphere scene with direct Raylib calls, as a baseline for the engine.</summary>
internal sealed unsafe class RaylibSphereScene
{
    private readonly Mesh _ball;
    private readonly Material _material = Raylib.LoadMaterialDefault();

    public RaylibSphereScene(Stage.Mesh ball)
    {
        // Indices shrink to 16 bits, the width a Raylib mesh takes, so a ball may have at most
        // 65,536 vertices; SphereScene's has 99.
        _ball = new()
        {
            VertexCount = ball.Vertices.Length,
            TriangleCount = ball.Triangles.Length / 3,
            Vertices = (float*)Copy(Array.ConvertAll(ball.Vertices, Flip)),
            Normals = (float*)Copy(Array.ConvertAll(ball.Normals, Flip)),
            TexCoords = (float*)Copy(ball.Uvs),
            Indices = (ushort*)Copy(Array.ConvertAll(ball.Triangles, index => (ushort)index)),
        };
        Raylib.UploadMesh(ref _ball, false);
        var texture = SphereScene.CreateTexture();
        // The pixels need pinning just until LoadTextureFromImage has uploaded them to the GPU.
        fixed (Stage.Pixel* pixels = texture.Pixels)
        {
            var image = new Image
            {
                Width = texture.Width,
                Height = texture.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
                Data = pixels,
            };
            _material.Maps[0].Texture = Raylib.LoadTextureFromImage(image);
            Raylib.SetTextureFilter(_material.Maps[0].Texture, TextureFilter.Bilinear);
        }
    }

    public void Draw()
    {
        // The eye is mirrored along with the balls: it moves from Z -5.7 to 5.7 while they run
        // from 0 to -58, so they stay in front of it.
        var camera = new Camera3D(
            Flip(SphereScene.Eye),
            Flip(SphereScene.Target),
            Vector3.UnitY,
            SphereScene.FieldOfView,
            CameraProjection.Perspective
        );
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.BeginMode3D(camera);
        for (var i = 0; i < SphereScene.Count; i++)
        {
            var position = Flip(SphereScene.PositionOf(i));
            Raylib.DrawMesh(_ball, _material, Raymath.MatrixTranslate(position.X, position.Y, position.Z));
        }
        Raylib.EndMode3D();
        // Flushes what is still batched, as EndDrawing would, but without its buffer swap.
        Rlgl.DrawRenderBatchActive();
    }

    /// <summary>Raylib looks along -Z; the engine looks along +Z.</summary>
    private static Vector3 Flip(Vector3 position) => position with { Z = -position.Z };

    private static void* Copy<T>(T[] values)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes<T>(values);
        var copy = Raylib.MemAlloc((uint)bytes.Length);
        bytes.CopyTo(new(copy, bytes.Length));
        return copy;
    }
}
