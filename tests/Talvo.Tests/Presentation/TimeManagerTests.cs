using Talvo.Timing;

namespace Talvo.Tests.Presentation;

public class TimeManagerTests : StageTest
{
    [Fact]
    public void The_slowest_wish_holds_on_top_of_the_speed_of_the_game()
    {
        var manager = new TimeManager();
        TimeManipulator[] wishes = [new(0.5f), new(0.25f), new(0.25f), new(3), new(0)];
        foreach (var wish in wishes)
            manager.SubscribeTimeManipulator(wish);
        manager.SetDefaultTimeScale(2);
        foreach (var wish in wishes[..4])
            wish.Active = true;

        manager.LateTick(0);
        Assert.Equal(0.5f, Clock.TimeScale);
        Assert.Equal([true, false, true, true, false], wishes.Select(wish => wish.IsSuppressed));

        manager.SetDefaultTimeScale(1);
        Assert.Equal(0.25f, Clock.TimeScale);

        wishes[4].Active = true;
        manager.LateTick(0);
        Assert.Equal(0, Clock.TimeScale);

        manager.UnsubscribeAll();
        manager.LateTick(0);
        Assert.Equal(1, Clock.TimeScale);
    }
}
