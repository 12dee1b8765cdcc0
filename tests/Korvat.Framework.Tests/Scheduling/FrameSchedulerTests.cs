/*
 * Checks the order, timing and lifetime rules of the frame scheduler. The constructor initializes
 * a scheduler and lets one frame pass; each test then registers Ticker objects or actions,
 * advances the stage with Run and compares the strings collected in _calls with the expected
 * sequence. Times follow from the frame length, which is 0.02 seconds unless a test passes
 * another, multiplied by Clock.TimeScale. The scheduler does not keep its tickers alive, so a test
 * must hold a reference to those it expects to run.
 */
using System.Runtime.CompilerServices;
using Korvat.Core;
using Stage;

namespace Korvat.Tests;

public sealed class FrameSchedulerTests : StageTest
{
    private readonly List<string> _calls = [];
    private readonly FrameScheduler _scheduler = new();

    public FrameSchedulerTests()
    {
        _scheduler.Initialize();
        Run();
    }

    [Fact]
    public void Ticks_come_in_order_with_scaled_time_and_late_ones_last()
    {
        var first = new Ticker((kind, dt) => _calls.Add($"first {kind} {dt}"));
        var second = new Ticker((_, _) => _calls.Add("second"));
        _scheduler.ScheduleLate(first);
        _scheduler.ScheduleFixed(first);
        _scheduler.Schedule(first);
        _scheduler.Schedule(second);
        _scheduler.Schedule(first);
        _scheduler.ExecuteOnMain(() => _calls.Add("queued"));
        _scheduler.Schedule(null);
        Clock.TimeScale = 0.5f;

        // At half speed 0.04 seconds become 0.02 of game time, enough for one fixed tick. The
        // frame tick of first comes twice because it was scheduled twice, and the null object is
        // ignored.
        Run(seconds: 0.04f);
        // This removes one of the two entries, the earlier one, so the next frame runs second
        // before first. Its step is 0.02 * 0.5 = 0.01.
        _scheduler.Unschedule(first);
        _scheduler.UnscheduleLate(first);
        _scheduler.UnscheduleFixed(first);
        Run();

        Assert.Equal(
            [
                "first fixed 0.02",
                "first frame 0.02",
                "second",
                "first frame 0.02",
                "queued",
                "first late 0.02",
                "second",
                "first frame 0.01",
            ],
            _calls
        );
    }

    [Fact]
    public void A_tick_may_unschedule_the_next_object_and_schedule_others()
    {
        var doomed = new Ticker((_, _) => _calls.Add("doomed"));
        var added = new Ticker((_, _) => _calls.Add("added"));
        var last = new Ticker((_, _) => _calls.Add("last"));
        // Declared before it is assigned, because the lambda has to refer to the ticker that owns
        // it.
        var first = default(Ticker);
        first = new(
            (_, _) =>
            {
                _scheduler.Unschedule(doomed);
                _scheduler.Unschedule(first);
                _scheduler.Schedule(added);
            }
        );
        _scheduler.Schedule(first);
        _scheduler.Schedule(doomed);
        _scheduler.Schedule(last);

        Run();

        // The removed neighbour is skipped without skipping last, and the object added during the
        // frame still gets its tick in that same frame.
        Assert.Equal(["last", "added"], _calls);
    }

    [Fact]
    public void An_object_scheduled_by_the_last_tick_starts_in_the_next_frame()
    {
        var added = new Ticker((_, _) => _calls.Add("added"));
        var last = new Ticker((_, _) => _scheduler.Schedule(added));
        _scheduler.Schedule(last);
        _scheduler.Schedule(added);
        _scheduler.Unschedule(added);

        Run();
        // Here the adding tick is the last one, so the new object waits a frame, unlike an object
        // added while others are still to come.
        Assert.Empty(_calls);
        _scheduler.Unschedule(last);
        Run();
        Assert.Equal(["added"], _calls);
        // Keeps the ticker reachable up to here, since being scheduled does not protect it from
        // collection.
        GC.KeepAlive(last);
    }

    [Fact]
    public void Collected_objects_are_not_ticked()
    {
        ScheduleLostTickers();
        GC.Collect();

        Run(frames: 5);

        Assert.Empty(_calls);
    }

    [Fact]
    public void A_failing_action_is_not_run_again_and_loses_none_of_the_others()
    {
        _scheduler.ExecuteOnMain(() => _calls.Add("before"));
        _scheduler.ExecuteOnMain(() => throw new InvalidOperationException("broken"));
        _scheduler.ExecuteOnMain(() => _scheduler.ExecuteOnMain(() => _calls.Add("nested")));

        Run(frames: 3);

        Assert.Equal(["before", "nested"], _calls);
        // Three frames ran, so a retried action would have left more than one error.
        Assert.Contains("broken", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void An_action_runs_after_its_delay_and_a_negative_one_at_once()
    {
        _scheduler.ScheduleExecution(-1, () => _calls.Add("now"));
        _scheduler.ScheduleExecution(0, () => _calls.Add("next"));
        _scheduler.ScheduleExecution(0.1f, () => _calls.Add("later"));
        // A negative delay runs the action inside the call itself, before any frame; a zero delay
        // waits for the next frame.
        Assert.Equal(["now"], _calls);

        Run();
        Assert.Equal(["now", "next"], _calls);

        // With the frame above this makes five frames of 0.02 seconds, which reaches the delay of
        // 0.1.
        Run(frames: 4);
        Assert.Equal(["now", "next", "later"], _calls);
    }

    [Fact]
    public void Interval_ticks_get_the_interval_and_go_by_game_time_or_real_time()
    {
        var game = new Ticker((_, dt) => _calls.Add($"game {dt}"));
        var real = new Ticker((_, dt) => _calls.Add($"real {dt}"));
        _scheduler.ScheduleInterval(0.05f, game, isRealTimeUpdateable: false);
        // A second request for the same object does not replace its timer of 0.05 seconds.
        _scheduler.ScheduleInterval(9, game, isRealTimeUpdateable: false);
        _scheduler.ScheduleInterval(0.05f, real, isRealTimeUpdateable: true);

        Run(frames: 3);
        Clock.TimeScale = 0;
        Run(frames: 4);
        _scheduler.UnscheduleInterval(real);
        Clock.TimeScale = 1;
        Run(frames: 3);

        // Three frames give 0.06 seconds, so both timers tick once and receive 0.05, not the
        // elapsed time. While the time scale is 0, four more frames bring real time to 0.14 and
        // only real ticks. The last three frames take game time to 0.12, past the second interval.
        Assert.Equal(["game 0.05", "real 0.05", "real 0.05", "game 0.05"], _calls);
    }

    [Fact]
    public void Equal_objects_have_separate_timers()
    {
        var one = new Ticker((_, _) => _calls.Add("one"));
        var other = new Ticker((_, _) => _calls.Add("other"));
        _scheduler.ScheduleInterval(0, one, isRealTimeUpdateable: false);
        _scheduler.ScheduleInterval(0, other, isRealTimeUpdateable: false);

        _scheduler.UnscheduleInterval(one);
        Run();

        // An interval of 0 ticks in every frame. Removing one must go by reference, as a lookup by
        // Equals could hit the wrong ticker.
        Assert.Equal(["other"], _calls);
    }

    [Fact]
    public void A_wall_clock_tick_comes_at_its_moment_and_then_at_every_interval()
    {
        var now = new DateTime(2025, 1, 1);
        var future = new Ticker((_, _) => _calls.Add("future"));
        var past = new Ticker((_, _) => _calls.Add("past"));
        _scheduler.ScheduleFixedInterval(now, now.AddSeconds(2), TimeSpan.FromSeconds(3), future);
        _scheduler.ScheduleFixedInterval(now, now.AddSeconds(-5), TimeSpan.FromSeconds(4), past);
        Clock.TimeScale = 0;

        Run(frames: 5, seconds: 1);

        // The future ticker is due at seconds 2 and 5. The past one ticks once at first, not once
        // for each interval it missed (-5 and -1), and again before second 5. A time scale of 0
        // does not hold back either.
        Assert.Equal(["past", "future", "past", "future"], _calls);
    }

    [Fact]
    public void A_disposed_scheduler_drops_what_it_holds_and_does_nothing()
    {
        var ticker = new Ticker((_, _) => _calls.Add("tick"));
        // Disposes the scheduler in the middle of a frame, so the ticker behind it, the late tick
        // and the queued action must all be dropped.
        var last = new Ticker((_, _) => _scheduler.Dispose());
        _scheduler.Schedule(last);
        _scheduler.Schedule(ticker);
        _scheduler.ScheduleLate(ticker);
        _scheduler.ExecuteOnMain(() => _calls.Add("queued"));

        Run();
        _scheduler.Schedule(ticker);
        // On a live scheduler this negative delay would run the action at once; after disposal it
        // is ignored.
        _scheduler.ScheduleExecution(-1, () => _calls.Add("delayed"));
        Run(frames: 2);

        Assert.Empty(_calls);
    }

    [Fact]
    public void A_frame_of_ticks_allocates_nothing()
    {
        var sum = 0f;
        var ticker = new Ticker((_, dt) => sum += dt);
        _scheduler.Schedule(ticker);
        _scheduler.ScheduleLate(ticker);
        // Warm-up frames, so that one-time allocations fall before the measurement.
        Run(frames: 3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(frames: 10);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Without inlining, the new tickers are referenced only from this method's frame, which is
    /// gone when the caller forces a collection. Inlined, they could stay reachable and be ticked.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void ScheduleLostTickers()
    {
        _scheduler.Schedule(new Ticker((_, _) => _calls.Add("tick")));
        _scheduler.ScheduleInterval(0.01f, new Ticker((_, _) => _calls.Add("interval")), isRealTimeUpdateable: true);
    }

    /// <summary>All instances compare equal, which the scheduler must ignore.</summary>
    private sealed class Ticker(Action<string, float> tick)
        : IUpdatable,
            ILateUpdatable,
            IFixedUpdatable,
            IIntervalUpdatable,
            IFixedIntervalUpdatable
    {
        public void Tick(float dt) => tick("frame", dt);

        public void LateTick(float dt) => tick("late", dt);

        public void FixedTick(float dt) => tick("fixed", dt);

        public void IntervalTick(float dt) => tick("interval", dt);

        public void FixedIntervalTick() => tick("clock", 0);

        public override bool Equals(object? other) => other is Ticker;

        /// <summary>
        /// Must be constant to agree with Equals. A set or dictionary with the default comparer
        /// would therefore treat all tickers as one key.
        /// </summary>
        public override int GetHashCode() => 0;
    }
}
