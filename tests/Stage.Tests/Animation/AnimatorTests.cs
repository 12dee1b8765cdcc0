/*
 * Checks how an animator picks states, blends between them and reports them. In most tests a state
 * holds the figure at a fixed x, so the x read after some steps tells which state shows, or in
 * what mix. Layer, State and Transition build up the shared controller, Animate then puts an
 * animator with that controller on the figure, and Run advances time before the results are read.
 * xUnit creates the class anew for each test, so figure and controller start fresh.
 */
namespace Stage.Tests.Animation;

public sealed class AnimatorTests : StageTest
{
    private readonly SceneObject _figure;
    private readonly AnimatorController _controller = new();

    public AnimatorTests()
    {
        _figure = new("figure");
        // Transitions and blends refer to these by name. Nothing sets a value here, and the tests
        // rely on Control starting at 0.
        _controller.Parameters.AddRange([
            new("Start", ParameterKind.Trigger),
            new("End", ParameterKind.Trigger),
            new("Control", ParameterKind.Int),
            new("Glide", ParameterKind.Float),
        ]);
    }

    private float X => _figure.Transform.LocalPosition.X;

    [Fact]
    public void The_first_matching_transition_is_taken_and_consumes_its_trigger()
    {
        // The x values 1, 2 and 3 identify the states. The first transition out of run also needs
        // Control to be 200, so with Control at 0 it is passed over and the second one, to jump,
        // is taken before the third.
        var layer = Layer(State("run", 1), State("jump", 2), State("slide", 3));
        layer
            .States[0]
            .Transitions.AddRange([
                Transition("slide", ("Start", Comparison.Set, 0), ("Control", Comparison.Equal, 200)),
                Transition("jump", ("Start", Comparison.Set, 0)),
                Transition("slide", ("Start", Comparison.Set, 0)),
            ]);
        // This would carry jump on to slide in the second step if the trigger were still set after
        // run was left.
        layer.States[1].Transitions.Add(Transition("slide", ("Start", Comparison.Set, 0)));
        layer.FromAnyState.Add(Transition("run", ("End", Comparison.Set, 0)));
        var animator = Animate();

        animator.SetTrigger("Start");
        // Setting a trigger changes nothing by itself; the state moves only when a step runs.
        Assert.Equal("run", animator.GetState()!.Name);
        Run(2);
        Assert.Equal(("jump", 2), (animator.GetState()!.Name, X));

        // Both triggers are set while in jump. The transition from any state goes before jump's
        // own, so the first step leads to run and uses up End only. Start is still set and takes
        // run to jump in the second step.
        animator.SetTrigger("End");
        animator.SetTrigger("Start");
        Run();
        Assert.Equal("run", animator.GetState()!.Name);
        Run();
        Assert.Equal("jump", animator.GetState()!.Name);
    }

    [Fact]
    public void A_trigger_waits_until_a_transition_uses_it_or_it_is_reset()
    {
        var layer = Layer(State("run", 1), State("jump", 2));
        // Both conditions must hold. While Control is 0 the transition fails, and a failed attempt
        // must not use up Start.
        layer.States[0].Transitions.Add(Transition("jump", ("Start", Comparison.Set, 0), ("Control", Comparison.Greater, 0)));
        var animator = Animate();

        animator.SetTrigger("Start");
        // A name the controller lacks is ignored.
        animator.SetTrigger("Unknown");
        Run(3);
        // Without this reset, the Start set three steps earlier would fire as soon as Control
        // becomes 1.
        animator.ResetTrigger("Start");
        animator.SetInt("Control", 1);
        Run();
        Assert.Equal("run", animator.GetState()!.Name);

        animator.SetTrigger("Start");
        Run();
        Assert.Equal("jump", animator.GetState()!.Name);
    }

    [Fact]
    public void A_state_without_conditions_is_left_at_its_exit_time_over_a_blend()
    {
        // Both clips are 1 long, so the exit time and the animator's time read the same as
        // fractions of the clip and as seconds.
        var layer = Layer(State("hit", 1), State("run", 3));
        layer
            .States[0]
            .Transitions.Add(
                new()
                {
                    To = "run",
                    ExitTime = 0.5f,
                    Duration = 0.4f,
                }
            );
        var animator = Animate();

        // Four steps reach 0.4, still before the exit time of 0.5, so hit shows alone.
        Run(4, 0.1f);
        Assert.Equal(1, X);
        // The step that reaches 0.5 already counts towards the blend. After the second one 0.2 of
        // 0.4 has passed, so x is halfway between 1 and 3. Until the blend is over, the state and
        // time reported are those of the state being left.
        Run(2, 0.1f);
        Assert.Equal("hit", animator.GetState()!.Name);
        Assert.Equal(2, X, 0.001f);
        Assert.Equal(0.6f, animator.GetTime(), 0.001f);
        Run(2, 0.1f);
        Assert.Equal(("run", 3), (animator.GetState()!.Name, X));
    }

    [Fact]
    public void An_interrupting_transition_starts_from_the_current_blend()
    {
        // Only jump moves the figure, so x is 8 times the share that jump has in the blend.
        var layer = Layer(State("run", 0), State("jump", 8), State("slide", 0));
        layer.FromAnyState.AddRange([
            Transition("jump", ("Control", Comparison.Equal, 100)),
            Transition("slide", ("Control", Comparison.Equal, 200)),
        ]);
        foreach (var transition in layer.FromAnyState)
            transition.Duration = 0.4f;
        var animator = Animate();

        animator.SetInt("Control", 100);
        // 0.2 of 0.4 has passed, so jump has half the weight: 8 * 0.5 = 4.
        Run(2, 0.1f);
        Assert.Equal(4, X, 0.001f);
        animator.SetInt("Control", 200);
        Run(1, 0.1f);
        // The interrupted blend goes on beneath the new one. It reaches 0.3 of 0.4, which is x =
        // 6, and slide at 0 takes a quarter of that away: 6 * 0.75 = 4.5. A blend frozen at 4
        // would give 3.
        Assert.Equal(4.5f, X, 0.001f);
        Run(3, 0.1f);
        Assert.Equal(("slide", 0), (animator.GetState()!.Name, X));
    }

    [Fact]
    public void Code_can_cut_or_fade_to_a_state_in_the_next_step()
    {
        // The states lie on two layers, and Play and CrossFade find the layer from the state's
        // name alone.
        Layer(State("run", 0), State("jump", 2));
        Layer(State("none", null), State("turn", 5));
        var animator = Animate();
        Run();

        animator.Play("turn");
        animator.CrossFade("jump", 0.2f);
        animator.Play("unknown");
        // Requests wait for the next step, so both layers still report their first states.
        Assert.Equal(("run", "none"), (animator.GetState()!.Name, animator.GetState(1)!.Name));
        Run(1, 0.1f);
        // The fade on layer 0 is half done, so it still reports run. The cut on layer 1 is
        // complete, and its x of 5 replaces what layer 0 writes.
        Assert.Equal(("run", "turn", 5), (animator.GetState()!.Name, animator.GetState(1)!.Name, X));

        // The state none animates nothing, so x from layer 0 shows through again, by now with its
        // fade finished.
        animator.Play("none");
        Run(1, 0.1f);
        Assert.Equal(("jump", 2), (animator.GetState()!.Name, X));
    }

    [Fact]
    public void Behaviours_enter_when_a_transition_starts_and_exit_when_the_next_ends()
    {
        var layer = Layer(State("run", 0), State("jump", 0));
        var calls = new CallRecorder();
        // The recorder sits on jump only, so the calls it notes are those for entering, running
        // and leaving that state.
        layer.States[1].Behaviours.Add(calls);
        layer.States[0].Transitions.Add(Transition("jump", ("Start", Comparison.Set, 0)));
        layer.States[1].Transitions.Add(Transition("run", ("End", Comparison.Set, 0)));
        layer.States[1].Transitions[0].Duration = 0.2f;
        var animator = Animate();

        animator.SetTrigger("Start");
        Run(1, 0.1f);
        animator.SetTrigger("End");
        Run(1, 0.1f);
        // The second update comes from the step in which the way back begins: a state that fades
        // out is still updated and has not been left yet.
        Assert.Equal("enter update update", calls.Take());
        Run(2, 0.1f);
        // The first of these steps ends the fade of 0.2 and calls OnExit without another update;
        // the second adds nothing.
        Assert.Equal("exit", calls.Take());
    }

    [Fact]
    public void A_behaviour_that_fails_stops_neither_the_others_nor_the_state()
    {
        var calls = new CallRecorder();
        var state = State("run", 2);
        // The failing behaviour comes first, so the recorder is reached only if the exception is
        // caught for each behaviour separately.
        state.Behaviours.AddRange([new Broken(), calls]);
        Layer(state);
        Animate();
        Run();
        // There is no "enter" here: the state a layer starts in is updated without being entered.
        Assert.Equal(("update", 2), (calls.Take(), X));
        Assert.StartsWith("figure: Animator.Broken failed", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Properties_that_no_state_animates_return_to_their_initial_values()
    {
        // The position is set before the animator is added, so 7 is the value to return to.
        _figure.Transform.LocalPosition = new(7, 0, 0);
        Layer(State("move", 2), State("rest", null));
        var animator = Animate();
        Run();
        Assert.Equal(2, X);

        animator.CrossFade("rest", 0.2f);
        Run(1, 0.1f);
        // Halfway through the fade, x lies midway between the animated 2 and the initial 7.
        Assert.Equal(4.5f, X, 0.001f);
        Run(1, 0.1f);
        Assert.Equal(7, X);
    }

    [Fact]
    public void Deactivating_resets_the_animator_and_keeps_parameters_set_afterwards()
    {
        var layer = Layer(State("run", 0), State("jump", 0));
        layer.States[0].Transitions.Add(Transition("jump", ("Control", Comparison.Equal, 100)));
        var animator = Animate();
        animator.SetInt("Control", 100);
        Run();

        _figure.IsActive = false;
        // Deactivating takes effect without a step: the layer is back in its first state and
        // Control has lost its 100.
        Assert.Equal(("run", 0), (animator.GetState()!.Name, animator.GetInt("Control")));
        // Set while the figure is inactive. Activating must not clear it again, or the step below
        // would stay in run.
        animator.SetInt("Control", 100);
        _figure.IsActive = true;
        Run();
        Assert.Equal("jump", animator.GetState()!.Name);
    }

    [Fact]
    public void Time_counts_loops_and_follows_the_speeds()
    {
        var state = State("run", 0);
        state.Clip!.Loops = true;
        state.Clip.Length = 0.2f;
        state.Speed = 2;
        Layer(state);
        var animator = Animate();
        animator.Speed = 0.5f;
        Run(5, 0.1f);
        // The time is in clip lengths and keeps counting across loops: 5 * 0.1 seconds at speeds 2
        // and 0.5 make 0.5 seconds, which is 2.5 times the length of 0.2.
        Assert.Equal(2.5f, animator.GetTime(), 0.001f);
    }

    [Theory]
    [InlineData(-1, 2)]
    [InlineData(-0.5f, 3)]
    [InlineData(0, 4)]
    [InlineData(0.75f, 7)]
    [InlineData(3, 8)]
    public void Clips_are_blended_by_a_parameter(float glide, float expected)
    {
        // The clips lie at -1, 0 and 1 and give x = 2, 4 and 8. Between two of them the weights
        // are linear, so 0.75 gives 4 + 0.75 * 4 = 7. Beyond the ends the nearest clip counts
        // alone, so 3 gives 8.
        var blend = new BlendTree { ParameterX = "Glide" };
        blend.Clips.AddRange([(State("left", 2).Clip!, -1, 0), (State("middle", 4).Clip!, 0, 0), (State("right", 8).Clip!, 1, 0)]);
        Layer(new AnimatorState { Name = "glide", Blend = blend });
        var animator = Animate();

        animator.SetFloat("Glide", glide);
        Run();
        Assert.Equal(expected, X, 0.001f);
    }

    [Fact]
    public void A_controller_variant_overrides_one_clip()
    {
        var layer = Layer(State("run", 1), State("callout", 2));
        layer.States[0].Transitions.Add(Transition("callout", ("Start", Comparison.Set, 0)));
        var animator = Animate();
        // The variant is a separate controller. The state keeps its name callout but plays the
        // clip that puts x at 5, while the shared controller still lists its own clips.
        animator.Controller = _controller.WithClip(layer.States[1].Clip!, State("other", 5).Clip!);

        animator.SetTrigger("Start");
        Run();
        Assert.Equal(("callout", 5), (animator.GetState()!.Name, X));
        Assert.Equal(["run", "callout"], _controller.Clips.Select(clip => clip.Name));
    }

    /// <summary>
    /// Adds the layer to the shared controller straight away, so the order of calls gives the layer
    /// its index. The same object is returned, and tests go on to add transitions to it.
    /// </summary>
    private AnimatorLayer Layer(params AnimatorState[] states)
    {
        var layer = new AnimatorLayer();
        layer.States.AddRange(states);
        _controller.Layers.Add(layer);
        return layer;
    }

    /// <summary>A state that holds the figure at a fixed x, or animates nothing if x is null.</summary>
    private static AnimatorState State(string name, float? x)
    {
        var clip = new AnimationClip { Name = name, Length = 1 };
        // The empty path means the animated object itself, and a single step key holds the value
        // at all times. The empty curves for y and z give 0.
        if (x is { } value)
            clip.Tracks.Add(ClipTrack.Position("", Curve.Steps((0, value)), new(), new()));
        return new() { Name = name, Clip = clip };
    }

    private static AnimatorTransition Transition(string to, params (string, Comparison, float)[] when)
    {
        var transition = new AnimatorTransition { To = to };
        transition.When.AddRange(when);
        return transition;
    }

    private Animator Animate()
    {
        var animator = _figure.Add<Animator>();
        animator.Controller = _controller;
        return animator;
    }

    private sealed class Broken : StateBehaviour
    {
        public override void OnUpdate(Animator animator) => throw new InvalidOperationException();
    }

    private sealed class CallRecorder : StateBehaviour
    {
        private readonly List<string> _calls = [];

        /// <summary>
        /// Returns the calls since the last Take and forgets them, so successive assertions see
        /// only what is new.
        /// </summary>
        public string Take()
        {
            var calls = string.Join(" ", _calls);
            _calls.Clear();
            return calls;
        }

        public override void OnEnter(Animator animator) => _calls.Add("enter");

        public override void OnUpdate(Animator animator) => _calls.Add("update");

        public override void OnExit(Animator animator) => _calls.Add("exit");
    }
}
