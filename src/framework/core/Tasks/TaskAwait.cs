using Stage;

namespace Korvat.Utils;

/// <summary>Yielded by a routine, lets it go on once the task has ended in any way.</summary>
public sealed class TaskAwait(Task? task) : WaitCondition
{
    private readonly Task? _task = task;

    public override bool KeepWaiting => _task is { IsCompleted: false };
}
