namespace Talvo.Server.Players;

/// <summary>What a player has done on one day. The next one begins without any of it.</summary>
internal sealed class TaskDay
{
    public DateTime Date { get; set; }
    public TaskProgress Tasks { get; set; } = new();

    /// <summary>The rewards for points, each by the points that it takes.</summary>
    public HashSet<int> ClaimedPoints { get; set; } = [];
}
