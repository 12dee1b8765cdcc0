namespace Stage.Tests.Physics;

/// <summary>Writes down which colliders its own one meets, as "name+other", with "=" for stay and "-" for exit.</summary>
public class TriggerRecorder : Script
{
    private static readonly List<string> Calls = [];

    public Action<Collider>? WhenEntered;

    /// <summary>The calls since the last time, on one line.</summary>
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
