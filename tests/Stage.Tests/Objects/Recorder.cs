namespace Stage.Tests;

/// <summary>Writes down the calls that it gets, as "name.Call".</summary>
public class Recorder : Script
{
    public static readonly List<string> Calls = [];

    /// <summary>The calls since the last time, on one line.</summary>
    public static string Take()
    {
        var calls = string.Join(" ", Calls);
        Calls.Clear();
        return calls;
    }

    protected void Record(string call) => Calls.Add($"{Name}.{call}");

    protected override void OnWake() => Record("Wake");

    protected override void OnEnabled() => Record("Enabled");

    protected override void OnStart() => Record("Start");

    protected override void OnFrame() => Record("Frame");

    protected override void OnDisabled() => Record("Disabled");

    protected override void OnDestroyed() => Record("Destroyed");
}
