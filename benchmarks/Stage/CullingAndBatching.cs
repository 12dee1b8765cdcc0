/*
 * Gives the objects of the busy street a renderer, places a camera and times frames on a device
 * that draws nothing, so the figures show the CPU side of rendering. AddRenderers works on the
 * transforms it finds, so it must follow Build.
 */
using System.Numerics;
using Stage;

namespace Benchmarks;

/// <summary>Measures culling, sorting and batching of the busy street scene, using a null render device.</summary>
internal sealed class CullingAndBatching : IBenchmark
{
    public IEnumerable<Measurement> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch, Renderer = new NullRenderDevice() });
        BusyStreet.Build();
        AddRenderers();
        // Created after AddRenderers, so the camera object gets no mesh of its own.
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(0, 5, -10);
        var (milliseconds, _, bytes) = FrameTimer.Measure();
        FrameLoop.Stop();

        yield return new("Frame of 2,000 drawn objects, median", milliseconds, "ms");
        yield return new("Allocations per frame of 2,000 drawn objects", bytes, "bytes");
    }

    private static void AddRenderers()
    {
        var shader = new Shader();
        shader.Passes.Add(new());
        // One mesh with three materials in rotation puts different materials on neighbouring
        // objects in the list, which gives sorting and batching something to do.
        Material[] materials = [new(shader), new(shader), new(shader)];
        var mesh = new Mesh { Vertices = [Vector3.Zero, Vector3.UnitX, Vector3.UnitY], Triangles = [0, 1, 2] };
        var transforms = new List<Transform>();
        Objects.FindAll(transforms);
        for (var i = 0; i < transforms.Count; i++)
        {
            var renderer = transforms[i].SceneObject.Add<MeshRenderer>();
            renderer.SharedMesh = mesh;
            renderer.SharedMaterial = materials[i % materials.Length];
        }
    }
}
