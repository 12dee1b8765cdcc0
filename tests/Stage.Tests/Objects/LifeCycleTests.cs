/*
 * Checks the order and number of the calls a script gets, from waking to destruction. Adding a
 * script to an active object wakes and enables it before Add returns; start and frame calls follow
 * when Run advances the loop. Recorder writes every call as "name.Call" to a static list, and Take
 * returns the list as one text and empties it, so a test compares just what happened since the
 * last Take.
 */
namespace Stage.Tests;

public class LifeCycleTests : StageTest
{
    /// <summary>
    /// The list is static and may hold calls from earlier tests.
    /// </summary>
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
        // Destroying again must not repeat the last calls.
        Objects.Destroy(thing);
        Run(2);
        Assert.Equal("a.Disabled a.Destroyed", Recorder.Take());
    }

    [Fact]
    public void A_tree_wakes_from_the_top_before_any_of_it_is_enabled()
    {
        var top = Tree(isActive: false);
        Assert.Equal("", Recorder.Take());

        top.IsActive = true;
        // The whole tree wakes first, parents before children and "first" with its child before
        // "second". The disabled script on "second" wakes too but isn't enabled.
        Assert.Equal("top.Wake first.Wake deep.Wake second.Wake top.Enabled first.Enabled deep.Enabled", Recorder.Take());

        Run();
        // All starts come before the first frame call, so a script can rely on its neighbours
        // having started.
        Assert.Equal("top.Start first.Start deep.Start top.Frame first.Frame deep.Frame", Recorder.Take());

        // Enabled and destroyed before the next frame, "second" gets its enabling and ending calls
        // but no start.
        top.FindInChildren("second")!.Get<Recorder>()!.Enabled = true;
        Objects.Destroy(top);
        Run();
        // The whole tree is disabled before any part is destroyed.
        Assert.Equal(
            "second.Enabled top.Disabled first.Disabled deep.Disabled second.Disabled "
                + "top.Destroyed first.Destroyed deep.Destroyed second.Destroyed",
            Recorder.Take()
        );
    }

    [Fact]
    public void An_inactive_object_gets_no_frame_calls_and_one_call_per_state_change()
    {
        var top = Tree(isActive: true);
        Run();
        Recorder.Take();

        top.IsActive = false;
        top.IsActive = false;
        // Deep is already inactive through its parent, so its own switch makes no call, but it
        // keeps deep silent when top returns.
        top.FindInChildren("deep", includeInactive: true)!.IsActive = false;
        Run();
        Assert.Equal("top.Disabled first.Disabled deep.Disabled", Recorder.Take());

        top.IsActive = true;
        Run();
        // Scripts that have started aren't started again on being enabled.
        Assert.Equal("top.Enabled first.Enabled top.Frame first.Frame", Recorder.Take());
    }

    [Fact]
    public void Within_a_step_scripts_go_by_their_order_and_then_by_first_enabling()
    {
        var late = new SceneObject("late");
        var early = new SceneObject("early");
        var first = new SceneObject("first");
        late.IsActive = false;
        late.Add<Recorder>();
        early.Add<Recorder>();
        first.Add<FirstRecorder>();
        late.IsActive = true;
        // Early was enabled before late. Switching it off and on must not move it behind late.
        early.IsActive = false;
        early.IsActive = true;
        Recorder.Take();

        Run();

        Assert.Equal("first.Start early.Start late.Start first.Frame early.Frame late.Frame", Recorder.Take());
    }

    [Fact]
    public void An_object_created_during_waking_wakes_immediately()
    {
        var thing = new SceneObject("maker");
        var maker = thing.Add<SpawningScript>();

        // OnAwake runs inside Add, and so do the calls of the object it makes.
        Assert.Equal("made.Wake made.Enabled", Recorder.Take());
        Assert.True(maker.Made.Exists());
    }

    [Fact]
    public void An_exception_aborts_one_call_and_names_its_script()
    {
        // The parent is there so that the error text has to show a path, "top/bad".
        var thing = new SceneObject("bad", new SceneObject("top").Transform);
        thing.Add<Throwing>();
        thing.Add<Recorder>();

        Run(2);

        // The other script on the same object gets all its calls. Throwing itself goes on too:
        // after its failed waking it still gets both frame calls, which fail in turn.
        Assert.Equal("bad.Wake bad.Enabled bad.Start bad.Frame bad.Frame", Recorder.Take());
        // Cuts off the exception details that follow " failed".
        Assert.Equal(
            ["top/bad: Throwing.OnAwake failed", "top/bad: Throwing.OnFrame failed", "top/bad: Throwing.OnFrame failed"],
            TakeErrors().Select(text => text[..text.IndexOf(" failed", StringComparison.Ordinal)] + " failed")
        );
    }

    [Fact]
    public void Focus_is_reported_after_start_and_on_each_change()
    {
        new SceneObject("a").Add<FocusRecorder>();

        Run();
        ScriptWorld.ChangeFocus(false);
        // A repeated value is no change and makes no call. The first True comes from Run, which
        // reports the present focus after the start.
        ScriptWorld.ChangeFocus(false);
        ScriptWorld.ChangeFocus(true);

        Assert.Equal("a.Start a.True a.False a.True", Recorder.Take());
    }

    /// <summary>Builds top(first(deep), second); the script on "second" is disabled.</summary>
    private static SceneObject Tree(bool isActive)
    {
        var top = new SceneObject("top") { IsActive = isActive };
        var first = new SceneObject("first", top.Transform);
        var second = new SceneObject("second", top.Transform);
        var deep = new SceneObject("deep", first.Transform);
        top.Add<Recorder>();
        first.Add<Recorder>();
        deep.Add<Recorder>();
        // With an active tree this script is enabled by Add and disabled right after; callers drop
        // those calls with Take.
        second.Add<Recorder>().Enabled = false;
        return top;
    }

    /// <summary>
    /// A lower order goes first: -1 puts this script ahead of plain recorders, although it is added
    /// last.
    /// </summary>
    [FrameOrder(-1)]
    private sealed class FirstRecorder : Recorder;

    private sealed class SpawningScript : Script
    {
        public SceneObject? Made;

        protected override void OnAwake()
        {
            Made = new SceneObject("made", Transform);
            Made.Add<Recorder>();
        }
    }

    private sealed class Throwing : Script
    {
        protected override void OnAwake() => throw new InvalidOperationException("no wake");

        protected override void OnFrame() => throw new InvalidOperationException("no frame");
    }

    private sealed class FocusRecorder : Script
    {
        protected override void OnStart() => Recorder.Calls.Add($"{Name}.Start");

        protected override void OnFocusChanged(bool hasFocus) => Recorder.Calls.Add($"{Name}.{hasFocus}");
    }
}
