namespace Korvat.Model;

/// <summary>A permitted transition to another state.</summary>
public sealed record Transition(string State, string Trigger, Func<bool> Condition)
{
    private static readonly Func<bool> Always = () => true;

    public Transition(string state, string trigger)
        : this(state, trigger, Always) { }
}
