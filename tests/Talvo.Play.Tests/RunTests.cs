using SkiaSharp;

namespace Talvo.Play.Tests;

public class RunTests
{
    [Fact]
    public void The_agent_is_drawn_on_the_road_and_follows_a_swipe()
    {
        using var play = new Play().Run("steps");

        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));
        using var run = play.Screenshot("run");
        using var left = play.Screenshot("left");
        Assert.InRange(SuitCenterX(run), 240, 300);
        Assert.InRange(SuitCenterX(left), 120, 235);
    }

    [Fact]
    public void After_25_km_the_agent_looks_as_at_the_start()
    {
        using var play = new Play().RunScript(
            """
            0    run Venice 0 Rennik1
            0.1  track 0
            0.5  screenshot start
            0.5  run Venice 0 Rennik1
            0.6  track 25000
            1    screenshot far
            1    end
            """
        );

        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));
        using var start = play.Screenshot("start");
        using var far = play.Screenshot("far");
        var changed = 0;
        for (var y = 500; y < 800; y++)
        for (var x = 200; x < 340; x++)
            changed += Math.Abs(start.GetPixel(x, y).Red - far.GetPixel(x, y).Red) > 40 ? 1 : 0;
        // The agent covers some 10,000 pixels, and the two screenshots are not of exactly the same step.
        Assert.InRange(changed, 0, 4000);
    }

    /// <summary>The scripts exit with an error if one of their waits times out.</summary>
    [Fact]
    public void After_winning_the_first_level_the_next_start_plays_the_second()
    {
        using var play = new Play().Run("win");
        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));

        // Nobody steers, so the second level is lost.
        play.RunScript(
            """
            size 135 240
            start 2025-03-05
            0     campaign
            0.1   until result 2
            0.1   end
            """
        );
        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));
    }

    [Fact]
    public void The_release_build_has_no_developer_menu()
    {
        using var play = new Play().Run("release");

        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));
        using var screenshot = play.Screenshot("release");
        // The menu would cover the hub's colourful backdrop with a grey column.
        screenshot.GetPixel(50, 400).ToHsv(out _, out var saturation, out _);
        Assert.InRange(saturation, 3, 100);
    }

    [Fact]
    public void The_log_does_not_reveal_the_secret_in_the_address_of_the_server()
    {
        using var play = new Play();
        File.WriteAllText(Path.Combine(play.Data, "config.json"), """{"logging": {"root": {"level": "all"}}}""");

        play.RunScript("0 until view GUIAgency\n0 end");

        var log = File.ReadAllText(Path.Combine(play.Data, "log.txt"));
        Assert.Matches(@"http://127\.0\.0\.1:\d+/\*\*\*/account/login", log);
        Assert.DoesNotMatch(@"http://127\.0\.0\.1:\d+/[^*]", log);
    }

    /// <summary>The median x of the agent, whose suit is the only ink-blue thing on the pale road.</summary>
    private static double SuitCenterX(SKBitmap screenshot)
    {
        var columns = new List<int>();
        for (var y = 560; y < 760; y++)
        for (var x = 100; x < 440; x++)
            if (screenshot.GetPixel(x, y) is { Red: < 80, Blue: > 70 and < 170 } pixel && pixel.Blue > pixel.Red * 1.6)
                columns.Add(x);
        Assert.True(columns.Count > 1000, $"Only {columns.Count} pixels of an agent are in the screenshot.");
        columns.Sort();
        return columns[columns.Count / 2];
    }
}
