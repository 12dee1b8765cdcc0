/*
 * Sets up a grid with one test object and one name label per shader, so that a look at one picture
 * checks them together. AddTo places the camera, builds the mesh and texture that the shaders
 * share, then walks through the shader list. Each object is made through Root, which also collects
 * it in _roots, and that list becomes the scene at the end. Passes after the first get objects of
 * their own.
 */
using Talvo.Art;
using Talvo.Art.Modelling;
using Talvo.Content.Building;

namespace Talvo.Content.Scenes;

/// <summary>Preview scene with every shader on a sphere and a quad. Open it with <c>--scene Shaders</c>.</summary>
internal sealed class ShaderScene : IContentProvider
{
    private const int Columns = 4;
    private const float CellWidth = 2.2f;
    private const float CellHeight = 2.6f;

    /// <summary>Full-screen shaders. They get an off-screen mesh here, so that they are compiled but not visible.</summary>
    private static readonly Shader[] ScreenEffects =
    [
        Shaders.Final,
        Shaders.FinalOutline,
        Shaders.BackgroundBlur,
        Shaders.PostEffect,
        Shaders.PuzzleBlit,
    ];

    /// <summary>
    /// Filled by Root and never cleared, so AddTo is meant to run once per instance.
    /// </summary>
    private readonly List<SceneObject> _roots = [];

    public Task AddTo(ContentBuilder content)
    {
        AddCamera();
        var body = MakeBody();
        // A shader that takes positions straight as screen coordinates, visible from -1 to 1, puts
        // this triangle from 2 to 3 outside the picture.
        var outside = new Mesh
        {
            Name = "Outside",
            Vertices = [new(2, 2, 0), new(2, 3, 0), new(3, 2, 0)],
            Triangles = [0, 1, 2],
        };
        var texture = MakeTexture();
        for (var i = 0; i < Shaders.All.Count; i++)
        {
            var shader = Shaders.All[i];
            // Centres the four columns on x = -3.3, -1.1, 1.1 and 3.3. The division i / Columns is
            // a whole number, the row: shader 5 stands at (-1.1, 4.0).
            var position = new Vector3((i % Columns - (Columns - 1) / 2f) * CellWidth, 6.6f - i / Columns * CellHeight, 0);
            Add(shader, ScreenEffects.Contains(shader) ? outside : body, texture, position);
            AddName(shader, position - new Vector3(0, 1.1f, 0));
            // Wraps each further pass in a shader that has just this pass, so that it is drawn by
            // itself. A shader with one pass adds nothing here.
            foreach (var pass in shader.Passes.Skip(1))
                Add(new() { Name = shader.Name, Passes = { pass } }, outside, texture, position);
        }
        content.AddPreviewScene("Shaders", _roots);
        return Task.CompletedTask;
    }

    private static Mesh MakeBody()
    {
        // The ball has a colour of its own, while the card is white and spans the whole texture,
        // so that the texture's colours show unchanged. The card lies at z = -1, nearer to the
        // camera than the front of the ball at -0.5.
        var body = new MeshBuilder();
        body.AddBall(new(-0.4f, 0.3f, 0), new(0.5f), Color.Hex("FFC02A"), segments: 32, rings: 20);
        body.AddPanel(new(0, -0.8f, -1), new(0.9f, -0.8f, -1), new(0.9f, 0.1f, -1), new(0, 0.1f, -1), Color.White, new(0, 0, 1, 1));
        return body.ToMesh("Ball and card");
    }

    /// <summary>
    /// A soft-edged disc with red increasing to the right and green upwards. The lower left texels are white, for meshes that only use
    /// vertex colours.
    /// </summary>
    private static Texture MakeTexture()
    {
        const int size = 64;
        var pixels = new Color[size * size];
        for (var i = 0; i < pixels.Length; i++)
        {
            var position = new Vector2(i % size, i / size) / size;
            // The white corner covers 7 by 7 texels, since 6 / 64 is below 0.1 and 7 / 64 is not.
            // Elsewhere the alpha is 1 up to 0.375 from the centre, 0.5 at 0.4375 and 0 from 0.5
            // on, which makes the soft edge.
            pixels[i] =
                position.X < 0.1f && position.Y < 0.1f
                    ? Color.White
                    : new(position.X, position.Y, 0.5f, Math.Clamp(4 - 8 * Vector2.Distance(position, new(0.5f)), 0, 1));
        }
        var texture = new Texture(size, size) { Name = "Round" };
        texture.SetPixels(pixels);
        return texture;
    }

    private void AddCamera()
    {
        var camera = Root("Camera").Add<Camera>();
        // With an orthographic size of 9.3 the view spans y from -10.6 to 8. Seven rows fit, the
        // last with its labels at -10.1, so more than 28 shaders need a larger view.
        camera.Transform.LocalPosition = new(0, -1.3f, -10);
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 9.3f);
        (camera.Clear, camera.ClearColor) = (CameraClear.Color, Color.Hex("7A86B8"));
    }

    private void Add(Shader shader, Mesh mesh, Texture texture, Vector3 position)
    {
        var renderer = Root(shader.Name).Add<MeshRenderer>();
        renderer.SharedMesh = mesh;
        // Each object gets its own material, because the values set below depend on its position.
        renderer.SharedMaterial = new(shader) { Name = shader.Name, MainTexture = texture };
        // Shadow shaders move the mesh to the ground or the runner.
        renderer.SharedMaterial.Values.Set("_Ground", new Vector4(0, position.Y, 0, 0));
        // The values are set on materials of all shaders, so none has to be singled out as a
        // shadow shader.
        renderer.SharedMaterial.Values.Set("_CharacterPos", new Vector4(position, 0));
        renderer.Transform.LocalPosition = position;
    }

    private void AddName(Shader shader, Vector3 position)
    {
        var label = Root($"Name of {shader.Name}").Add<TextLabel>();
        (label.Text, label.FontSize) = (shader.Name.Split('/', ' ')[^1], 2.6f);
        (label.Horizontal, label.Vertical) = (HorizontalAlign.Center, VerticalAlign.Middle);
        label.Transform.LocalPosition = position;
    }

    /// <summary>
    /// Objects for the scene must be made here: one that is not added to _roots would be missing
    /// from it.
    /// </summary>
    private SceneObject Root(string name)
    {
        var root = SceneObject.Template(name);
        _roots.Add(root);
        return root;
    }
}
