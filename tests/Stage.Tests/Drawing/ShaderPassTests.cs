/*
 * Checks that a shader pass reads default values from the uniform declarations in its source.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class ShaderPassTests
{
    /// <summary>
    /// A single number fills all four components, even for a vec3; a vec2 with two numbers leaves
    /// the others 0, as does a missing initializer.
    /// </summary>
    [Theory]
    [InlineData("uniform float _A;", 0, 0, 0, 0)]
    [InlineData("uniform float _A = 0.35;", 0.35f, 0.35f, 0.35f, 0.35f)]
    [InlineData("uniform vec2 _A = vec2(1.0, -2);", 1, -2, 0, 0)]
    [InlineData("uniform vec4 _A = vec4(-1e9, .5, 1e-2, 4.0); // 7", -1e9f, 0.5f, 0.01f, 4)]
    [InlineData("uniform vec3 _A = vec3(2.0);", 2, 2, 2, 2)]
    public void A_uniform_defaults_to_its_initializer(string source, float x, float y, float z, float w)
    {
        var uniform = Assert.Single(new ShaderPass { Source = source }.Uniforms);

        Assert.Equal("_A", uniform.Id);
        Assert.Equal(new Vector4(x, y, z, w), uniform.Default);
    }
}
