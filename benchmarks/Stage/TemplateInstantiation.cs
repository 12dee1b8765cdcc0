/*
 * Times 2,000 instantiations of one template and reports the median in milliseconds. The template
 * is a root with 100 child parts, each holding a collider and a script with a reference, a list, a
 * string and a number. The timer covers only the instantiation; destroying the copy and running
 * the loop for one fixed step happen outside it, before the next copy.
 */
using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Measures instantiating a template, as pools and screens do.</summary>
internal sealed class TemplateInstantiation : IBenchmark
{
    private const int Parts = 100;
    private const int Copies = 2000;

    public IEnumerable<Measurement> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        var template = SceneObject.Template("House");
        for (var i = 0; i < Parts; i++)
        {
            var part = new SceneObject($"Part {i}", template.Transform);
            part.Add<BoxCollider>();
            var script = part.Add<Part>();
            script.Next = template.Transform;
            script.Width = i;
        }

        var times = new double[Copies];
        for (var i = 0; i < Copies; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var copy = Objects.Instantiate(template);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            Objects.DestroyNow(copy);
            FrameLoop.Run(Clock.FixedDelta);
        }
        FrameLoop.Stop();

        // Sorting puts the median in the middle; with 2,000 times, index 1000 is the upper of the
        // two middle values.
        Array.Sort(times);
        yield return new("Copy of a tree of 100 objects", times[Copies / 2], "ms");
    }

    private sealed class Part : Script
    {
        public Transform? Next;
        public List<int> Numbers = [1, 2, 3];
        public string Kind = "";
        public float Width;
    }
}
