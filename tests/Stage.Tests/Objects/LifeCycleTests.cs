namespace Stage.Tests;

public class LifeCycleTests : StageTest
{
    public LifeCycleTests() => Recorder.Calls.Clear();

    [Fact]
    public void A_script_wakes_at_once_starts_a_frame_later_and_ends_once()
    {
        var thing = new SceneObject("a");
        thing.Add<Recorder>();
        Assert.Equal("a.Wake a.Enabled", Recorder.Take());

        Run(2);
        Assert.Equal("a.Start a.Frame a.Frame", Recorder.Take());

        Objects.Destroy(thing);
        Assert.False(thing.Exists());
        Assert.Equal("", Recorder.Take());
        Run();
        Assert.Equal("a.Disabled a.Destroyed", Recorder.Take());
    }
}
