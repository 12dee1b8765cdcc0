/*
 * Fills a started stage with a fixed scene that several benchmarks share, so their figures
 * describe the same load. Build makes 100 houses of 18 objects, 195 passers and 5 runners, 2,000
 * objects in all, with one script on each house, passer and runner. Describe turns the runners'
 * state into text, which has to be read before the frame loop stops.
 */
using System.Numerics;
using Stage;

namespace Benchmarks;

/// <summary>
/// Benchmark scene of 2,000 objects: houses with children, 300 scripts that update each frame, and 200 colliders of which 5 move.
/// </summary>
internal static class BusyStreet
{
    private const int Houses = 100;
    private const int PartsOfHouse = 17;
    private const int Passers = 195;
    private const int Runners = 5;

    public static void Build()
    {
        for (var i = 0; i < Houses; i++)
        {
            var house = new SceneObject($"House {i}");
            // Houses alternate between x = -10 and x = 10, leaving the middle free for passers and
            // runners.
            house.Transform.Position = new(i % 2 * 20 - 10, 0, i * 5);
            house.Add<Spinner>();
            for (var part = 0; part < PartsOfHouse; part++)
                new SceneObject($"Part {part}", house.Transform).Transform.LocalPosition = new(0, part, 0);
        }
        for (var i = 0; i < Passers; i++)
        {
            var passer = new SceneObject($"Passer {i}");
            passer.Transform.Position = new(i % 3 * 2 - 2, 0, i * 2.5f);
            passer.Add<BoxCollider>().Size = Vector3.One;
            passer.Add<Watcher>();
        }
        for (var i = 0; i < Runners; i++)
        {
            var runner = new SceneObject($"Runner {i}");
            // Runners use the same three lanes as the passers, at x = -2, 0 and 2, so they run
            // into the passers' colliders.
            runner.Transform.Position = new(i % 3 * 2 - 2, 0, i);
            runner.Add<BoxCollider>().Size = new(1, 2, 1);
            runner.Add<RigidBody>();
            runner.Add<Runner>();
        }
    }

    /// <summary>Describes the simulation state, for comparing two runs.</summary>
    public static string Describe()
    {
        var runners = new List<Runner>();
        Objects.FindAll(runners);
        // Trigger counts are included so that a difference in collisions shows even where the
        // positions agree.
        return string.Join(" ", runners.Select(runner => $"{runner.Transform.Position} {runner.TriggerCount}"));
    }

    private sealed class Spinner : Script
    {
        protected override void OnFrame() => Transform.Rotate(new(0, 30 * Clock.Delta, 0));
    }

    private sealed class Watcher : Script
    {
        private float _watched;

        protected override void OnFrame() => _watched += Clock.Delta;

        /// <summary>
        /// Gives the late callback some work too, and starts the sum again once it passes 10.
        /// </summary>
        protected override void OnLateFrame() => _watched = _watched > 10 ? 0 : _watched;
    }

    private sealed class Runner : Script
    {
        private const float Speed = 10;
        private const float Street = 500;

        public int TriggerCount { get; private set; }

        protected override void OnFixedStep()
        {
            var position = Transform.Position;
            // The remainder brings a runner back to the start: 499.9 plus a step of 0.2 gives 0.1.
            // The random part draws on shared state, so two simulations agree only if they draw
            // the same numbers in the same order.
            position.Z = (position.Z + Speed * Clock.FixedDelta + SharedRandom.Range(0f, 0.01f)) % Street;
            Transform.Position = position;
        }

        protected override void OnTriggerEnter(Collider other) => TriggerCount++;
    }
}
