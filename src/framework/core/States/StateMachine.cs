namespace Korvat.Model;

/// <summary>
/// A hierarchical state machine driven by triggers. It holds the chain of active states, the innermost on top, and enters a state with
/// a new state object each time. Only the innermost state is asked for the transitions of a trigger.
/// </summary>
public sealed class StateMachine(Dictionary<string, StateConfiguration> defs) : IDisposable
{
    private readonly Dictionary<string, StateConfiguration> _defs = defs;
    private readonly Stack<StateConfiguration> _configStack = new();
    private readonly Stack<BaseState> _stateStack = new();

    public void Fire(string trigger)
    {
        if (!_configStack.TryPeek(out var current))
            throw new ApplicationException("No current state");
        if (current.GetTransition(trigger) is { } transition)
            MoveTo(transition.State);
    }

    /// <summary>Exits what does not enclose the state, from the inside out, then enters it.</summary>
    public void MoveTo(string state)
    {
        if (!_defs.TryGetValue(state, out var target))
            throw new ApplicationException($"Missing state definition for {state}");
        var entered = target.Create();
        entered.StateMachine = this;
        while (_configStack.TryPeek(out var current) && current != target.Parent)
            ExitCurrent();
        _stateStack.Push(entered);
        _configStack.Push(target);
        entered.OnEntry();
    }

    /// <summary>Exits all active states; a later move starts the machine again.</summary>
    public void Dispose()
    {
        while (_stateStack.Count > 0)
            ExitCurrent();
    }

    private void ExitCurrent()
    {
        _configStack.Pop();
        _stateStack.Pop().OnExit();
    }
}
