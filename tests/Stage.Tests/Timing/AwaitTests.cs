/*
 * Pins down when and in which order awaits continue on the main thread. Continuations wait for a
 * frame, so a test begins its async work, completes or posts something, calls Run and compares the
 * order noted in _steps. The async helpers are started without being awaited, because a test
 * itself must stay a plain method.
 */
namespace Stage.Tests;

public class AwaitTests : StageTest
{
    private readonly List<string> _steps = [];

    [Fact]
    public void Completing_does_not_run_continuations_synchronously()
    {
        var first = new Completion<string>();
        var second = new Completion<string>();
        _ = Show(second.Task);
        _ = Show(first.Task);
        // The second task is awaited first but completed last, so the expected order is that of
        // completion. "completed" comes before both because TrySet only queues the continuations.
        MainThread.Post(() =>
        {
            Assert.True(first.TrySet("first"));
            Assert.False(first.TrySet("again"));
            second.TrySet("second");
            _steps.Add("completed");
        });

        Run();

        Assert.Equal("completed first second", string.Join(" ", _steps));
    }

    [Fact]
    public void Completed_awaits_continue_synchronously_and_callers_in_the_same_step()
    {
        var door = new Completion();
        _ = Outer();
        // Awaits that are already over do not yield, so Outer gets this far before any frame has
        // run.
        Assert.Equal("begun", string.Join(" ", _steps));

        door.TrySet();
        Run();

        Assert.Equal("begun inner outer", string.Join(" ", _steps));

        async Task Outer()
        {
            await Task.CompletedTask;
            await Wait.Until(() => true);
            _steps.Add("begun");
            await Inner();
            _steps.Add("outer");
        }

        async Task Inner()
        {
            await door.Task;
            _steps.Add("inner");
        }
    }

    [Fact]
    public void Waits_can_be_awaited_and_propagate_exceptions_of_their_condition()
    {
        _ = Walk();

        Run(3);

        // A frame lasts 0.02 s, so 0.04 s from frame 1 ends in frame 3. The end of a frame still
        // belongs to that frame, hence the second 1.
        Assert.Equal("1 1 3 broken", string.Join(" ", _steps));

        async Task Walk()
        {
            await Wait.NextFrame;
            _steps.Add($"{Clock.FrameCount}");
            await Wait.EndOfFrame;
            _steps.Add($"{Clock.FrameCount}");
            await Wait.Seconds(0.04f);
            _steps.Add($"{Clock.FrameCount}");
            try
            {
                await Wait.Until(() => throw new InvalidOperationException("broken"));
            }
            catch (InvalidOperationException exception)
            {
                _steps.Add(exception.Message);
            }
        }
    }

    [Fact]
    public void Tracked_work_ends_before_the_next_frame_and_in_the_order_of_its_beginning()
    {
        var gate = new ManualResetEventSlim();
        _ = Show(
            MainThread.Track(
                Task.Run(() =>
                {
                    gate.Wait();
                    return "slow";
                })
            )
        );
        _ = Show(
            MainThread.Track(
                Task.Run(() =>
                {
                    gate.Set();
                    return "fast";
                })
            )
        );

        // The first task cannot pass the gate until the second has opened it, yet its continuation
        // must run first. One frame is enough because Run waits for tracked work.
        Run();

        Assert.Equal("slow fast", string.Join(" ", _steps));
    }

    [Fact]
    public void An_endless_chain_of_continuations_does_not_stop_the_frames()
    {
        var count = 0;
        MainThread.Post(Again);

        Run();
        // A frame runs at most 10,000 posted actions and leaves the rest to the next, so a chain
        // that keeps posting cannot hold it up.
        Assert.Equal(10_000, count);
        Run();

        Assert.Equal(20_000, count);
        // Reaching the limit is logged in both frames. Taking the errors also empties the list,
        // which Dispose requires to be empty.
        Assert.Equal(2, TakeErrors().Length);

        void Again()
        {
            if (++count < 20_000)
                MainThread.Post(Again);
        }
    }

    [Fact]
    public void Continuations_come_back_from_other_threads()
    {
        var isCurrent = false;
        var work = Work();
        while (!work.IsCompleted)
            Run();

        // If the assertion inside the work throws, the task ends faulted and this flag stays
        // false, so the failure still surfaces here.
        Assert.True(isCurrent);

        async Task Work()
        {
            await Task.Run(() => Assert.False(MainThread.IsCurrent));
            isCurrent = MainThread.IsCurrent;
        }
    }

    [Fact]
    public void Dropped_awaits_never_continue_unless_they_began_between_frames()
    {
        var door = new Completion();
        MainThread.Post(() => Begin("in a frame"));
        Run();
        Begin("between frames");
        // Dropping is posted so that it happens within a frame. It ends the waits begun in the
        // first frame and spares those begun between frames.
        MainThread.Post(MainThread.DropAwaits);
        Run();
        MainThread.Post(() => Begin("after the drop"));

        door.TrySet();
        Run(2);

        // Begin waits both on a task and on a condition, so each surviving name appears twice.
        // Sorting leaves the order between them out of the test.
        Assert.Equal(["after the drop", "after the drop", "between frames", "between frames"], _steps.Order());

        void Begin(string step)
        {
            _ = Pass(door.Task, step);
            _ = Pass(Wait.Until(() => door.Task.IsCompleted).AsTask(), step);
        }

        async Task Pass(Task wait, string step)
        {
            await wait;
            _steps.Add(step);
        }
    }

    private async Task Show(Task<string> task) => _steps.Add(await task);
}
