namespace Stage;

/// <summary>A way from one state to another, taken as soon as its exit time is reached and all its conditions hold.</summary>
[Authored]
public sealed class AnimatorTransition
{
    /// <summary>The name of a state in the same layer.</summary>
    public string To { get; set; } = "";

    [field: Authored]
    public List<(string Parameter, Comparison Is, float Value)> When { get; } = [];

    /// <summary>In lengths of the state's clip, counted since the state was entered. Null: at any time.</summary>
    public float? ExitTime { get; set; }

    /// <summary>Seconds in which the two states are blended.</summary>
    public float Duration { get; set; }
}
