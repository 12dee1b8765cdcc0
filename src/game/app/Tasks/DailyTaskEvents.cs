using Korvat.Core;

namespace Talvo.Events;

public sealed class DailyTaskEvents : EventGroup
{
    public readonly Dispatch TaskPointClaimed = new();

    /// <summary>Raised when a progress update reaches a task's target.</summary>
    public readonly Dispatch<DailyTask> DailyTaskCompleted = new();

    /// <summary>Raised when a response or a new day rebuilds the list, and when a response changes its progress.</summary>
    public readonly Dispatch DailyTasksUpdated = new();
    public readonly Dispatch DailyRewardClaimed = new();
}
