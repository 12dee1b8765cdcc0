/*
 * Checks that a context hands out one timer per name, logs it once when it is stopped or disposed,
 * and then forgets it.
 */
using Korvat.Logging;
using Talvo.DevTools;

namespace Talvo.Tests.DevTools;

public sealed class DeveloperContextTests : StageTest
{
    [Fact]
    public void A_timer_is_logged_once_at_the_level_of_its_first_start()
    {
        DeveloperContext context = new("Net");
        var timer = context.StartTimer("login", LogLevel.Warn);
        // Starting a running timer again returns it unchanged, so the level Info is ignored and
        // Warn stays.
        Assert.Same(timer, context.StartTimer("login", LogLevel.Info));

        context.StopTimer("login");
        // The second stop finds no running timer and must not log another line.
        context.StopTimer("login");

        Assert.Contains($"Net: {timer.ElapsedMilliseconds}ms", Assert.Single(TakeErrors()));
        Assert.Single(context.History);
    }

    [Theory]
    [InlineData(LogLevel.Error, 1)]
    [InlineData(LogLevel.Off, 0)]
    public void A_timer_that_is_disposed_leaves_its_context(LogLevel level, int lines)
    {
        DeveloperContext context = new("Net");
        var timer = context.StartTimer("login", level);

        timer.Dispose();

        Assert.Equal(lines, TakeErrors().Length);
        // After disposal the name is free again, so a new timer is made, even when the level Off
        // kept the old one out of the log.
        Assert.NotSame(timer, context.StartTimer("login", level));
    }
}
