namespace Korvat.Model;

/// <summary>Builds a state machine. States and transitions defined between Begin and End belong to that state.</summary>
public sealed class StateMachineBuilder : IDisposable
{
    private readonly Dictionary<string, StateConfiguration> _defs = [];
    private StateConfiguration? _current;

    private StateConfiguration Current => _current ?? throw new InvalidOperationException("No state is open: call Begin first.");

    public StateMachineBuilder Begin(string state) => Open(state, new(state, _current));

    public StateMachineBuilder Begin<T>(string state)
        where T : BaseState, new() => Open(state, new SolidStateConfiguration<T>(state, _current));

    public StateMachineBuilder End()
    {
        _current = _current?.Parent;
        return this;
    }

    public StateMachineBuilder OnEntry(Action<StateMachine> action)
    {
        Current.OnEntry = action;
        return this;
    }

    public StateMachineBuilder OnExit(Action<StateMachine> action)
    {
        Current.OnExit = action;
        return this;
    }

    public StateMachineBuilder Permit(string state, string trigger)
    {
        Current.AddTransition(state, trigger);
        return this;
    }

    public StateMachineBuilder PermitIf(string state, string trigger, Func<bool>? condition)
    {
        Current.AddTransition(state, trigger, condition);
        return this;
    }

    public StateMachineBuilder PermitReentry(string trigger)
    {
        Current.AddReentry(trigger);
        return this;
    }

    public StateMachineBuilder Ignore(string trigger)
    {
        Current.AddIgnore(trigger);
        return this;
    }

    /// <summary>The machine shares this builder's definitions, including those added later.</summary>
    public StateMachine Build() => new(_defs);

    public void Dispose() { }

    private StateMachineBuilder Open(string state, StateConfiguration configuration)
    {
        _defs[state] = _current = configuration;
        return this;
    }
}
