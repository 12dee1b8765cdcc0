/*
 * Checks the figure's motion numerically, without rendering. Poses are sampled or solved and
 * joints are read in root space, while looping clips are judged through their raw rotation curves.
 * The tests share no state, and the limits are tolerances around the intended motion, so a retuned
 * clip may need new ones.
 */
using System.Numerics;
using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Agents.Posing;

namespace Talvo.Content.Tests.Agents;

public class MotionTests
{
    [Fact]
    public void The_run_cycle_moves_a_planted_foot_at_running_speed()
    {
        var frames = RunClips.Run.Sample();
        // Sampled frames include both ends, so n frames span n - 1 intervals.
        var frameTime = RunClips.Stride / (frames.Count - 1);
        var speeds = new List<float>();
        for (var i = 1; i < frames.Count; i++)
        {
            var (before, _) = frames[i - 1].InRootSpace(AgentJoint.RightToes);
            var (now, _) = frames[i].InRootSpace(AgentJoint.RightToes);
            Assert.True(now.Y > 0.02f, $"The sole is {now.Y - 0.035f} m below the road.");
            // The foot counts as planted only if it is low in both frames, which leaves out
            // touchdown and lift-off. In root space it then slides backwards, so Z falls and the
            // speed is positive.
            if (now.Y < 0.045f && before.Y < 0.045f)
                speeds.Add((before.Z - now.Z) / frameTime);
        }

        Assert.InRange(speeds.Count, 3, 8);
        Assert.InRange(speeds.Average(), 11, 13);
    }

    [Theory]
    [InlineData(0.235f, 1.025f, 0.035f)]
    [InlineData(0.10f, 1.29f, 0.19f)]
    [InlineData(0.45f, 1.72f, 0.10f)]
    public void Both_wrists_reach_their_target(float x, float y, float z)
    {
        var pose = PoseSolver.Solve(Pose.Straight.Reach(Side.Both, new(x, y, z), elbow: new(1, -0.3f, 0)));
        // The target is given for the right hand; the left one must reach its mirror image in X,
        // within 2 mm.
        Assert.InRange(Vector3.Distance(new(x, y, z), pose.InRootSpace(AgentJoint.RightHand).Position), 0, 0.002f);
        Assert.InRange(Vector3.Distance(new(-x, y, z), pose.InRootSpace(AgentJoint.LeftHand).Position), 0, 0.002f);
    }

    /// <summary>No joint's angular velocity jumps more at the loop point than elsewhere in the clip.</summary>
    [Fact]
    public void Loops_are_seamless()
    {
        const float frame = 1 / 60f;
        var loops = RunnerAnimator
            .Make(new Material(Shaders.Figure))
            .Clips.Concat(AgentRoster.All.SelectMany(agent => MenuAnimator.Make(MenuCast.Of(agent.Type)).Clips))
            .Where(clip => clip.Loops)
            .ToList();
        Assert.NotEmpty(loops);
        foreach (var clip in loops)
        foreach (var track in clip.Tracks.Where(track => track.Member == nameof(Transform.LocalRotation)))
        {
            var most = 0f;
            // Compares the rotation step before each frame with the one after it. The bounds keep
            // all three samples inside the clip.
            for (var at = frame; at < clip.Length - frame; at += frame)
                most = MathF.Max(most, JerkBetween(at - frame, at, at, at + frame));
            var atEnd = JerkBetween(clip.Length - frame, clip.Length, 0, frame);

            Assert.True(Geometry.Angle(At(0), At(clip.Length)) < 0.9f, $"{clip.Name} does not close at {track.Path}.");
            // The added 1.5 leaves some slack to tracks that hardly move, where twice the maximum
            // is close to zero.
            Assert.True(atEnd < 2 * most + 1.5f, $"{clip.Name} jerks by {atEnd} at {track.Path}, elsewhere by {most} at most.");

            float JerkBetween(float from, float to, float next, float last) =>
                Geometry.Angle(At(to) * Quaternion.Conjugate(At(from)), At(last) * Quaternion.Conjugate(At(next)));

            Quaternion At(float seconds) =>
                Geometry.FromEuler(
                    new(track.Curves[0].Evaluate(seconds), track.Curves[1].Evaluate(seconds), track.Curves[2].Evaluate(seconds))
                );
        }
    }
}
