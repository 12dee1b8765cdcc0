namespace Benchmarks;

/// <summary>What a frame of a run costs the processor.</summary>
internal sealed class RunFrames : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        var (scripts, stage, bytes) = RunCourse.Measure(200, 1200, new NoPicture());
        yield return new("Game code of a frame of a run", scripts, "ms");
        yield return new("Engine in a frame of a run", stage, "ms");
        yield return new("Garbage of a frame of a run", bytes, "bytes");
    }
}
