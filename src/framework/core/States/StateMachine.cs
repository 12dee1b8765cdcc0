namespace Korvat.Model;

/// <summary>
/// A hierarchical, trigger-driven state machine. It keeps a stack of active states and creates a new state object on each entry. Only the
/// innermost state handles triggers.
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

    /// <summary>Exits active states from the innermost outwards until the target's parent is reached, then enters the target.</summary>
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
