namespace Korvat.Model;

/// <summary>Defines a state and its transitions.</summary>
public class StateConfiguration(string state, StateConfiguration? parent)
{
    private readonly Dictionary<string, List<Transition>> _transitions = [];
    private readonly HashSet<string> _ignores = [];
    private readonly HashSet<string> _reentry = [];
    private readonly string _state = state;

    public virtual Action<StateMachine>? OnEntry { get; set; }

    public virtual Action<StateMachine>? OnExit { get; set; }

    /// <summary>The enclosing state.</summary>
    public StateConfiguration? Parent { get; } = parent;

    public virtual BaseState Create() => new DynamicState(OnEntry, OnExit);

    public void AddTransition(string state, string trigger) => AddTransition(new(state, trigger));

    public void AddTransition(string state, string trigger, Func<bool>? condition) =>
        AddTransition(new(state, trigger, condition ?? throw new NotSupportedException("Condition get should not be null")));

    public void AddReentry(string trigger) => _reentry.Add(trigger);

    public void AddIgnore(string trigger) => _ignores.Add(trigger);

    /// <summary>Returns null if no condition holds or the trigger is ignored.</summary>
    public Transition? GetTransition(string trigger)
    {
        if (_transitions.TryGetValue(trigger, out var transitions))
            return transitions.Find(transition => transition.Condition());
        if (_ignores.Contains(trigger))
            return null;
        if (_reentry.Contains(trigger))
            return new(_state, trigger);
        throw new ApplicationException($"Trigger {trigger} not permitted, or ignored.");
    }

    private void AddTransition(Transition transition)
    {
        if (!_transitions.TryGetValue(transition.Trigger, out var transitions))
            _transitions[transition.Trigger] = transitions = [];
        transitions.Add(transition);
    }
}

/// <summary>Defines a state that is implemented as a class instead of delegates.</summary>
public sealed class SolidStateConfiguration<T>(string state, StateConfiguration? parent) : StateConfiguration(state, parent)
    where T : BaseState, new()
{
    public override Action<StateMachine>? OnEntry
    {
        get => throw new InvalidOperationException();
        set => throw new InvalidOperationException();
    }

    public override Action<StateMachine>? OnExit
    {
        get => throw new InvalidOperationException();
        set => throw new InvalidOperationException();
    }

    public override BaseState Create() => new T();
}
