/*
 * Covers how coroutines of a script start, resume, stop and fail. StartCoroutine runs a routine up
 * to its first yield at once, and each Run may then carry it further, so the expected texts begin
 * with what was noted before any frame. Loop, Once and Frames are the routines the tests share,
 * and _steps holds the order in which they ran.
 */
using System.Collections;

namespace Stage.Tests;

public class RoutineTests : StageTest
{
    private readonly List<string> _steps = [];
    private readonly Recorder _script;

    public RoutineTests() => _script = new SceneObject("runner").Add<Recorder>();

    /// <summary>
    /// Each wait is wrapped in a function so that it is made inside the test, once the stage runs,
    /// and not while the test data is gathered. The number is the count of frames until the routine
    /// is done.
    /// </summary>
    public static TheoryData<string, Func<object?>, int> Yields =>
        new()
        {
            { "null", () => null, 1 },
            { "anything else", () => "text", 1 },
            { "the next frame", () => Wait.NextFrame, 1 },
            { "no time", () => Wait.Seconds(0), 1 },
            { "scaled time", () => Wait.Seconds(0.1f), 10 },
            { "real time", () => Wait.RealSeconds(0.1f), 5 },
            { "a condition that holds", () => Wait.Until(() => true), 0 },
            { "a condition", () => Wait.Until(() => Clock.FrameCount == 3), 3 },
            { "a condition of the game", () => new UntilFrame(3), 3 },
            { "an enumerator", () => Frames(2), 2 },
            { "a routine", () => Coroutine.Run(Frames(2)), 2 },
            { "a routine that has ended", () => Coroutine.Run(Frames(0)), 0 },
            { "a task that has ended", () => Task.CompletedTask, 0 },
            { "a task", () => Wait.Seconds(0.02f).AsTask(), 2 },
        };

    [Theory]
    [MemberData(nameof(Yields))]
    public void A_routine_resumes_when_its_yielded_wait_is_over(string what, Func<object?> yielded, int frames)
    {
        // At half speed a frame of 0.02 s passes 0.01 s of scaled time, so a wait of 0.1 s takes
        // 10 frames when scaled and 5 when real.
        Clock.TimeScale = 0.5f;
        var routine = _script.StartCoroutine(Once(yielded()));

        var taken = 0;
        // A routine whose wait is already over ends within StartCoroutine, which gives 0 frames.
        for (; !routine.IsDone; taken++)
            Run();

        Assert.True(frames == taken, $"{what} took {taken} frames instead of {frames}.");
    }

    [Fact]
    public void Routines_resume_in_the_order_in_which_they_yielded()
    {
        _script.StartCoroutine(Loop("a", null));
        // 0.02 s is exactly one frame, so the three kinds of wait fall due together and only the
        // order of yielding decides. The same wait object is yielded again on each round.
        _script.StartCoroutine(Loop("b", Wait.Seconds(0.02f)));
        _script.StartCoroutine(Loop("c", Wait.NextFrame));

        Run(2);

        Assert.Equal("a b c a b c a b c", string.Join(" ", _steps));
    }

    [Fact]
    public void End_of_frame_waits_resume_last_and_once_per_frame()
    {
        _script.StartCoroutine(Loop("end", Wait.EndOfFrame));
        _script.StartCoroutine(Loop("step", null));

        Run(2);

        // The first "end step" is from starting the routines. Within each frame the order turns
        // round, as the end-of-frame wait comes last.
        Assert.Equal("end step step end step end", string.Join(" ", _steps));
    }

    [Fact]
    public void Hiding_ends_routines_for_good_and_disabling_does_not()
    {
        var routine = _script.StartCoroutine(Loop("a", null));
        _script.Enabled = false;
        Run();
        Assert.Equal("a a", string.Join(" ", _steps));

        _script.SceneObject.IsActive = false;
        // Hiding disposes the routine at once, so its finally block has run before the next frame.
        Assert.Equal("a a ended", string.Join(" ", _steps));
        // On a hidden object the routine comes back already done, its body never runs and an error
        // is logged.
        Assert.True(_script.StartCoroutine(Loop("b", null)).IsDone);
        Assert.Single(TakeErrors());
        _script.SceneObject.IsActive = true;
        Run();

        Assert.True(routine.IsDone);
        Assert.Equal(3, _steps.Count);
    }

    [Fact]
    public void A_routine_can_stop_itself_and_start_another_in_one_step()
    {
        Coroutine? first = null;
        first = _script.StartCoroutine(Replace());
        Run(2);

        Assert.True(first.IsDone);
        Assert.Equal("b replaced first ended b", string.Join(" ", _steps));

        IEnumerator Replace()
        {
            try
            {
                // The first part runs inside StartCoroutine, before its result is assigned, so the
                // routine must yield once before it can use the variable to stop itself.
                yield return null;
                // Stopping a running routine takes effect at its next yield. The lines up to there
                // still run, then the finally block, which is why "replaced" comes before "first
                // ended".
                _script.StopCoroutine(first);
                _script.StartCoroutine(Loop("b", null));
                _steps.Add("replaced");
                yield return null;
                _steps.Add("not reached");
            }
            finally
            {
                _steps.Add("first ended");
            }
        }
    }

    [Fact]
    public void An_exception_ends_one_routine_and_its_nested_enumerators()
    {
        var other = _script.StartCoroutine(Loop("other", null));
        var routine = _script.StartCoroutine(Outer());

        Run();

        Assert.True(routine.IsDone);
        Assert.False(other.IsDone);
        // The exception comes from Inner, but Outer is disposed with it and its finally block
        // runs. The other routine goes on.
        Assert.Equal("other other outer ended", string.Join(" ", _steps));
        Assert.StartsWith("runner: Recorder.coroutine failed", Assert.Single(TakeErrors()));

        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
            }
            finally
            {
                _steps.Add("outer ended");
            }
        }

        static IEnumerator Inner()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
    }

    private IEnumerator Loop(string name, object? yielded)
    {
        try
        {
            while (true)
            {
                _steps.Add(name);
                yield return yielded;
            }
        }
        finally
        {
            // Only an end after exactly one frame is noted, as in the test that hides the object.
            // Routines that end at another time leave _steps alone.
            if (Clock.FrameCount == 1)
                _steps.Add("ended");
        }
    }

    private static IEnumerator Once(object? yielded)
    {
        // The single yield makes the routine end as soon as its wait is over.
        yield return yielded;
    }

    private static IEnumerator Frames(int count)
    {
        for (var i = 0; i < count; i++)
            yield return null;
    }

    private sealed class UntilFrame(int frame) : WaitCondition
    {
        public override bool KeepWaiting => Clock.FrameCount < frame;
    }
}
