/*
 * Plays one run per environment and splits the mean frame into script time, taken from
 * ScriptTimer, and the remainder, which is reported as the engine's. Allocations are averaged over
 * the same frames.
 */
using Talvo.Definitions;

namespace Benchmarks;

/// <summary>Measures the CPU time and allocations per frame of a run in each environment.</summary>
internal sealed class RunFrames : IBenchmark
{
    public IEnumerable<Measurement> Measure() => MeasuredGame.Environments.SelectMany(Measure);

    private static IEnumerable<Measurement> Measure(GameEnvironmentType environment)
    {
        using var game = new MeasuredGame(new NullRenderDevice());
        var scripts = new ScriptTimer();
        var runner = game.RunTo(200, environment);
        // Discards script time from the first 200 units of distance, so that both clocks cover the
        // same frames.
        scripts.TakeMilliseconds();
        var (frames, all, before) = (0, 0.0, GC.GetAllocatedBytesForCurrentThread());
        // Sums only what Run returns, so the loop's own work between frames is left out.
        for (; runner.Distance < 1200; frames++)
            all += game.Run();
        var (allocated, own) = (GC.GetAllocatedBytesForCurrentThread() - before, scripts.TakeMilliseconds());
        yield return new($"Game code of a frame of a run in {environment}", own / frames, "ms");
        yield return new($"Engine in a frame of a run in {environment}", (all - own) / frames, "ms");
        yield return new($"Allocations per frame of a run in {environment}", (double)allocated / frames, "bytes");
    }
}
