/*
 * Checks when trigger events are raised between colliders and in what order. Runner and Box create
 * unit boxes with a TriggerRecorder, a runner also having a rigid body. A test moves or changes
 * them, calls Run to let frames pass and compares the text from TriggerRecorder.Take, which also
 * empties the log for the next step. New objects need two frames before their first events, so
 * most tests begin with Run(2).
 */
using System.Numerics;

namespace Stage.Tests.Physics;

public sealed class TriggerTests : StageTest
{
    private static readonly Vector3 Far = new(0, 0, 50);

    /// <summary>
    /// The log is static, so whatever an earlier test left in it is thrown away first.
    /// </summary>
    public TriggerTests() => TriggerRecorder.Take();

    [Fact]
    public void Two_colliders_enter_once_stay_and_part_once()
    {
        var runner = Runner("runner", Far);
        var box = Box("box", default);
        Run(2);
        Assert.Equal("", TriggerRecorder.Take());

        // Two unit boxes 0.9 apart overlap by 0.1.
        runner.Transform.Position = new(0, 0, 0.9f);
        Run();
        Assert.Equal("runner+box box+runner", TriggerRecorder.Take());
        Run();
        Assert.Equal("runner=box box=runner", TriggerRecorder.Take());

        runner.Transform.Position = Far;
        // The second frame shows that the exit is not repeated.
        Run(2);
        Assert.Equal("runner-box box-runner", TriggerRecorder.Take());
    }

    [Fact]
    public void An_overlap_that_exists_from_the_start_is_entered_once_the_scripts_have_started()
    {
        Runner("runner", default);
        Run(2);
        Assert.Equal("", TriggerRecorder.Take());
        Box("box", default);

        // The new box's script has not started in this first frame, so the event waits for the
        // next one, even though the runner has long been ready.
        Run();
        Assert.Equal("", TriggerRecorder.Take());
        Run();
        Assert.Equal("runner+box box+runner", TriggerRecorder.Take());
    }

    [Fact]
    public void A_collider_that_is_hidden_ends_silently_and_enters_again_when_it_is_shown()
    {
        Runner("runner", default);
        var box = Box("box", default);
        Run(2);
        TriggerRecorder.Take();

        // Disabling a collider ends the overlap without an exit event, so the later enter has no
        // exit before it.
        box.Get<Collider>()!.Enabled = false;
        Run();
        Assert.Equal("", TriggerRecorder.Take());

        box.Get<Collider>()!.Enabled = true;
        // One frame is enough here because the scripts have already started.
        Run();
        Assert.Equal("runner+box box+runner", TriggerRecorder.Take());
    }

    [Fact]
    public void A_collider_disabled_by_an_earlier_callback_raises_no_further_events()
    {
        var runner = Runner("runner", default);
        // Switching the other collider off and on inside the callback ends the current overlap,
        // although the collider is enabled again when the callback returns.
        runner.Get<TriggerRecorder>()!.WhenEntered = other =>
        {
            other.Enabled = false;
            other.Enabled = true;
        };
        // A second recorder on the runner would also log the enter, so its silence shows that the
        // remaining callbacks of the pair are dropped too.
        runner.Add<TriggerRecorder>();
        Box("box", default);

        Run(2);
        Assert.Equal("runner+box", TriggerRecorder.Take());
        runner.Get<TriggerRecorder>()!.WhenEntered = null;
        Run();
        // The overlap counts as new in the next frame, and now both recorders on the runner and
        // the one on the box are called.
        Assert.Equal("runner+box runner+box box+runner", TriggerRecorder.Take());
    }

    [Theory]
    [InlineData("Default", "Default", true)]
    [InlineData("Default", "Character", true)]
    [InlineData("Character", "LaneObject", true)]
    [InlineData("Character", "Character", false)]
    [InlineData("Vacuum", "Pickupable", true)]
    [InlineData("Vacuum", "LaneObject", false)]
    [InlineData("Road", "Character", false)]
    public void The_layer_matrix_filters_triggers(string runnerLayer, string boxLayer, bool meets)
    {
        // The layers are set before the first frame, so no event can come from the default layer.
        Runner("runner", default).Layer = Layers.Number(runnerLayer);
        Box("box", default).Layer = Layers.Number(boxLayer);
        Run(2);
        Assert.Equal(meets ? "runner+box box+runner" : "", TriggerRecorder.Take());
    }

    [Fact]
    public void Triggers_need_a_rigid_body_on_one_of_the_hierarchies()
    {
        var parent = new SceneObject("parent");
        // "a" has no body of its own. A body added to its parent later counts for it, and "b"
        // needs none.
        Box("a", default).Transform.SetParent(parent.Transform);
        Box("b", default);
        Run(2);
        Assert.Equal("", TriggerRecorder.Take());

        parent.Add<RigidBody>();
        Run();
        Assert.Equal("a+b b+a", TriggerRecorder.Take());
    }

    [Fact]
    public void Colliders_of_one_body_do_not_meet()
    {
        var runner = Runner("runner", default);
        // The child has no body of its own and so belongs to the runner's, even though the two
        // boxes overlap fully.
        Box("jump", default).Transform.SetParent(runner.Transform);
        Run(3);
        Assert.Equal("", TriggerRecorder.Take());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.00005f, false)]
    [InlineData(0.0002f, true)]
    public void Touching_is_not_overlapping(float shared, bool meets)
    {
        // The boxes share exactly this height, while the sideways offsets leave 0.7 and 0.8 of
        // overlap. The height alone therefore decides, with the limit between 0.00005 and 0.0002.
        Runner("box on box", new(0.3f, 1 - shared, 0.2f));
        Box("ground", default);
        Run(2);
        Assert.Equal(meets, TriggerRecorder.Take() != "");
    }

    [Fact]
    public void A_swept_body_enters_colliders_on_its_path_nearest_first()
    {
        var bullet = Runner("bullet", new(0, 0, -4));
        bullet.Get<RigidBody>()!.IsSwept = true;
        // Created before "near", so the expected order cannot come from the order of creation.
        Box("far", new(0, 0, 2));
        Box("near", default);
        // Its side at x 0.5 just touches the bullet's path, which does not count as overlapping.
        Box("beside", new(1, 0, 1));
        Run(2);

        // The move is 9 long, and the bullet ends clear of both boxes. They are entered in this
        // frame and left in the next.
        bullet.Transform.Position = new(0, 0, 5);
        Run();
        Assert.Equal("bullet+near near+bullet bullet+far far+bullet", TriggerRecorder.Take());
        Run();
        Assert.Equal("bullet-near near-bullet bullet-far far-bullet", TriggerRecorder.Take());
    }

    [Fact]
    public void A_move_of_over_ten_metres_is_a_teleport()
    {
        var runner = Runner("runner", new(0, 0, -6));
        runner.Get<RigidBody>()!.IsSwept = true;
        Box("box", default);
        Run(2);

        // A move of 12 is over the limit, so the box in between is not entered although the body
        // is swept.
        runner.Transform.Position = new(0, 0, 6);
        Run();
        Assert.Equal("", TriggerRecorder.Take());
    }

    private static SceneObject Runner(string name, Vector3 position)
    {
        var runner = Box(name, position);
        runner.Add<RigidBody>();
        return runner;
    }

    private static SceneObject Box(string name, Vector3 position)
    {
        var box = new SceneObject(name);
        box.Transform.Position = position;
        box.Add<BoxCollider>();
        box.Add<TriggerRecorder>();
        return box;
    }
}
