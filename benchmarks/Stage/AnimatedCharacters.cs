/*
 * Builds one template character with a chain of bones, copies it twenty times and times the frames
 * in which all copies animate. CreateController makes a ring of states, each with a looping clip
 * that turns every bone. AnimatorDriver pulls the trigger that moves its character on to the next
 * state.
 */
using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Twenty characters of 16 bones that share a 30-state animator controller and are almost always in a transition.</summary>
internal sealed class AnimatedCharacters : IBenchmark
{
    private const int Characters = 20;
    private const int Bones = 16;
    private const int States = 30;

    public IEnumerable<Measurement> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        var template = CreateCharacter();
        var copyTime = 0.0;
        for (var i = 0; i < Characters; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Objects.Instantiate(template);
            // Overwritten on each turn, so the reported time is that of the last copy, after
            // earlier ones have warmed up the code.
            copyTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var (median, _, bytes) = FrameTimer.Measure();
        FrameLoop.Stop();

        yield return new("Copy of an animated character", copyTime, "ms");
        yield return new("Frame of 20 animated characters", median, "ms");
        yield return new("Allocations per frame of 20 animated characters", bytes, "bytes");
    }

    private static SceneObject CreateCharacter()
    {
        var figure = SceneObject.Template("Figure");
        var bone = figure.Transform;
        // Each bone becomes the parent of the next, giving one chain 16 deep instead of 16
        // siblings.
        for (var i = 0; i < Bones; i++)
            bone = new SceneObject("Bone", bone).Transform;
        figure.Add<Animator>().Controller = CreateController();
        // Added after the Animator, which the driver looks up in OnAwake.
        figure.Add<AnimatorDriver>();
        return figure;
    }

    private static AnimatorController CreateController()
    {
        var layer = new AnimatorLayer();
        for (var i = 0; i < States; i++)
        {
            var clip = new AnimationClip { Length = 0.6f, Loops = true };
            // All bones share one name, so only the depth of the path tells them apart: the third
            // is Bone/Bone/Bone.
            for (var bone = 1; bone <= Bones; bone++)
                clip.Tracks.Add(
                    ClipTrack.Rotation(string.Join('/', Enumerable.Repeat("Bone", bone)), Swing(i), Swing(bone), Swing(i + bone))
                );
            // The remainder closes the ring: state 29 leads back to state 0.
            var transition = new AnimatorTransition
            {
                To = $"{(i + 1) % States}",
                When = { ("Next", Comparison.Set, 0) },
                Duration = 0.2f,
            };
            layer.States.Add(
                new()
                {
                    Name = $"{i}",
                    Clip = clip,
                    Transitions = { transition },
                }
            );
        }
        return new() { Parameters = { new("Next", ParameterKind.Trigger) }, Layers = { layer } };
    }

    /// <summary>
    /// Nine keys 0.075 apart end at 0.6, the clip's length. The last key lies a full turn after the
    /// first and has the same value, so the loop has no jump.
    /// </summary>
    private static Curve Swing(int phase) =>
        Curve.Cycle([.. Enumerable.Range(0, 9).Select(i => (i * 0.075f, 30 * MathF.Sin(phase + i * MathF.Tau / 8)))]);

    private sealed class AnimatorDriver : Script
    {
        /// <summary>
        /// At a step of 0.02 s this is a trigger every 0.24 s, barely longer than the transition's
        /// Duration of 0.2. A larger number would leave more frames without a transition.
        /// </summary>
        private const int FramesOfState = 12;
        /// <summary>
        /// Must name the same parameter that CreateController declares and its transitions test.
        /// </summary>
        private static readonly int Next = Animator.Hash("Next");
        private Animator _animator = null!;

        protected override void OnAwake() => _animator = SceneObject.Get<Animator>()!;

        protected override void OnFrame()
        {
            if (Clock.FrameCount % FramesOfState == 0)
                _animator.SetTrigger(Next);
        }
    }
}
