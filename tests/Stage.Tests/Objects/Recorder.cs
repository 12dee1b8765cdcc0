/*
 * Keeps one static log that every instance appends to, so a test reads the calls of several
 * objects in the order they ran. Record adds an entry, and Take hands the log over and empties it.
 */
namespace Stage.Tests;

/// <summary>Records its life-cycle calls as "name.Call".</summary>
public class Recorder : Script
{
    public static readonly List<string> Calls = [];

    /// <summary>Returns and clears the recorded calls, joined by spaces.</summary>
    public static string Take()
    {
        // The text is built before the list is cleared, so the next Take holds only calls made
        // after this one.
        var calls = string.Join(" ", Calls);
        Calls.Clear();
        return calls;
    }

    protected void Record(string call) => Calls.Add($"{Name}.{call}");

    protected override void OnAwake() => Record("Wake");

    protected override void OnEnabled() => Record("Enabled");

    protected override void OnStart() => Record("Start");

    protected override void OnFrame() => Record("Frame");

    protected override void OnDisabled() => Record("Disabled");

    protected override void OnDestroyed() => Record("Destroyed");
}
