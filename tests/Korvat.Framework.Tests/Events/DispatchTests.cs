/*
 * Pins the behaviour of the synchronous events Dispatch and DispatchOnce: the order of calls,
 * changes to the listeners during a raise, owners that are garbage collected, exceptions, use from
 * two threads and allocations. Most tests add listeners made by the Listener helper, raise the
 * event with a number and compare the shared call list, where "a1" means that listener a received
 * 1.
 */
using System.Runtime.CompilerServices;
using Korvat.Core;

namespace Korvat.Tests;

public class DispatchTests
{
    private readonly List<string> _calls = [];
    private readonly Dispatch<int> _event = new();

    [Fact]
    public void Listeners_are_called_in_order_and_once_for_each_time_they_were_added()
    {
        // Kept in a variable because removal needs an equal delegate. Each call of Listener
        // captures a new closure, so the one made for "never added" matches nothing and its
        // removal has no effect.
        Action<int> first = Listener("a");
        _event.AddListener(first);
        _event.AddListener(Listener("b"));
        _event.AddListener(first);

        _event.Raise(1);
        // Takes away one of the two registrations, so "a" is still called once in the second
        // raise.
        _event.RemoveListener(first);
        _event.RemoveListener(Listener("never added"));
        _event.Raise(2);

        // The last listener moved into the removed listener's slot.
        Assert.Equal(["a1", "b1", "a1", "a2", "b2"], _calls);
    }

    [Fact]
    public void Changes_made_by_a_listener_count_for_the_raise_that_is_running()
    {
        _event.AddListener(ReplaceItself);
        _event.AddListener(Listener("b"));
        _event.AddListener(Listener("c"));

        _event.Raise(1);
        _event.Raise(2);

        // Although the first listener removes itself while it runs, b is not skipped, and the
        // listener added meanwhile is called in the same raise.
        Assert.Equal(["b1", "c1", "new1", "b2", "c2", "new2"], _calls);

        void ReplaceItself(int _)
        {
            _event.AddListener(Listener("new"));
            _event.RemoveListener(ReplaceItself);
        }
    }

    [Fact]
    public void A_raise_ends_when_all_listeners_are_removed()
    {
        _event.AddListener(_ => _event.RemoveAllListeners());
        _event.AddListener(Listener("not reached"));

        _event.Raise(1);

        Assert.Empty(_calls);
    }

    [Fact]
    public void A_listener_is_dropped_when_its_owner_is_collected()
    {
        // A null owner counts as one that is already gone, so this listener is not called.
        _event.AddListener(owner: null, Listener("ownerless"));
        AddWithLostOwner();
        var owner = new object();
        _event.AddListener(owner, Listener("owned"));
        GC.Collect();

        _event.Raise(1);

        Assert.Equal(["owned1"], _calls);
        // Without this use the runtime may treat the owner as dead after its last mention and
        // collect it before the raise.
        GC.KeepAlive(owner);
    }

    [Fact]
    public void A_listener_exception_stops_the_raise_and_reaches_the_caller()
    {
        _event.AddListener(Listener("a"));
        _event.AddListener(_ => throw new InvalidOperationException());
        _event.AddListener(Listener("b"));

        // The exception is neither caught nor wrapped, and the listeners behind the failing one
        // are not called.
        Assert.Throws<InvalidOperationException>(() => _event.Raise(1));
        Assert.Equal(["a1"], _calls);
    }

    [Fact]
    public async Task Listeners_may_change_while_another_thread_raises_the_event()
    {
        // Gives the raises a permanent listener to call while another one comes and goes.
        _event.AddListener(_ => { });
        var raising = Task.Run(() =>
        {
            for (var i = 0; i < 100_000; i++)
                _event.Raise(i);
        });

        // There is nothing to compare afterwards: the test passes if neither this loop nor the
        // raising task throws.
        while (!raising.IsCompleted)
        {
            _event.AddListener(Ignore);
            _event.RemoveListener(Ignore);
        }

        await raising;

        static void Ignore(int _) { }
    }

    /// <summary>
    /// After the first raise, a new listener is called as soon as it is added. It also stays
    /// registered, so the second raise calls both.
    /// </summary>
    [Fact]
    public void A_latched_event_also_calls_late_listeners()
    {
        var loaded = new DispatchOnce();
        loaded.AddListener(() => _calls.Add("early"));
        Assert.Empty(_calls);

        loaded.Raise();
        loaded.GetDispatchListener().AddListener(() => _calls.Add("late"));
        loaded.Raise();

        Assert.Equal(["early", "late", "early", "late"], _calls);
    }

    [Fact]
    public void Raising_allocates_nothing()
    {
        var sum = 0;
        for (var i = 0; i < 10; i++)
            _event.AddListener(this, value => sum += value);
        // Lets anything that is allocated just once happen before the measurement.
        _event.Raise(1);

        // Counts the allocations of this thread alone, so work on other threads cannot disturb the
        // comparison.
        var before = GC.GetAllocatedBytesForCurrentThread();
        _event.Raise(1);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// The owner is created in a method of its own that is not inlined, so no reference to it
    /// lingers in the test's stack frame and the collection can take it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void AddWithLostOwner() => _event.AddListener(new object(), Listener("orphaned"));

    private Action<int> Listener(string name) => value => _calls.Add($"{name}{value}");
}
