namespace Benchmarks;

/// <summary>Measures something. A class in a file of its own is enough: the program finds and runs it.</summary>
internal interface IBenchmark
{
    IEnumerable<Figure> Measure();
}
