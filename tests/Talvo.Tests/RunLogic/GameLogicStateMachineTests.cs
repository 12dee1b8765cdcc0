/*
 * Checks the stack of game states: pushing lays a state over the current one, popping returns it
 * and uncovers the one below. Refused transitions leave the state as it is and write an error,
 * which the tests collect with TakeErrors.
 */
using Talvo.GameLogic;
using static Talvo.GameLogic.GameLogicState;

namespace Talvo.Tests.RunLogic;

public class GameLogicStateMachineTests : StageTest
{
    private readonly GameLogicStateMachine _states = new();

    [Fact]
    public void Pushed_states_are_popped_in_reverse_order()
    {
        _states.ChangeToIngame();
        _states.PushState(Cinematic);
        _states.PushState(Paused);
        // Pushing the state that is already on top is ignored without an error. Two pops therefore
        // yield Paused and Cinematic and lead back to Ingame.
        _states.PushState(Paused);
        Assert.Equal([Paused, Cinematic], [_states.PopState(), _states.PopState()]);
        Assert.Equal(Ingame, _states.GetCurrentState());
        _states.PushState(Paused);
        // The end can be reached straight from a pause, without popping first.
        _states.ChangeToEndstate();
        Assert.Equal(Ended, _states.GetCurrentState());
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void Invalid_transitions_are_logged()
    {
        _states.ChangeToIngame();
        _states.ChangeToIngame();
        _states.PushState(Init);
        _states.ChangeToEndstate();
        // The last state cannot be popped: the call returns Ended, keeps it and logs a transition
        // to nothing.
        Assert.Equal(Ended, _states.PopState());
        Assert.Equal(Ended, _states.GetCurrentState());
        Assert.Equal(
            ["from:Ingame -> to:Ingame", "from:Ingame -> to:Init", "from:Ended -> to:nothing"],
            TakeErrors().Select(error => error.Replace("Invalid state transition ", ""))
        );
    }
}
