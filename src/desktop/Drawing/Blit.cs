/*
 * Supplies the quad and the fallback shader with which RaylibRenderer.Copy draws a texture over a
 * whole target. The quad's corners are already in clip space, from -1 to 1, so the shader passes
 * them on without a matrix and the size of the viewport does not matter.
 */
using System.Numerics;
using Stage;

namespace Talvo.Desktop.Drawing;

/// <summary>The mesh and shader for copying one texture to a render target unchanged.</summary>
internal static class Blit
{
    /// <summary>Covers the whole viewport.</summary>
    public static Mesh FullScreenQuad { get; } =
        new()
        {
            Name = "Sheet",
            Vertices = [new(-1, -1, 0), new(1, -1, 0), new(-1, 1, 0), new(1, 1, 0)],
            Uvs = [Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One],
            Triangles = [0, 1, 2, 2, 1, 3],
        };

    /// <summary>
    /// It has a single pass, so a copy that relies on it must ask for pass 0.
    /// </summary>
    public static Shader Shader { get; } =
        new()
        {
            Name = "Copy",
            Passes =
            {
                new()
                {
                    // Both stages share this text: with VERTEX defined it is the vertex stage,
                    // otherwise the fragment stage.
                    Source = """
                        uniform sampler2D _MainTex;
                        #ifdef VERTEX
                        layout(location = 0) in vec3 vertexPosition;
                        layout(location = 1) in vec2 vertexTexCoord;
                        out vec2 uv;
                        void main()
                        {
                            uv = vertexTexCoord;
                            gl_Position = vec4(vertexPosition, 1.0);
                        }
                        #else
                        in vec2 uv;
                        out vec4 color;
                        void main()
                        {
                            color = texture(_MainTex, uv);
                        }
                        #endif
                        """,
                },
            },
        };
}
