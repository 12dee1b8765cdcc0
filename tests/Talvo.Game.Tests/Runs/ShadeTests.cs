/*
 * Runs 500 m through an environment and samples, every 5 frames, how much sunlight the lightmap on
 * the runner's body gives.
 */
using System.Numerics;
using Talvo.Rendering;

namespace Talvo.Game.Tests.Runs;

public sealed class ShadeTests : GameTest
{
    [Theory]
    [InlineData(GameEnvironmentType.Venice)]
    [InlineData(GameEnvironmentType.Washington)]
    [InlineData(GameEnvironmentType.Mayan)]
    public void The_runner_passes_through_the_sun_and_the_shade_of_the_lightmaps(GameEnvironmentType environment)
    {
        WaitUntilIdle();
        var runner = StartFreeRun(seed: 1, mode: FreeRuns.Endless(environment))._character;
        // Keeps the runner going without any key presses until the distance is reached.
        runner.SetCharacterProtection(true);
        var body = runner.PathTransform.SceneObject.GetInChildren<SkinnedMeshRenderer>()!;
        List<float> sunlight = [];
        WaitFor(() => runner.Distance > 5);
        while (runner.Distance < 500)
        {
            Run(5);
            var lightmap = body.Overrides.GetTexture("_EnvTex")!;
            // The default texture would mean that the current road supplied no lightmap.
            Assert.NotSame(ShadowmapManager.Instance!.GetDefaultShadowmap(), lightmap);
            sunlight.Add(LightmapProbe.SunlightAt(lightmap, body.Overrides.GetVector("_HomogenEnvUV").AsVector2()));
        }
        // Both extremes must occur. A lightmap read at wrong coordinates could give one constant
        // value and would fail one of the checks.
        Assert.Contains(sunlight, light => light < 0.1f);
        Assert.Contains(sunlight, light => light > 0.9f);
    }
}
