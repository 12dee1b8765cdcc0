using Talvo.Rendering;
using static Talvo.Rendering.QualityManager;

namespace Talvo.Game.Tests.Shell;

public sealed class DeviceBenchmarkTests : GameTest
{
    private static BenchmarkManager? Benchmark => ServiceLocator.Find<BenchmarkManager>();
    private static eQualityLevel Quality => ServiceLocator.Get<QualityManager>().GetQualityLevel();

    [Theory]
    [InlineData(60, 51.9, eQualityLevel.Low)]
    [InlineData(24, 52.1, eQualityLevel.High)]
    public void The_first_start_measures_the_cost_of_a_frame_on_any_display_and_later_starts_keep_its_result(
        float displayRate,
        double possibleRate,
        eQualityLevel level
    )
    {
        var benchmark = WaitForBenchmark();
        SetFrameCost(1 / possibleRate);
        var start = Clock.Time;
        FinishBenchmark(benchmark, displayRate);
        Assert.InRange(Clock.Time - start, 3, 3.3);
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
        SetFrameCost(1);
        Graphics.SkipsScreen = true;
        Run(200, 0.1f);
        Graphics.SkipsScreen = false;
        SetFrameCost(0.01);
        FinishBenchmark(benchmark);
        Assert.Equal(eQualityLevel.High, Quality);
    }

    [Fact]
    public void A_long_first_frame_does_not_count()
    {
        var benchmark = WaitForBenchmark();
        SetFrameCost(1);
        Run(2);
        SetFrameCost(0.01);
        FinishBenchmark(benchmark);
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

    private static void FinishBenchmark(BenchmarkManager benchmark, float displayRate = 60)
    {
        while (!benchmark.IsFinished())
            Run(1, 1 / displayRate);
    }

    private static void SetFrameCost(double seconds) => (Objects.Find<Work>() ?? new SceneObject("Work").Add<Work>()).Seconds = seconds;

    /// <summary>Takes real time in each frame.</summary>
    private sealed class Work : Script
    {
        public double Seconds;

        protected override void OnLateFrame() => Clock.Spend(Seconds);
    }
}
