/*
 * Checks how the start-up benchmark picks the quality level and when it runs at all.
 * WaitForBenchmark enables it and waits until its manager exists, SetFrameCost sets how much clock
 * time the Work script uses up in each frame, and FinishBenchmark steps frames until the manager
 * is done. The manager can be found only while a benchmark is in progress, so a null Benchmark
 * means that none is running.
 */
using Talvo.Rendering;
using static Talvo.Rendering.QualityManager;

namespace Talvo.Game.Tests.Shell;

public sealed class DeviceBenchmarkTests : GameTest
{
    private static BenchmarkManager? Benchmark => ServiceLocator.Find<BenchmarkManager>();
    private static eQualityLevel Quality => ServiceLocator.Get<QualityManager>().GetQualityLevel();

    /// <summary>
    /// The limit lies at about 52 possible frames per second: 51.9 costs 19.27 ms a frame and gives
    /// low quality, 52.1 costs 19.19 ms and gives high. The second case runs on a 24 Hz display, so
    /// the rate of the display must not cap the measured one.
    /// </summary>
    [Theory]
    [InlineData(60, 51.9, eQualityLevel.Low)]
    [InlineData(24, 52.1, eQualityLevel.High)]
    public void The_first_start_measures_the_cost_of_a_frame_on_any_display(float displayRate, double possibleRate, eQualityLevel level)
    {
        var benchmark = WaitForBenchmark();
        SetFrameCost(1 / possibleRate);
        var start = Clock.Time;
        FinishBenchmark(benchmark, displayRate);
        // The measurement lasts about three seconds of clock time at either display rate, so it is
        // bounded by time and not by a number of frames.
        Assert.InRange(Clock.Time - start, 3, 3.3);
        WaitUntilIdle();
        Assert.Equal(level, Quality);
        Assert.Null(Scenes.Get("Benchmark"));
        Assert.Null(Benchmark);
    }

    [Fact]
    public void Starts_measure_until_one_reaches_high_quality_and_later_ones_keep_its_result()
    {
        var benchmark = WaitForBenchmark();
        // A cost of 0.1 s allows 10 frames per second, far below the limit.
        SetFrameCost(0.1);
        FinishBenchmark(benchmark);
        WaitUntilIdle();
        Assert.Equal((eQualityLevel.Low, 0), (Quality, Graphics.MaxScenePixels));

        // Measured at the settings of high quality, even if the engine still has those of low quality.
        Bootstrapper.RestartGame();
        benchmark = WaitForBenchmark();
        Assert.Equal((1, 0), (Graphics.QualityLevel, Graphics.TextureMipLimit));
        SetFrameCost(0.005);
        FinishBenchmark(benchmark);
        WaitUntilIdle();
        var result = Result();
        Assert.Equal(eQualityLevel.High, Quality);
        // More than four times the pixels of the screen, so the scene may be rendered at twice the
        // width and twice the height.
        Assert.True(Graphics.MaxScenePixels > 4 * Screen.Width * Screen.Height);

        RestartProgram();
        // Waits for whichever comes first, so an unwanted benchmark fails the next assertion
        // instead of being overlooked. Reaching the menus means that the start went by without
        // one.
        WaitFor(() => GameState.IsInMenus || Benchmark != null);
        Assert.Null(Benchmark);
        Assert.Equal(result, Result());

        // Gathers the settings in a tuple, which compares by value, so the results before and
        // after the restart can be checked with one Equal.
        static object Result() =>
            (Quality, Graphics.MaxScenePixels, (Graphics.FogColor, Graphics.FogStart, Graphics.FogEnd, Graphics.SkyMaterial?.Name));
    }

    [Fact]
    public void A_device_that_is_slow_at_five_starts_measures_no_more()
    {
        // Each round ends with a restart, so after the loop the game is in its sixth start, the
        // one that must not measure.
        for (var start = 0; start < 5; start++)
        {
            var benchmark = WaitForBenchmark();
            SetFrameCost(0.1);
            FinishBenchmark(benchmark);
            WaitUntilIdle();
            Bootstrapper.RestartGame();
        }
        WaitFor(() => GameState.IsInMenus || Benchmark != null);
        Assert.Null(Benchmark);
        Assert.Equal(eQualityLevel.Low, Quality);
    }

    [Fact]
    public void The_larger_scene_is_left_out_if_the_device_is_fast_enough_only_without_it()
    {
        var benchmark = WaitForBenchmark();
        SetFrameCost(0.01);
        while (!benchmark.IsFinished())
        {
            // The larger scene costs 0.02 s, or 50 frames per second, which is just too slow,
            // while the normal one reaches 100. Quality is therefore high, but the scene gets no
            // extra pixels.
            SetFrameCost(Graphics.SceneSize.Width > Screen.Width ? 0.02 : 0.01);
            Run(1);
        }
        Assert.Equal((eQualityLevel.High, 0), (Quality, Graphics.MaxScenePixels));
    }

    [Theory]
    [InlineData(300, 1)]
    [InlineData(400, 2)]
    public void A_score_that_an_earlier_version_saved_is_enough_for_the_larger_scene(int score, int scale)
    {
        WaitUntilIdle();
        Preferences.SetInt(BenchmarkManager.PlayerPrefKeys.SAVED_BENCHMARK_SCORE, score);
        BenchmarkManager.SetQualityBySavedScore();
        Assert.Equal(scale * Screen.Width, Graphics.SceneSize.Width);
    }

    [Fact]
    public void Frames_of_a_minimized_window_do_not_count()
    {
        var benchmark = WaitForBenchmark();
        SetFrameCost(1);
        Graphics.SkipsScreen = true;
        // 200 frames of 0.1 s make 20 s, much longer than a whole measurement. If they counted,
        // the cost of one second would lead to low quality.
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
        // Has to be set before the start reaches the benchmark, so tests call this method before
        // they let the game run on.
        Driver.Prompts.RunsBenchmark = true;
        WaitFor(() => Benchmark != null);
        return Benchmark!;
    }

    private static void FinishBenchmark(BenchmarkManager benchmark, float displayRate = 60)
    {
        while (!benchmark.IsFinished())
            Run(1, 1 / displayRate);
    }

    /// <summary>
    /// Reuses the existing Work, because a second one would add its own cost to each frame.
    /// </summary>
    private static void SetFrameCost(double seconds) => (Objects.Find<Work>() ?? new SceneObject("Work").Add<Work>()).Seconds = seconds;

    /// <summary>Takes real time in each frame.</summary>
    private sealed class Work : Script
    {
        public double Seconds;

        protected override void OnLateFrame() => Clock.Spend(Seconds);
    }
}
