/*
 * Checks the order of events and the progress of a step sequence. The steps log their entry and
 * exit to the same list as the change and finish listeners, so one list shows how they interleave.
 * Broken throws on exit, after logging it, to show which calls tolerate a failing step.
 */
using Korvat.Model;

namespace Korvat.Tests;

public class StepSequenceTests
{
    private readonly List<string> _calls = [];
    private readonly StepSequence _sequence = new();

    public StepSequenceTests()
    {
        _sequence.StepChange.AddListener(() => _calls.Add("change"));
        _sequence.Finish.AddListener(() => _calls.Add("finish"));
    }

    [Fact]
    public void Steps_run_to_the_end_even_when_one_throws()
    {
        _sequence.AddStep(new First(_calls));
        _sequence.AddStep(new Broken(_calls));

        var progress = new List<float> { _sequence.PercentComplete() };
        _sequence.Start();
        progress.Add(_sequence.PercentComplete());
        for (var i = 0; i < 3; i++)
        {
            _sequence.Next();
            progress.Add(_sequence.PercentComplete());
        }

        // Next moves on although Broken throws, and calling it after the end raises finish again.
        Assert.Equal(["+First", "change", "-First", "+Broken", "change", "-Broken", "finish", "finish"], _calls);
        // Progress is (finished steps + share of the current one) / steps: (0 + 0.5) / 2 = 0.25,
        // then (1 + 0.5) / 2 = 0.75.
        Assert.Equal([0, 0.25f, 0.75f, 1, 1], progress);
    }

    [Fact]
    public void A_sequence_jumps_to_a_step_by_its_exact_class_and_starts_over()
    {
        Assert.Throws<ApplicationException>(_sequence.Start);
        _sequence.AddStep(new First(_calls));
        _sequence.AddStep(new Broken(_calls));
        Assert.Throws<ApplicationException>(_sequence.Next);

        _sequence.Start();
        // Does nothing: both steps derive from Recorded, but neither is exactly that class.
        _sequence.Goto<Recorded>();
        _sequence.Goto<Broken>();
        Assert.IsType<Broken>(_sequence.Current());
        // Starting over first exits the current step, and here its exception reaches the caller,
        // unlike in Next.
        Assert.Throws<IOException>(_sequence.Start);

        Assert.Equal(["+First", "change", "-First", "+Broken", "change", "-Broken"], _calls);
    }

    private class Recorded(List<string> calls) : Step
    {
        public override float PercentComplete => 0.5f;

        public override void OnEntry() => calls.Add($"+{GetType().Name}");

        public override void OnExit() => calls.Add($"-{GetType().Name}");
    }

    private sealed class First(List<string> calls) : Recorded(calls);

    private sealed class Broken(List<string> calls) : Recorded(calls)
    {
        public override void OnExit()
        {
            base.OnExit();
            throw new IOException();
        }
    }
}
