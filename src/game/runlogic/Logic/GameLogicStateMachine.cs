using Korvat.Core;
using Korvat.Logging;

namespace Talvo.GameLogic;

/// <summary>
/// What a run is doing: pauses and cinematics lie on top of the running, which goes on when they are over. A step that makes no sense is
/// logged.
/// </summary>
public class GameLogicStateMachine
{
    private const string InvalidTransition = "Invalid state transition from:{0} -> to:{1}";
    private readonly Stack<GameLogicState> _stateStack = new([GameLogicState.Init]);
    private readonly Dispatch<GameLogicState> _stateChanged = new();

    /// <summary>Tells the present state after an end of something.</summary>
    public DispatchListener<GameLogicState> StateChangeEvent => _stateChanged.GetDispatchListener();

    public GameLogicState GetCurrentState() => _stateStack.Peek();

    public void ChangeToIngame()
    {
        var last = _stateStack.Pop();
        if (last != GameLogicState.Init)
            Log.Error(InvalidTransition, last, GameLogicState.Ingame);
        _stateStack.Push(GameLogicState.Ingame);
    }

    /// <summary>For pauses and cinematics. What is on top already stays there once.</summary>
    public void PushState(GameLogicState state)
    {
        var current = GetCurrentState();
        if (state is GameLogicState.Init or GameLogicState.Ingame or GameLogicState.Ended)
            Log.Error(InvalidTransition, current, state);
        if (state != current)
            _stateStack.Push(state);
    }

    /// <summary>Gives the state that is over. The last one stays.</summary>
    public GameLogicState PopState()
    {
        var last = GetCurrentState();
        if (_stateStack.Count > 1)
            _stateStack.Pop();
        else
            Log.Error(InvalidTransition, last, "nothing");
        _stateChanged.Raise(GetCurrentState());
        return last;
    }

    public void ChangeToEndstate()
    {
        _stateStack.Clear();
        _stateStack.Push(GameLogicState.Ended);
        _stateChanged.Raise(GameLogicState.Ended);
    }
}
