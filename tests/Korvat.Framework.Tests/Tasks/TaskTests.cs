/*
 * Checks the helpers that run tasks alongside the frame loop: fire-and-forget runs, timed runs and
 * waiting from a coroutine. Errors sent to the log are collected in _reported, and _work is a task
 * that stays pending until a test completes it. Run advances game time and lets main-thread
 * continuations proceed, so results are checked after it.
 */
using System.Collections;
using Korvat.Client.Util.Async;
using Korvat.Logging;
using Korvat.Utils;
using Stage;

namespace Korvat.Tests;

public sealed class TaskTests : StageTest
{
    private readonly List<string> _reported = [];
    private readonly List<int> _results = [];
    private readonly Completion<int> _work = new();

    public TaskTests() => Log.ErrorAction += _reported.Add;

    public override void Dispose()
    {
        // The event is static, so the handler must be removed or it would keep collecting errors
        // of later tests.
        Log.ErrorAction -= _reported.Add;
        TakeErrors();
        base.Dispose();
    }

    [Fact]
    public void Every_exception_of_a_fire_and_forget_task_is_logged()
    {
        var exceptions = new AggregateException(
            new IOException("one", new TimeoutException("cause")),
            new AggregateException(new IOException("two"), new IOException("three"))
        );

        TaskRunner.Run(Task.FromException(exceptions), MainThread.Scheduler);
        TaskRunner.Run(Task.FromCanceled(new(canceled: true)), MainThread.Scheduler);
        TaskRunner.Run(Task.CompletedTask, MainThread.Scheduler);
        Run();

        // Nested aggregates are flattened into one report per exception, while a cause stays
        // inside the report of its exception. Cancelled and successful tasks report nothing.
        Assert.Equal(
            [
                "System.IO.IOException: one\n ---> System.TimeoutException: cause\n   --- End of inner exception stack trace ---",
                "System.IO.IOException: two",
                "System.IO.IOException: three",
            ],
            _reported.Select(text => text.ReplaceLineEndings("\n"))
        );
    }

    [Fact]
    public void RunWithDuration_completes_by_game_time_regardless_of_the_task()
    {
        // The work never completes in this test, so the 7 can come only from the elapsed duration.
        _ = RecordResult(TaskUtils.RunWithDuration(() => _work.Task, 0.1f, rvalue: 7));
        var faulty = TaskUtils.RunWithDuration(() => Task.FromException(new IOException("broken")), 0);
        Clock.TimeScale = 0;
        Run(frames: 10);
        Assert.Empty(_results);

        Clock.TimeScale = 1;
        // Six frames of 0.02 seconds give 0.12, past the duration of 0.1; the ten frames at time
        // scale 0 added nothing.
        Run(frames: 6);

        Assert.Equal([7], _results);
        Assert.True(faulty.IsCompletedSuccessfully);
        // The failure goes to the log instead of the returned task. It is awaited without running
        // frames, because it need not arrive on this thread at once.
        Assert.True(SpinWait.SpinUntil(() => _reported.Count == 1, TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void A_negative_duration_awaits_the_work_after_the_delay()
    {
        var starts = 0;
        _ = RecordResult(TaskUtils.RunWithDuration(() => _work.Task, -1, rvalue: 7));
        var delayed = TaskUtils.RunTimed(
            () =>
            {
                starts++;
                return _work.Task;
            },
            duration: -1,
            delay: 0.05f
        );

        // Two frames make 0.04 seconds, just short of the delay of 0.05, so the work must not have
        // been started.
        Run(frames: 2);
        Assert.Equal(0, starts);
        Run(frames: 5);
        Assert.Equal(1, starts);
        Assert.False(delayed.IsCompleted);

        _work.TrySet(3);
        Run();
        // With a negative duration the result is that of the work, 3, and not the fallback 7.
        Assert.Equal([3], _results);
        Assert.True(delayed.IsCompletedSuccessfully);
        // An exception thrown by the delegate itself ends up in the returned task and does not
        // escape from the call.
        Assert.IsType<IOException>(TaskUtils.RunWithDuration(() => throw new IOException(), 0).Exception?.InnerException);
    }

    [Fact]
    public void A_coroutine_waits_for_a_task_and_exposes_its_last_yielded_value()
    {
        var owner = new SceneObject("owner").Add<Owner>();

        var driver = new CoroutineWithData<object>(owner, Steps());
        Run(frames: 3);
        // While the coroutine waits, the last yielded value is the wait object itself.
        Assert.IsType<TaskAwait>(driver.Result);

        _work.TrySet(1);
        Run(frames: 3);
        Assert.Equal("done", driver.Result);
        Assert.True(driver.Coroutine.IsDone);

        IEnumerator Steps()
        {
            yield return new TaskAwait(_work.Task);
            yield return "done";
        }
    }

    /// <summary>
    /// Adds a value only when the task has completed, so an empty _results means that it is still
    /// pending.
    /// </summary>
    private async Task RecordResult(Task<int> work) => _results.Add(await work);

    private sealed class Owner : Script;
}
