using Stage;

namespace Korvat.Utils;

/// <summary>A yield instruction that waits until a task completes, faults or is canceled.</summary>
public sealed class TaskAwait(Task? task) : WaitCondition
{
    private readonly Task? _task = task;

    public override bool KeepWaiting => _task is { IsCompleted: false };
}
