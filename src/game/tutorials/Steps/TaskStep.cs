/*
 * Wraps a delegate as a step, calling it only when performed.
 */
namespace Talvo.Tutorials;

public sealed class TaskStep(string name, Func<Task> task) : ITutorialStep
{
    public string Name => name;

    public Task PerformAsync() => task();
}
