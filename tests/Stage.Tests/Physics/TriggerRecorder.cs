namespace Stage.Tests.Physics;

/// <summary>Records trigger events as "name+other" for enter, with "=" for stay and "-" for exit.</summary>
public class TriggerRecorder : Script
{
    private static readonly List<string> Calls = [];

    public Action<Collider>? WhenEntered;

    /// <summary>Returns and clears the recorded calls, joined by spaces.</summary>
    public static string Take()
    {
        var calls = string.Join(" ", Calls);
        Calls.Clear();
        return calls;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        Calls.Add($"{Name}+{other.Name}");
        WhenEntered?.Invoke(other);
    }

    protected override void OnTriggerStay(Collider other) => Calls.Add($"{Name}={other.Name}");

    protected override void OnTriggerExit(Collider other) => Calls.Add($"{Name}-{other.Name}");
}
