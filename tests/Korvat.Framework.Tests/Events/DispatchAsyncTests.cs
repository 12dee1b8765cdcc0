/*
 * Checks that DispatchAsync runs its listeners one after another and awaits each returned task
 * before calling the next. Listeners write their name and the raised value to a shared list, which
 * shows the order of the calls.
 */
using Korvat.Core;

namespace Korvat.Tests;

public class DispatchAsyncTests
{
    private readonly List<string> _calls = [];
    private readonly DispatchAsync<int> _event = new();

    [Fact]
    public async Task Each_listener_waits_for_the_one_before()
    {
        var first = new TaskCompletionSource();
        _event.AddListener(value =>
        {
            _calls.Add($"a{value}");
            return first.Task;
        });
        // A listener added with a null owner is skipped; if it were called, its exception would
        // fault the raise.
        _event.AddListener(owner: null, _ => throw new InvalidOperationException("has no owner"));
        _event.AddListener(Listener("b"));

        var raise = _event.RaiseAsync(1);
        // Added while the raise is waiting for the first listener, and still called by that raise.
        _event.AddListener(Listener("late"));
        Assert.Equal(["a1"], _calls);
        first.SetResult();
        await raise;

        Assert.Equal(["a1", "b1", "late1"], _calls);
        // The first listener's task is complete by now, so the whole raise finishes before
        // RaiseAsync returns.
        Assert.True(_event.RaiseAsync(2).IsCompletedSuccessfully);
    }

    [Fact]
    public async Task An_exception_stops_the_raise_and_faults_its_task()
    {
        _event.AddListener(_ => throw new InvalidOperationException());
        _event.AddListener(Listener("not reached"));

        // The exception must arrive through the task: if RaiseAsync threw directly, the test would
        // fail here.
        var raise = _event.RaiseAsync(1);

        await Assert.ThrowsAsync<InvalidOperationException>(() => raise);
        Assert.Empty(_calls);
    }

    private Func<int, Task> Listener(string name) =>
        value =>
        {
            _calls.Add($"{name}{value}");
            return Task.CompletedTask;
        };
}
