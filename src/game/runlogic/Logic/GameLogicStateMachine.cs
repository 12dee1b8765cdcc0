using Korvat.Core;
using Korvat.Logging;

namespace Talvo.GameLogic;

/// <summary>The run's state stack: pauses and cinematics are pushed on top of the running state. Invalid transitions are logged.</summary>
public class GameLogicStateMachine
{
    private const string InvalidTransition = "Invalid state transition from:{0} -> to:{1}";
    private readonly Stack<GameLogicState> _stateStack = new([GameLogicState.Init]);
    private readonly Dispatch<GameLogicState> _stateChanged = new();

    /// <summary>Raised with the current state after a state has ended.</summary>
    public DispatchListener<GameLogicState> StateChangeEvent => _stateChanged.GetDispatchListener();

    public GameLogicState GetCurrentState() => _stateStack.Peek();

    public void ChangeToIngame()
    {
        var last = _stateStack.Pop();
        if (last != GameLogicState.Init)
            Log.Error(InvalidTransition, last, GameLogicState.Ingame);
        _stateStack.Push(GameLogicState.Ingame);
    }

    /// <summary>Pushes a pause or a cinematic, unless it is already the current state.</summary>
    public void PushState(GameLogicState state)
    {
        var current = GetCurrentState();
        if (state is GameLogicState.Init or GameLogicState.Ingame or GameLogicState.Ended)
            Log.Error(InvalidTransition, current, state);
        if (state != current)
            _stateStack.Push(state);
    }

    /// <summary>Returns the state that ended. The bottom state is never removed.</summary>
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
