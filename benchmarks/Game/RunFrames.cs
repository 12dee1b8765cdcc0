namespace Benchmarks;

/// <summary>Measures the CPU time and allocations per frame of a run.</summary>
internal sealed class RunFrames : IBenchmark
{
    public IEnumerable<Measurement> Measure()
    {
        using var game = new MeasuredGame(new NullRenderDevice());
        var scripts = new ScriptTimer();
        var runner = game.RunTo(200);
        scripts.TakeMilliseconds();
        var (frames, all, before) = (0, 0.0, GC.GetAllocatedBytesForCurrentThread());
        for (; runner.Distance < 1200; frames++)
            all += game.Run();
        var (allocated, own) = (GC.GetAllocatedBytesForCurrentThread() - before, scripts.TakeMilliseconds());
        yield return new("Game code of a frame of a run", own / frames, "ms");
        yield return new("Engine in a frame of a run", (all - own) / frames, "ms");
        yield return new("Allocations per frame of a run", (double)allocated / frames, "bytes");
    }
}
