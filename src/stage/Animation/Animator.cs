namespace Stage;

/// <summary>
/// Runs a controller's state machine on its object and that object's descendants. Unknown states and parameters are ignored, since models
/// differ. Deactivation resets states and parameters; values set while inactive apply on activation.
/// </summary>
public sealed partial class Animator : Component, IAnimated
{
    private StateMachine? _machine;

    /// <summary>Setting it restarts the state machine.</summary>
    public AnimatorController? Controller
    {
        get;
        set
        {
            field = value;
            _machine = null;
        }
    }
    public float Speed { get; set; } = 1;
    public bool IgnoresTimeScale { get; set; }

    /// <summary>True while a director animates this object; the state machine is paused.</summary>
    internal bool IsDirected { get; set; }

    private StateMachine? Machine => _machine ??= Controller.Exists() ? new(this, Controller) : null;

    /// <summary>Hash of a state or parameter name, stable across runs.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var character in name)
            hash = (hash ^ character) * 16777619;
        return (int)hash;
    }

    /// <summary>The trigger stays set until a transition consumes it.</summary>
    public void SetTrigger(int parameter) => Set(parameter, 1);

    public void ResetTrigger(int parameter) => Set(parameter, 0);

    public int GetInt(int parameter) => (int)Get(parameter);

    public void SetInt(int parameter, int value) => Set(parameter, value);

    public bool GetBool(int parameter) => Get(parameter) != 0;

    public void SetBool(int parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void SetFloat(int parameter, float value) => Set(parameter, value);

    /// <summary>Switches state in the next animation step. Layer -1 means the first layer that has the state.</summary>
    public void Play(int state, int layer = -1) => Machine?.Request(state, 0, layer);

    /// <summary>Like <see cref="Play(string, int)"/>, but blends over a fraction of the current state's length.</summary>
    public void CrossFade(int state, float normalizedTime, int layer = -1) => Machine?.Request(state, normalizedTime, layer);

    /// <summary>The current state; during a transition, the source state.</summary>
    public AnimatorState? GetState(int layer = 0) => Machine?.Layer(layer)?.State;

    /// <summary>Normalized time of the current state, including loops: 2.5 is the middle of the third loop.</summary>
    public float GetTime(int layer = 0) => Machine?.Layer(layer)?.Time ?? 0;

    void IAnimated.Advance()
    {
        if (!IsDirected)
            Machine?.Advance((IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta) * Speed);
    }

    internal override void OnActivated()
    {
        AnimationWorld.Add(this);
        _ = Machine;
    }

    internal override void OnDeactivated()
    {
        AnimationWorld.Remove(this);
        _machine?.Reset();
    }

    private float Get(int parameter) => Machine?.Parameters[parameter] ?? 0;

    private void Set(int parameter, float value)
    {
        if (Machine is { } machine)
            machine.Parameters[parameter] = value;
    }
}
