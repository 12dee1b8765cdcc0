namespace Korvat.Model;

/// <summary>A state while it is active.</summary>
public class BaseState
{
    /// <summary>The machine that entered the state.</summary>
    public StateMachine StateMachine { get; internal set; } = null!;

    public virtual void OnEntry() { }

    public virtual void OnExit() { }
}

/// <summary>A state made of two actions.</summary>
public sealed class DynamicState(Action<StateMachine>? entryFunc, Action<StateMachine>? exitFunc) : BaseState
{
    private readonly Action<StateMachine>? _entryFunc = entryFunc;
    private readonly Action<StateMachine>? _exitFunc = exitFunc;

    public override void OnEntry() => _entryFunc?.Invoke(StateMachine);

    public override void OnExit() => _exitFunc?.Invoke(StateMachine);
}
