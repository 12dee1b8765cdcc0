namespace Talvo.Server.Players;

/// <summary>A player's task progress on one day.</summary>
internal sealed class TaskDay
{
    public DateTime Date { get; set; }
    public TaskProgress Tasks { get; set; } = new();

    /// <summary>The point thresholds whose rewards were claimed.</summary>
    public HashSet<int> ClaimedPoints { get; set; } = [];
}
