namespace Benchmarks;

/// <summary>A benchmark. The program finds and runs every implementing class by reflection.</summary>
internal interface IBenchmark
{
    IEnumerable<Measurement> Measure();
}
