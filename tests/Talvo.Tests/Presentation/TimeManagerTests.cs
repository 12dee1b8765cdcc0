/*
 * Checks how TimeManager turns several time scale requests into Clock.TimeScale. One manager goes
 * through the steps in order, so each assertion depends on the requests and default scale left by
 * the steps before it.
 */
using Talvo.Timing;

namespace Talvo.Tests.Presentation;

public class TimeManagerTests : StageTest
{
    [Fact]
    public void The_lowest_requested_scale_multiplies_the_game_speed()
    {
        var manager = new TimeManager();
        TimeManipulator[] requests = [new(0.5f), new(0.25f), new(0.25f), new(3), new(0)];
        foreach (var request in requests)
            manager.SubscribeTimeManipulator(request);
        manager.SetDefaultTimeScale(2);
        foreach (var request in requests[..4])
            request.Active = true;

        // The smallest active request wins: 2 * 0.25 = 0.5. Of the two equal requests only the
        // first stays unsuppressed, and the inactive one does not count as suppressed.
        manager.LateTick(0);
        Assert.Equal(0.5f, Clock.TimeScale);
        Assert.Equal([true, false, true, true, false], requests.Select(request => request.IsSuppressed));

        // Changing the default takes effect without another LateTick.
        manager.SetDefaultTimeScale(1);
        Assert.Equal(0.25f, Clock.TimeScale);

        requests[4].Active = true;
        manager.LateTick(0);
        Assert.Equal(0, Clock.TimeScale);

        manager.UnsubscribeAll();
        manager.LateTick(0);
        Assert.Equal(1, Clock.TimeScale);
    }
}
