/*
 * Plays the shaders scene, which must print no errors and exit with 0.
 */
namespace Talvo.Play.Tests;

public class ShaderTests
{
    [Fact]
    public void Every_shader_compiles_and_draws()
    {
        using var play = new Play().Run("shaders");

        Assert.Equal("", play.ErrorOutput);
        Assert.Equal(0, play.ExitCode);
    }
}
