namespace Stage;

/// <summary>A transition between two states, taken once its exit time is reached and all its conditions are met.</summary>
[Authored]
public sealed class AnimatorTransition
{
    /// <summary>The name of a state in the same layer.</summary>
    public string To { get; set; } = "";

    [field: Authored]
    public List<(string Parameter, Comparison Is, float Value)> When { get; } = [];

    /// <summary>Normalized time since the state was entered. Null allows the transition at any time.</summary>
    public float? ExitTime { get; set; }

    /// <summary>Cross-fade time in seconds.</summary>
    public float Duration { get; set; }
}
