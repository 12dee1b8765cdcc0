using Talvo.Rendering;
using static Talvo.Rendering.QualityManager;

namespace Talvo.Game.Tests.Shell;

public sealed class DeviceBenchmarkTests : GameTest
{
    private static BenchmarkManager? Benchmark => ServiceLocator.Find<BenchmarkManager>();
    private static eQualityLevel Quality => ServiceLocator.Get<QualityManager>().GetQualityLevel();

    [Theory]
    [InlineData(51.9f, eQualityLevel.Low)]
    [InlineData(52.1f, eQualityLevel.High)]
    public void The_first_start_measures_for_three_seconds_and_later_starts_keep_its_result(float frameRate, eQualityLevel level)
    {
        var benchmark = WaitForBenchmark();
        var start = Clock.Time;
        while (!benchmark.IsFinished())
            Run(1, 1 / frameRate);
        Assert.InRange(Clock.Time - start, 3, 3.2);
        WaitUntilIdle();
        Assert.Equal(level, Quality);
        Assert.Null(Scenes.Get("Benchmark"));
        Assert.Null(Benchmark);
        var lighting = MenuLighting();

        RestartProgram();
        WaitFor(() => GameState.IsInMenus || Benchmark != null);
        Assert.Null(Benchmark);
        Assert.Equal(level, Quality);
        Assert.Equal(lighting, MenuLighting());

        static object MenuLighting() => (Graphics.FogColor, Graphics.FogStart, Graphics.FogEnd, Graphics.SkyMaterial?.Name);
    }

    [Fact]
    public void Frames_of_a_minimized_window_do_not_count()
    {
        var benchmark = WaitForBenchmark();
        Graphics.SkipsScreen = true;
        Run(200, 0.1f);
        Graphics.SkipsScreen = false;
        while (!benchmark.IsFinished())
            Run(1, 1 / 60f);
        Assert.Equal(eQualityLevel.High, Quality);
    }

    [Fact]
    public void A_long_first_frame_does_not_count()
    {
        var benchmark = WaitForBenchmark();
        Run(1, 0.6f);
        while (!benchmark.IsFinished())
            Run(1, 1 / 60f);
        Assert.Equal(eQualityLevel.High, Quality);
    }

    [Fact]
    public void A_driven_game_starts_at_high_quality_without_measuring()
    {
        WaitFor(() => GameState.IsInMenus || Benchmark != null);
        Assert.Null(Benchmark);
        Assert.Equal(eQualityLevel.High, Quality);
    }

    private BenchmarkManager WaitForBenchmark()
    {
        Driver.Prompts.RunsBenchmark = true;
        WaitFor(() => Benchmark != null);
        return Benchmark!;
    }
}
