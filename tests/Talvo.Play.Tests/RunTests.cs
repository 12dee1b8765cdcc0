using SkiaSharp;

namespace Talvo.Play.Tests;

public class RunTests
{
    [Fact]
    public void The_agent_runs_down_the_street_and_goes_where_he_is_sent()
    {
        using var play = new Play().Run("steps");

        Assert.Equal(("", 0), (play.Complaints, play.ExitCode));
        using var run = play.Picture("run");
        using var left = play.Picture("left");
        Assert.InRange(MiddleOfSuit(run), 240, 300);
        Assert.InRange(MiddleOfSuit(left), 120, 235);
    }

    /// <summary>The scripts fail when they do not see what they wait for.</summary>
    [Fact]
    public void Who_has_won_the_first_level_finds_the_second_when_he_comes_back()
    {
        using var play = new Play().Run("win");
        Assert.Equal(("", 0), (play.Complaints, play.ExitCode));

        play.Run("return");
        Assert.Equal(("", 0), (play.Complaints, play.ExitCode));
    }

    /// <summary>How far to the right the agent is: his suit is the only ink-blue thing on the pale road.</summary>
    private static double MiddleOfSuit(SKBitmap picture)
    {
        var columns = new List<int>();
        for (var y = 560; y < 760; y++)
        for (var x = 100; x < 440; x++)
            if (picture.GetPixel(x, y) is { Red: < 80, Blue: > 70 and < 170 } pixel && pixel.Blue > pixel.Red * 1.6)
                columns.Add(x);
        Assert.True(columns.Count > 1000, $"Only {columns.Count} pixels of an agent are in the picture.");
        columns.Sort();
        return columns[columns.Count / 2];
    }
}
