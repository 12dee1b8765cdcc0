using System.Numerics;

namespace Stage.Tests.Drawing;

/// <summary>Base class for rendering tests: a camera at the origin looking along z, and a device that records draw calls.</summary>
public abstract class DrawingTest : StageTest
{
    private static RecordingDevice? _device;

    protected DrawingTest()
        : base(new() { TestClock = DateTime.UnixEpoch, Renderer = _device = new() }) => Camera = new SceneObject("Camera").Add<Camera>();

    private protected static RecordingDevice Device => _device!;

    protected Camera Camera { get; }

    /// <summary>Runs a frame and returns the material names in draw order.</summary>
    protected static string[] Draw()
    {
        Device.Clear();
        Run();
        return [.. Device.Items.Select(item => item.Material.Name)];
    }

    protected static Material CreateMaterial(string name, Blending blending = Blending.None, string source = "")
    {
        var shader = new Shader { Name = name };
        shader.Passes.Add(new() { Blending = blending, Source = source });
        return new(shader) { Name = name };
    }

    /// <summary>Adds a one-metre triangle that faces the camera.</summary>
    protected static MeshRenderer Add(Material material, Vector3 position)
    {
        var renderer = new SceneObject(material.Name).Add<MeshRenderer>();
        renderer.SharedMaterial = material;
        renderer.SharedMesh = new() { Vertices = [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0, 0.5f, 0)], Triangles = [0, 1, 2] };
        renderer.Transform.Position = position;
        return renderer;
    }

    protected static SpriteRenderer AddSprite(Material material, Vector3 position, Texture? texture = null)
    {
        var renderer = new SceneObject(material.Name).Add<SpriteRenderer>();
        renderer.SharedMaterial = material;
        renderer.Sprite = new(texture ?? new(4, 4), new(0, 0, 4, 4), pixelsPerUnit: 4);
        renderer.Transform.Position = position;
        return renderer;
    }
}
