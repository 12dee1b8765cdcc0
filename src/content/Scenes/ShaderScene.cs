using System.Numerics;
using Talvo.Art.Figures.Agents;
using Talvo.Art.Modelling;
using Talvo.Content.Building;

namespace Talvo.Content.Scenes;

/// <summary>The scene "Shaders": what each of them does to a body, side by side, for whoever works on one.</summary>
internal sealed class ShaderScene : IContent
{
    private readonly SceneAsset _scene = new();

    public async Task AddTo(ContentBuilder content)
    {
        AddCamera();
        AddGround();
        var figure = await content.Make("Sewing the agent", () => AgentFigure.Make(new(), isFine: false));
        Add("Figure", figure, Shaders.Figure, new(0, 0, 0));
        Add("Building", Body(), Shaders.Building, new(-1.4f, 0.6f, 0));
        Add("Metal", Body(), Shaders.Metal, new(1.4f, 0.6f, 0));
        content.Resources.Add("scenes/Shaders", _scene);
    }

    private static Mesh Body()
    {
        var body = new MeshBuilder();
        body.AddBall(Vector3.Zero, new(0.5f), new(1, 0.75f, 0.16f), segments: 32, rings: 20);
        return body.ToMesh("Ball");
    }

    private void AddCamera()
    {
        var camera = Root("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 2, -5);
        camera.Transform.LookAt(new(0, 0.8f, 0));
        camera.Clear = CameraClear.Color;
        camera.ClearColor = new(0.71f, 0.9f, 0.96f);
    }

    private void AddGround()
    {
        var ground = new MeshBuilder();
        ground.AddPanel(new(-4, 0, -4), new(4, 0, -4), new(4, 0, 120), new(-4, 0, 120), new(0.86f, 0.8f, 0.7f));
        Add("Ground", ground.ToMesh("Ground"), Shaders.Ground, Vector3.Zero);
    }

    private void Add(string name, Mesh mesh, Shader shader, Vector3 place)
    {
        var renderer = Root(name).Add<MeshRenderer>();
        renderer.SharedMesh = mesh;
        renderer.SharedMaterial = new(shader) { Name = name };
        renderer.Transform.Position = place;
    }

    private SceneObject Root(string name)
    {
        var root = SceneObject.Template(name);
        _scene.Roots.Add(root);
        return root;
    }
}
