namespace Korvat.Model;

/// <summary>An active state of a <see cref="Model.StateMachine"/>.</summary>
public class BaseState
{
    /// <summary>The machine that entered the state.</summary>
    public StateMachine StateMachine { get; internal set; } = null!;

    public virtual void OnEntry() { }

    public virtual void OnExit() { }
}

/// <summary>A state defined by entry and exit delegates.</summary>
public sealed class DynamicState(Action<StateMachine>? entryFunc, Action<StateMachine>? exitFunc) : BaseState
{
    private readonly Action<StateMachine>? _entryFunc = entryFunc;
    private readonly Action<StateMachine>? _exitFunc = exitFunc;

    public override void OnEntry() => _entryFunc?.Invoke(StateMachine);

    public override void OnExit() => _exitFunc?.Invoke(StateMachine);
}
