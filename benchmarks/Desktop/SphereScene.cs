/*
 * Defines the scene that the engine and the direct Raylib calls both draw, so that their frame
 * times can be compared. CreateSphere and CreateTexture make the shared data, and PositionOf and
 * the camera values place it. Build assembles all this into engine objects, while
 * RaylibSphereScene reads the same members and makes its own draw calls. RenderOverhead calls
 * Build anew after each FrameLoop.Start.
 */
using System.Numerics;
using Stage;

namespace Benchmarks;

/// <summary>Benchmark scene: 150 spheres of 176 triangles each, all inside the camera's frustum.</summary>
internal static class SphereScene
{
    public const int Count = 150;
    public const float FieldOfView = 60;

    /// <summary>
    /// Rows and columns count vertices, not cells: 9 by 11 gives 99 vertices around 8 by 10 cells.
    /// </summary>
    private const int Rows = 9;
    private const int Columns = 11;

    public static Vector3 Eye { get; } = new(0, 3.35f, -5.7f);
    public static Vector3 Target { get; } = new(0, 1.15f, 6);

    /// <summary>
    /// Five balls share each depth, and the integer division moves every further five back by 2.
    /// Ball 7 is at X 2 * 1.5 - 3 = 0, Y 1 * 1.2 = 1.2 and Z 1 * 2 = 2.
    /// </summary>
    public static Vector3 PositionOf(int ball) => new(ball % 5 * 1.5f - 3, ball % 3 * 1.2f, ball / 5 * 2);

    public static void Build(Mesh ball)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = Eye;
        camera.Transform.LookAt(Target);
        camera.Clear = CameraClear.Color;
        var material = new Material(CreateShader()) { MainTexture = CreateTexture() };
        for (var i = 0; i < Count; i++)
        {
            var renderer = new SceneObject("Ball").Add<MeshRenderer>();
            renderer.Transform.Position = PositionOf(i);
            renderer.SharedMesh = ball;
            renderer.SharedMaterial = material;
        }
    }

    public static Mesh CreateSphere()
    {
        var (vertices, uvs, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
        {
            // The angle runs from -90 to 90 degrees: row 0 is the bottom pole with height -1 and
            // radius 0, row 4 the equator with height 0 and radius 1.
            var (height, radius) = MathF.SinCos((row / (Rows - 1f) - 0.5f) * MathF.PI);
            // The first and last columns share their positions but have U 0 and 1, so the texture
            // closes at the seam without running backwards.
            var (x, z) = MathF.SinCos(column / (Columns - 1f) * MathF.Tau);
            vertices.Add(new Vector3(x * radius, height, z * radius) * 0.6f);
            uvs.Add(new(column / (Columns - 1f), row / (Rows - 1f)));
            // A cell reaches back to the previous row and column, which the first ones lack.
            if (row == 0 || column == 0)
                continue;
            var (high, low) = (row * Columns + column, (row - 1) * Columns + column);
            // Both triangles keep the same winding, which matters where back faces are culled. Row
            // 1, column 1 has high 12 and low 1, giving 0, 12, 1 and 0, 11, 12.
            triangles.AddRange([low - 1, high, low, low - 1, high - 1, high]);
        }
        // The sphere is centred on the origin, so a normalized position is also its normal.
        return new()
        {
            Vertices = [.. vertices],
            Normals = [.. vertices.Select(Vector3.Normalize)],
            Uvs = [.. uvs],
            Triangles = [.. triangles],
        };
    }

    public static Texture CreateTexture()
    {
        var texture = new Texture(256, 256, hasMipMaps: false);
        // The first component rises along a row and the second from row to row; the third flips
        // between 0 and 1 every 16 pixels, which makes stripes.
        texture.SetPixels([.. Enumerable.Range(0, 256 * 256).Select(at => new Color(at % 256 / 255f, at / 65536f, at / 16 % 2))]);
        return texture;
    }

    /// <summary>Does the same per-pixel work as Raylib's default shader.</summary>
    private static Shader CreateShader()
    {
        var shader = new Shader { Name = "Plain" };
        shader.Passes.Add(
            new()
            {
                Source = """
                uniform mat4 uWorld;
                uniform mat4 uViewProjection;
                uniform sampler2D _MainTex;
                uniform vec4 _Color = vec4(1.0);
                #ifdef VERTEX
                layout(location = 0) in vec3 vertexPosition;
                layout(location = 1) in vec2 vertexTexCoord;
                layout(location = 3) in vec4 vertexColor;
                out vec2 uv;
                out vec4 tint;
                void main()
                {
                    uv = vertexTexCoord;
                    tint = vertexColor;
                    gl_Position = uViewProjection * uWorld * vec4(vertexPosition, 1.0);
                }
                #else
                in vec2 uv;
                in vec4 tint;
                out vec4 color;
                void main()
                {
                    color = texture(_MainTex, uv) * _Color * tint;
                }
                #endif
                """,
            }
        );
        return shader;
    }
}
