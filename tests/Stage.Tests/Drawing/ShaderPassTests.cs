using System.Numerics;

namespace Stage.Tests;

public class ShaderPassTests
{
    [Theory]
    [InlineData("uniform vec4 _Mask = vec4(-1e9, -.5, 2.5e-1, 7);", -1e9f, -0.5f, 0.25f, 7)]
    [InlineData("uniform vec4 _Mask = vec4(0.5);", 0.5f, 0.5f, 0.5f, 0.5f)]
    [InlineData("uniform vec4 _Mask;", 0, 0, 0, 0)]
    public void A_value_begins_with_what_it_is_declared_with(string source, float x, float y, float z, float w)
    {
        var pass = new ShaderPass { Source = source };

        Assert.Equal(new Vector4(x, y, z, w), pass.Uniforms.Single().Default);
    }
}
