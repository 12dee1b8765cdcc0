using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;

namespace Talvo.Content.Agents;

/// <summary>All agents, each for runs and for menus.</summary>
internal sealed class AgentTemplates : IContent
{
    private static readonly (string Name, AgentLook Look)[] Agents = [("Rennik1", new())];

    public static string RunnerOf(string agent) => "Agent_" + agent;

    public static string MenuFigureOf(string agent) => "GUI_Agent_" + agent;

    public async Task AddTo(ContentBuilder content)
    {
        var meshes = await content.Make(
            "Sewing agents",
            Agents,
            agent => (ForRuns: AgentFigure.Make(agent.Look, isFine: false), ForMenus: AgentFigure.Make(agent.Look, isFine: true))
        );
        var runner = await content.Make("Rehearsing runs", RunnerAnimator.Make);
        var menu = await content.Make("Rehearsing poses", MenuAnimator.Make);
        var material = new Material(Shaders.Figure) { Name = "Agent" };
        foreach (var ((name, _), (forRuns, forMenus)) in Agents.Zip(meshes))
        {
            content.Bundle("common").Add(AgentBuilder.BuildRunner(RunnerOf(name), forRuns, material, runner));
            content.Bundle("common").Add(AgentBuilder.BuildMenuFigure(MenuFigureOf(name), forMenus, material, menu));
        }
    }
}
