/*
 * Checks what destroying does at once and what waits for the end of the frame. Destroy makes
 * objects count as gone immediately but leaves the last calls and the removal from the tree to the
 * frame, while DestroyNow does it all before returning. The constructor builds a parent with one
 * recorded child and runs a frame, so the tests start after waking and starting.
 */
namespace Stage.Tests;

public class DestructionTests : StageTest
{
    private readonly SceneObject _parent;
    private readonly SceneObject _thing;
    private readonly Recorder _script;

    public DestructionTests()
    {
        _parent = new("parent");
        _thing = new("thing", _parent.Transform);
        _script = _thing.Add<Recorder>();
        Run();
        Recorder.Calls.Clear();
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_and_leaves_the_tree_at_the_end_of_the_frame()
    {
        Objects.Destroy(_parent);

        Assert.False(_thing.Exists());
        Assert.False(_script.Exists());
        Assert.Null(Objects.Find<Recorder>(includeInactive: true));
        Assert.Null(_thing.Get<Recorder>());
        // The child is still listed until the frame ends, although Exists already denies it.
        Assert.Single(_parent.Transform.Children);
        Run();
        Assert.Equal("thing.Disabled thing.Destroyed", Recorder.Take());
        Assert.DoesNotContain(_parent, Scenes.Active.Roots);
    }

    [Fact]
    public void Destroying_now_makes_the_last_calls_before_it_returns()
    {
        _thing.Transform.Position = new(1, 2, 3);

        Objects.DestroyNow(_thing);

        Assert.Equal("thing.Disabled thing.Destroyed", Recorder.Take());
        Assert.Empty(_parent.Transform.Children);
        // Neither setting the position nor moving the former parent may affect a destroyed object;
        // it keeps its last place.
        _thing.Transform.Position = default;
        _parent.Transform.Position = new(7, 7, 7);
        Assert.Equal(new(1, 2, 3), _thing.Transform.Position);
    }

    [Fact]
    public void Destroying_a_component_leaves_its_object()
    {
        Objects.Destroy(_script);
        Run();

        Assert.Equal("thing.Disabled thing.Destroyed", Recorder.Take());
        Assert.True(_thing.Exists());
        // The transform is the component that remains.
        Assert.Single(_thing.Components);
    }

    [Fact]
    public void A_script_that_never_woke_gets_no_destroy_call()
    {
        // Inactive before the script is added, so the script doesn't wake and has nothing to end.
        var hidden = new SceneObject("hidden") { IsActive = false };
        hidden.Add<Recorder>();

        Objects.DestroyNow(hidden);

        Assert.Equal("", Recorder.Take());
    }

    [Fact]
    public void Children_added_to_a_destroyed_object_are_destroyed_too()
    {
        var moved = new SceneObject("moved");
        Objects.Destroy(_parent);

        // Joining a destroyed parent counts as being destroyed, for an existing object and for a
        // new one.
        moved.Transform.SetParent(_parent.Transform);
        var made = new SceneObject("made", _parent.Transform);
        made.Add<Recorder>();
        Run();

        Assert.False(moved.Exists());
        Assert.False(made.Exists());
        // Nothing from "made" appears, as its script didn't even wake.
        Assert.Equal("thing.Disabled thing.Destroyed", Recorder.Take());
        Assert.Empty(Scenes.Active.Roots);
    }

    [Fact]
    public void Children_can_be_destroyed_while_walking_back_through_them()
    {
        for (var i = 0; i < 3; i++)
            _ = new SceneObject($"{i}", _parent.Transform);

        // DestroyNow shortens the list at once. Going backwards keeps the remaining indices valid;
        // going forwards would skip children.
        for (var i = _parent.Transform.Children.Count - 1; i >= 0; i--)
            Objects.DestroyNow(_parent.Transform.Children[i].SceneObject);

        Assert.Empty(_parent.Transform.Children);
    }

    [Fact]
    public void Persistent_objects_outlive_their_scene_and_are_destroyed_last()
    {
        var scene = new Scene("Level");
        Scenes.Add(scene);
        // New objects go to the active scene, so "left" and "kept" both start out in Level.
        Scenes.Active = scene;
        new SceneObject("left").Add<Recorder>();
        var kept = new SceneObject("kept");
        kept.Add<Recorder>();
        Objects.KeepAcrossScenes(kept);
        Recorder.Take();

        var unloading = Scenes.Unload("Level");
        // Unloading waits for the frame, in which both scripts still start and get their frame
        // call.
        Assert.False(unloading.IsDone);
        Run();

        Assert.True(unloading.IsDone);
        Assert.Null(Scenes.Get("Level"));
        // The constructor's thing lives on in the first scene and gets frame calls too, which are
        // removed here.
        Assert.Equal(
            "left.Start kept.Start left.Frame kept.Frame left.Disabled left.Destroyed",
            Recorder.Take().Replace("thing.Frame ", "")
        );
        // Stopping the loop destroys what is left, scene objects before persistent ones.
        FrameLoop.Stop();
        Assert.Equal("thing.Disabled thing.Destroyed kept.Disabled kept.Destroyed", Recorder.Take());
    }
}
