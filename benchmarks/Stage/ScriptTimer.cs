/*
 * Brackets the scripts' callbacks between two marker scripts, one ordered first and one last, and
 * adds up the time between them. OnFrame and OnLateFrame form separate spans, so engine work
 * between the two is not counted, and neither are fixed steps.
 */
using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Measures the total time spent in the update callbacks of all scripts.</summary>
internal sealed class ScriptTimer
{
    private long _start;
    private long _ticks;

    /// <summary>
    /// Needs a started stage, because the markers are scene objects.
    /// </summary>
    public ScriptTimer()
    {
        var marks = new SceneObject("Script time");
        marks.Add<First>().Time = this;
        marks.Add<Last>().Time = this;
    }

    /// <summary>Returns the time accumulated since the last call and resets it.</summary>
    public double TakeMilliseconds()
    {
        var taken = _ticks;
        _ticks = 0;
        // Converts Stopwatch ticks: at 10,000,000 a second, 25,000 ticks are 2.5 ms.
        return taken * 1000.0 / Stopwatch.Frequency;
    }

    private void Begin() => _start = Stopwatch.GetTimestamp();

    private void End() => _ticks += Stopwatch.GetTimestamp() - _start;

    [FrameOrder(int.MinValue)]
    private sealed class First : Script
    {
        public ScriptTimer Time = null!;

        protected override void OnFrame() => Time.Begin();

        protected override void OnLateFrame() => Time.Begin();
    }

    [FrameOrder(int.MaxValue)]
    private sealed class Last : Script
    {
        public ScriptTimer Time = null!;

        protected override void OnFrame() => Time.End();

        protected override void OnLateFrame() => Time.End();
    }
}
