namespace Stage;

/// <summary>Current parameter values of an animator. Parameters that the controller does not declare are ignored.</summary>
internal sealed class ParameterValues
{
    private readonly IReadOnlyList<AnimatorParameter> _parameters;
    private readonly Dictionary<int, float> _values = [];
    private readonly HashSet<int> _triggers = [];

    public ParameterValues(IReadOnlyList<AnimatorParameter> parameters)
    {
        _parameters = parameters;
        foreach (var parameter in parameters)
        {
            if (parameter.Kind == ParameterKind.Trigger)
                _triggers.Add(Animator.Hash(parameter.Name));
        }
        Reset();
    }

    public float this[int parameter]
    {
        get => _values.GetValueOrDefault(parameter);
        set
        {
            if (_values.ContainsKey(parameter))
                _values[parameter] = value;
        }
    }

    /// <summary>Resets the parameter if it is a trigger.</summary>
    public void Consume(int parameter)
    {
        if (_triggers.Contains(parameter))
            _values[parameter] = 0;
    }

    public void Reset()
    {
        foreach (var parameter in _parameters)
            _values[Animator.Hash(parameter.Name)] = parameter.Default;
    }
}
