namespace Stage;

/// <summary>Runtime form of a transition, with hashed parameter names.</summary>
internal sealed class MachineTransition(AnimatorTransition source, MachineState to)
{
    private readonly (int Parameter, Comparison Is, float Value)[] _conditions =
    [
        .. source.When.Select(condition => (Animator.Hash(condition.Parameter), condition.Is, condition.Value)),
    ];

    /// <summary>A transition without conditions fires at the end of the state.</summary>
    private readonly double _exitTime = source.ExitTime ?? (source.When.Count == 0 ? 1 : 0);

    public MachineState To => to;
    public float Duration => source.Duration;

    /// <summary>Returns true if the transition fires, and consumes its triggers in that case.</summary>
    public bool TryFire(double time, ParameterValues parameters)
    {
        if (time < _exitTime)
            return false;
        foreach (var (parameter, comparison, value) in _conditions)
        {
            if (!IsMet(parameters[parameter], comparison, value))
                return false;
        }
        foreach (var (parameter, _, _) in _conditions)
            parameters.Consume(parameter);
        return true;
    }

    private static bool IsMet(float current, Comparison comparison, float value) =>
        comparison switch
        {
            Comparison.Set => current != 0,
            Comparison.NotSet => current == 0,
            Comparison.Equal => current == value,
            Comparison.NotEqual => current != value,
            Comparison.Greater => current > value,
            _ => current < value,
        };
}
