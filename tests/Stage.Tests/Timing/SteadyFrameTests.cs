/*
 * Runs a small scene of moving bodies to show that settled frames allocate nothing and that equal
 * runs give equal results. Build makes walkers whose script mixes a coroutine, an async loop and a
 * frame method, so these paths are exercised in each frame.
 */
using System.Collections;
using System.Numerics;

namespace Stage.Tests;

public class SteadyFrameTests : StageTest
{
    private const int Walkers = 20;

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        Build();
        // Buffers grow and first-time work is done in these frames, before the count begins.
        Run(200);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(100);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Two_runs_of_one_scene_end_alike()
    {
        var first = Outcome();
        // The restart gives an empty scene, and the results can match only if the random numbers
        // repeat as well.
        FrameLoop.Stop();
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });

        Assert.Equal(first, Outcome());

        static Vector3[] Outcome()
        {
            Build();
            Run(500);
            // The child's world position reflects both the movement and the turning of its walker.
            return [.. Scenes.Active.Roots.Select(root => root.Transform.Children[0].Position)];
        }
    }

    private static void Build()
    {
        for (var i = 0; i < Walkers; i++)
        {
            var walker = new SceneObject($"walker {i}");
            walker.Add<BoxCollider>();
            walker.Add<RigidBody>();
            _ = new SceneObject("hand", walker.Transform);
            walker.Add<MovingScript>();
        }
    }

    private sealed class MovingScript : Script
    {
        private float _speed;

        protected override void OnStart()
        {
            // The routine's first part runs at once, so _speed is set before the first OnFrame
            // uses it.
            StartCoroutine(Wander());
            _ = Turn();
        }

        protected override void OnFrame() => Transform.Position += Transform.Forward * (_speed * Clock.Delta);

        private IEnumerator Wander()
        {
            while (true)
            {
                _speed = SharedRandom.Range(1f, 2f);
                yield return null;
            }
        }

        private async Task Turn()
        {
            while (this.Exists())
            {
                await Wait.NextFrame;
                Transform.Rotate(new(0, SharedRandom.Range(-9f, 9f), 0));
            }
        }
    }
}
