using Talvo.Art.Figures.Agents;
using Talvo.Character;
using Talvo.Content.Building;
using Talvo.Content.Sounds;

namespace Talvo.Content.Agents;

/// <summary>All agents, each for runs and for menus.</summary>
internal sealed class AgentTemplates : IContent
{
    private static readonly (string Name, AgentLook Look)[] Agents = [("Rennik1", new())];

    /// <summary>The first agent's parts, for scenes that try them out.</summary>
    public Mesh ForRuns { get; private set; } = null!;
    public Mesh ForMenus { get; private set; } = null!;
    public Material Material { get; } = new(Shaders.Figure) { Name = "Agent" };
    public AnimatorController RunnerAnimator { get; private set; } = null!;
    public AnimatorController MenuAnimator { get; private set; } = null!;

    public static string RunnerOf(string agent) => "Agent_" + agent;

    public static string MenuFigureOf(string agent) => "GUI_Agent_" + agent;

    public async Task AddTo(ContentBuilder content)
    {
        var meshes = await content.Make(
            "Sewing agents",
            Agents,
            agent => (ForRuns: AgentFigure.Make(agent.Look, isFine: false), ForMenus: AgentFigure.Make(agent.Look, isFine: true))
        );
        (ForRuns, ForMenus) = meshes[0];
        var sounds = await content.Of<GameSounds>();
        RunnerAnimator = await content.Make("Rehearsing runs", Animators.RunnerAnimator.Make);
        MenuAnimator = await content.Make("Rehearsing poses", Animators.MenuAnimator.Make);
        foreach (var ((name, _), (forRuns, forMenus)) in Agents.Zip(meshes))
        {
            var runner = AgentBuilder.BuildRunner(RunnerOf(name), forRuns, Material, RunnerAnimator);
            content
                .Bundle("common")
                .Add(AgentBuilder.Equip<GadgetVacuum>(runner, sounds, vacuum => vacuum._suckingTransform = vacuum.Transform));
            content.Bundle("common").Add(AgentBuilder.BuildMenuFigure(MenuFigureOf(name), forMenus, Material, MenuAnimator));
        }
    }
}
