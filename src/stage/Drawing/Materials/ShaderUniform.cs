using System.Numerics;

namespace Stage;

/// <summary>A value that a pass reads, with its GLSL type and the value that it has when nobody sets it.</summary>
internal sealed record ShaderUniform(ShaderId Id, string Type, Vector4 Default)
{
    public bool IsTexture => Type == "sampler2D";

    /// <summary>How many numbers it takes; 0 for everything else.</summary>
    public int Numbers =>
        Type switch
        {
            "float" => 1,
            "vec2" => 2,
            "vec3" => 3,
            "vec4" => 4,
            _ => 0,
        };
}
