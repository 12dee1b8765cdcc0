namespace Stage;

/// <summary>
/// Plays the states of a controller on its object and what is below it. What the controller lacks is ignored, since models differ.
/// Hiding it puts states and parameters back; what is set while it is hidden counts when it is shown.
/// </summary>
public sealed partial class Animator : Component, IAnimated
{
    private StateMachine? _machine;

    /// <summary>Setting it begins anew.</summary>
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

    /// <summary>A director moves what it would move, so its states rest.</summary>
    internal bool IsDirected { get; set; }

    private StateMachine? Machine => _machine ??= Controller.Exists() ? new(this, Controller) : null;

    /// <summary>The number by which states and parameters are known, the same in every run.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>It stays set until a transition uses it.</summary>
    public void SetTrigger(int parameter) => Set(parameter, 1);

    public void ResetTrigger(int parameter) => Set(parameter, 0);

    public int GetInt(int parameter) => (int)Get(parameter);

    public void SetInt(int parameter, int value) => Set(parameter, value);

    public bool GetBool(int parameter) => Get(parameter) != 0;

    public void SetBool(int parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void SetFloat(int parameter, float value) => Set(parameter, value);

    /// <summary>In the next animation step. -1 is the first layer that has the state.</summary>
    public void Play(int state, int layer = -1) => Machine?.Ask(state, 0, layer);

    /// <summary>As <see cref="Play"/>, blended over a fraction of the present state's length.</summary>
    public void CrossFade(int state, float normalizedTime, int layer = -1) => Machine?.Ask(state, normalizedTime, layer);

    /// <summary>During a transition the state being left.</summary>
    public AnimatorState? GetState(int layer = 0) => Machine?.Layer(layer)?.State;

    /// <summary>Of that state, in its lengths, counting loops: 2.5 is the middle of the third.</summary>
    public float GetTime(int layer = 0) => Machine?.Layer(layer)?.Time ?? 0;

    void IAnimated.Advance()
    {
        if (!IsDirected)
            Machine?.Advance((IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta) * Speed);
    }

    internal override void OnShown()
    {
        AnimationWorld.Add(this);
        _ = Machine;
    }

    internal override void OnHidden()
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
