/*
 * Plays the short and the long intro of every agent and checks which of the runner's two bodies is
 * visible. The test first lets the content builder finish, then creates each intro's director and
 * a runner with both bodies, and binds the runner's animator to the character track. BodyAt moves
 * the director to a given time and reads the body shown there.
 */
using Talvo.Content.Agents;
using Talvo.Content.Building;
using Talvo.Content.Cinematics;
using static Talvo.Cinematics.TimelineBinder;

namespace Talvo.Content.Tests;

public sealed class AgentIntroTests : StageTest
{
    [Fact]
    public void The_agent_is_dressed_as_in_the_menus_until_the_sprint_and_then_as_in_a_run()
    {
        const float turnAndSprint = 1.25f;
        var content = new ContentBuilder();
        var making = content.Of<AgentIntros>();
        // The intros are made step by step, so the test keeps running the stage until they are
        // complete.
        while (!making.IsCompleted)
            Run();

        var names = AgentRoster.All.SelectMany(agent => new[] { AgentIntros.ShortOf(agent.Type), AgentIntros.LongOf(agent.Type) });
        Assert.All(
            names,
            name =>
            {
                var director = Objects
                    .Instantiate(content.Assets.OfType<SceneObject>().Single(asset => asset.Name == name))
                    .Get<Director>()!;
                // Empty meshes are enough, since only the names of the bodies are compared.
                var runner = AgentBuilder.BuildRunner(name, new Mesh(), new Material(Shaders.Figure), new AnimatorController());
                AgentBuilder.AddCinematicBody(runner, new Mesh());
                var agent = Objects.Instantiate(runner);
                // The track is found by its stream name, and Single demands exactly one for the
                // character in each timeline.
                director.Bind(
                    director.Timeline.Tracks.Single(track => track.Stream == $"{BindObject.CharacterAnimator}"),
                    agent.Get<Animator>()
                );
                director.Play();

                Assert.Equal(AgentBuilder.CinematicBodyName, BodyAt(0));
                // The cinematic body must last until 1.25 seconds before the end, and the run body
                // must be there 0.1 seconds before it, so the switch has to fall in between.
                Assert.Equal(AgentBuilder.CinematicBodyName, BodyAt(director.Duration - turnAndSprint));
                Assert.Equal(AgentBuilder.BodyName, BodyAt(director.Duration - 0.1f));

                string BodyAt(float seconds)
                {
                    // Setting the time alone is not enough: the stage has to run once before the
                    // renderers are read.
                    director.Time = seconds;
                    Run();
                    List<SkinnedMeshRenderer> shown = [];
                    agent.GetAllInChildren(shown);
                    // Single also fails if both bodies are visible at once, or neither.
                    return Assert.Single(shown).SceneObject.Name;
                }
            }
        );
    }
}
