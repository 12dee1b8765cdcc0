using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents;
using Talvo.Content.Agents.Posing;
using Talvo.Content.Building;
using Talvo.Content.Cinematics;
using static Talvo.Cinematics.TimelineBinder;

namespace Talvo.Content.Tests;

public sealed class AgentIntroTests : StageTest
{
    [Fact]
    public void The_tie_hangs_down_until_the_agent_turns_and_sprints_off()
    {
        const float turnAndSprint = 1.25f;
        var content = new ContentBuilder();
        var making = content.Of<AgentIntros>();
        while (!making.IsCompleted)
            Run();

        var names = AgentRoster.All.SelectMany(agent => new[] { AgentIntros.ShortOf(agent.Type), AgentIntros.LongOf(agent.Type) });
        Assert.All(
            names,
            name =>
            {
                var intro = content.Assets.OfType<SceneObject>().Single(asset => asset.Name == name);
                var track = intro.Get<Director>()!.Timeline.Tracks.Single(track => track.Stream == $"{BindObject.CharacterAnimator}");
                var clip = track.Clips[0].Animation!;
                var pose = PoseAt(clip, clip.Length - turnAndSprint);

                Assert.True(pose.InRootSpace(AgentJoint.Tie4).Position.Y < pose.InRootSpace(AgentJoint.Tie1).Position.Y);
            }
        );
    }

    private static SkeletonPose PoseAt(AnimationClip clip, float seconds)
    {
        var pose = new SkeletonPose();
        foreach (var joint in Enum.GetValues<AgentJoint>())
        {
            var path = AgentSkeleton.Skeleton.PathOf((int)joint);
            var angles = clip.Tracks.Single(track => track.Path == path && track.Member == nameof(Transform.LocalRotation)).Curves;
            pose[joint] = Geometry.FromEuler(new(angles[0].Evaluate(seconds), angles[1].Evaluate(seconds), angles[2].Evaluate(seconds)));
        }
        return pose;
    }
}
