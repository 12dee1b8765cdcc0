/*
 * Sets up 195 standing and 5 moving capsules, times frames with FrameTimer and then casts rays
 * into the same scene. Runner keeps the last five moving, so that overlaps change from frame to
 * frame.
 */
using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Measures overlap tests and raycasts among 200 colliders, of which 5 move.</summary>
internal sealed class Collisions : IBenchmark
{
    private const int Standing = 195;
    private const int Running = 5;
    private const float Street = 250;
    private const int Rays = 10000;

    public IEnumerable<Measurement> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        for (var i = 0; i < Standing + Running; i++)
        {
            var thing = new SceneObject($"Thing {i}");
            // Three lanes 1.4 apart, with about 1.28 between neighbours in z. The last five start
            // at 250 or beyond, and Runner's remainder wraps them to the beginning.
            thing.Transform.Position = new(i % 3 * 1.4f - 1.4f, 0, i * Street / Standing);
            thing.Add<CapsuleCollider>();
            if (i < Standing)
                continue;
            thing.Add<RigidBody>().IsSwept = true;
            thing.Add<Runner>();
        }
        var (median, _, bytes) = FrameTimer.Measure();
        yield return new("Frame of 200 colliders", median, "ms");
        yield return new("Allocations per frame of 200 colliders", bytes, "bytes");

        var start = Stopwatch.GetTimestamp();
        // Rays point straight down on the middle lane, 0.025 apart, and so sweep the whole street.
        for (var i = 0; i < Rays; i++)
            Physics.Raycast(new(0, 10, i * Street / Rays), new(0, -1, 0), 20, ~0, out _);
        yield return new("Ray among 200 colliders", Stopwatch.GetElapsedTime(start).TotalMilliseconds / Rays, "ms");
        // Reached only when the caller enumerates to the end, as this is an iterator; the rays
        // above still need the stage.
        FrameLoop.Stop();
    }

    private sealed class Runner : Script
    {
        protected override void OnFrame()
        {
            var position = Transform.Position;
            Transform.Position = position with { Z = (position.Z + 12 * Clock.Delta) % Street };
        }
    }
}
