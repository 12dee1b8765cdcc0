/*
 * Checks a hierarchical state machine by recording "+name" on entry and "-name" on exit. Build
 * defines the states that the tests share, and each test compares the recorded sequence after
 * explicit moves and fired triggers.
 */
using Korvat.Model;

namespace Korvat.Tests;

public class StateMachineTests
{
    private readonly List<string> _calls = [];
    private readonly StateMachineBuilder _builder = new();

    [Fact]
    public void A_transition_exits_non_ancestor_states_from_the_innermost_outwards()
    {
        var machine = Build();

        machine.MoveTo("menu");
        machine.MoveTo("store");
        machine.MoveTo("offer");
        machine.Fire("news");
        machine.MoveTo("offer");
        machine.Fire("again");
        machine.Dispose();

        Assert.Equal(
            ["+menu", "+store", "+offer", "-offer", "-store", "+news", "-news", "-menu", "+offer", "-offer", "+offer", "-offer"],
            _calls
        );
    }

    [Fact]
    public void The_first_transition_whose_condition_holds_is_taken()
    {
        var machine = Build();
        machine.MoveTo("news");
        _calls.Clear();

        machine.Fire("ignored");
        machine.Fire("never");
        machine.Fire("choose");

        // A trigger whose only condition is false does nothing and does not throw. For "choose"
        // the first rule fails, so the second leads to store.
        Assert.Equal(["-news", "+store"], _calls);
    }

    [Fact]
    public void Undefined_states_and_triggers_throw()
    {
        var machine = Build();
        Assert.Equal("No current state", ErrorOf(() => machine.Fire("choose")));
        Assert.Equal("Missing state definition for x", ErrorOf(() => machine.MoveTo("x")));

        machine.MoveTo("menu");
        machine.MoveTo("store");

        // Parent states do not handle triggers.
        Assert.Equal("Trigger close not permitted, or ignored.", ErrorOf(() => machine.Fire("close")));
        Assert.Throws<NotSupportedException>(() => _builder.Begin("y").PermitIf("x", "t", null));
        // Solid derives directly from BaseState, and entry callbacks are refused for it.
        Assert.Throws<InvalidOperationException>(() => _builder.Begin<Solid>("y").OnEntry(_ => { }));

        static string ErrorOf(Action action) => Assert.Throws<ApplicationException>(action).Message;
    }

    private StateMachine Build()
    {
        Begin("menu").Ignore("close");
        Begin("store");
        // Begin nests a state in the one still open, and End closes one level. The two calls here
        // close offer and store, which makes news a second child of menu.
        Begin("offer").Permit("news", "news").PermitReentry("again").End().End();
        Begin("news")
            .Ignore("ignored")
            .PermitIf("offer", "never", () => false)
            .PermitIf("offer", "choose", () => false)
            .Permit("store", "choose")
            .End()
            .End();
        return _builder.Build();

        StateMachineBuilder Begin(string state) =>
            _builder.Begin(state).OnEntry(_ => _calls.Add($"+{state}")).OnExit(_ => _calls.Add($"-{state}"));
    }

    private sealed class Solid : BaseState;
}
