using Talvo.GameLogic;
using static Talvo.GameLogic.GameLogicState;

namespace Talvo.Tests.RunLogic;

public class GameLogicStateMachineTests : StageTest
{
    private readonly GameLogicStateMachine _states = new();

    [Fact]
    public void What_lies_on_top_of_a_run_goes_one_after_the_other()
    {
        _states.ChangeToIngame();
        _states.PushState(Cinematic);
        _states.PushState(Paused);
        _states.PushState(Paused);
        Assert.Equal([Paused, Cinematic], [_states.PopState(), _states.PopState()]);
        Assert.Equal(Ingame, _states.GetCurrentState());
        _states.PushState(Paused);
        _states.ChangeToEndstate();
        Assert.Equal(Ended, _states.GetCurrentState());
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_step_that_makes_no_sense_is_told()
    {
        _states.ChangeToIngame();
        _states.ChangeToIngame();
        _states.PushState(Init);
        _states.ChangeToEndstate();
        Assert.Equal(Ended, _states.PopState());
        Assert.Equal(Ended, _states.GetCurrentState());
        Assert.Equal(
            ["from:Ingame -> to:Ingame", "from:Ingame -> to:Init", "from:Ended -> to:nothing"],
            TakeErrors().Select(error => error.Replace("Invalid state transition ", ""))
        );
    }
}
