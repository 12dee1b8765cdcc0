namespace Stage;

/// <summary>What an animator's parameters stand at. Those that its controller lacks are ignored.</summary>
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

    /// <summary>A transition has used it: triggers are set no longer.</summary>
    public void Use(int parameter)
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
