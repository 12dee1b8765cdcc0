using System.Numerics;

namespace Stage;

/// <summary>A uniform of a shader pass, with its GLSL type and default value.</summary>
internal sealed record ShaderUniform(ShaderId Id, string Type, Vector4 Default)
{
    public bool IsTexture => Type == "sampler2D";

    /// <summary>Number of float components; 0 for other types.</summary>
    public int ComponentCount =>
        Type switch
        {
            "float" => 1,
            "vec2" => 2,
            "vec3" => 3,
            "vec4" => 4,
            _ => 0,
        };
}
