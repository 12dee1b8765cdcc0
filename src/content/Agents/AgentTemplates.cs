/*
 * Turns each entry of the agent roster into a runner, a menu figure and two portraits, and adds
 * them to the content bundles. AddTo first starts the jobs for animations, meshes and portraits,
 * then waits for the sounds, effects, voices and gadgets of other providers, and last puts the
 * objects together one agent at a time. The runners share one material and one animator, while
 * each menu figure has an animator of its own. The lists, RunMesh and RunnerAnimator are filled by
 * AddTo, so other providers await this one before they read them.
 */
using Talvo.Art.Figures;
using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Gear.Gadgets;
using Talvo.Content.Sounds;
using Talvo.Definitions;

namespace Talvo.Content.Agents;

/// <summary>The run and menu templates of all agents.</summary>
internal sealed class AgentTemplates : IContentProvider
{
    /// <summary>The first agent's run mesh, for preview scenes.</summary>
    public Mesh RunMesh { get; private set; } = null!;
    public Material Material { get; } = new(Shaders.Figure) { Name = "Agent" };
    public AnimatorController RunnerAnimator { get; private set; } = null!;

    /// <summary>One template per agent, in the order of <see cref="AgentRoster.All"/>.</summary>
    public List<SceneObject> Runners { get; } = [];

    /// <inheritdoc cref="Runners"/>
    public List<SceneObject> MenuFigures { get; } = [];

    /// <summary>The agent's in-run mesh.</summary>
    public Mesh MeshOf(CharacterSkinType agent) =>
        Runners[AgentRoster.All.Index().Single(member => member.Item.Type == agent).Index]
            .GetInChildren<SkinnedMeshRenderer>()!
            .SharedMesh!;

    /// <summary>
    /// The name contains that of the enum member, as in Agent_Rennik1, so renaming a member renames
    /// the template.
    /// </summary>
    public static string RunnerOf(CharacterSkinType agent) => $"Agent_{agent}";

    public static string MenuFigureOf(CharacterSkinType agent) => $"GUI_Agent_{agent}";

    public static string PortraitOf(CharacterSkinType agent) => $"icon {agent}";

    /// <summary>Name of the portrait that the results screen shows after a lost level.</summary>
    public static string DisappointedPortraitOf(CharacterSkinType agent) => $"icon {agent} disappointed";

    public async Task AddTo(ContentBuilder content)
    {
        // Started here but awaited only further down, so that baking can go on while the meshes
        // are built. The class needs its namespace because the property RunnerAnimator hides it
        // here.
        var runs = content.Make("Baking run animations", () => Animators.RunnerAnimator.Make(Material));
        var poses = content.Make("Baking menu animations", AgentRoster.All, agent => MenuAnimator.Make(MenuCast.Of(agent.Type)));
        var meshes = await content.Make(
            "Building agent meshes",
            AgentRoster.All,
            agent =>
                (
                    RunMesh: AgentFigure.Make(agent.Look, AgentModel.Run),
                    CinematicMesh: AgentFigure.Make(agent.Look, AgentModel.Cinematic),
                    MenuMesh: AgentFigure.Make(agent.Look, AgentModel.Menu),
                    Portrait: AgentFigure.PaintPortrait(agent.Look),
                    Disappointed: AgentFigure.PaintPortrait(agent.Look with { Face = agent.Look.Face.Disappointed() })
                )
        );
        RunMesh = meshes[0].RunMesh;
        var sounds = await content.Of<GameSounds>();
        var effects = await content.Of<AgentEffects>();
        var voices = await content.Of<AgentVoices>();
        var gadgets = await content.Of<GadgetTemplates>();
        var shadow = (await content.Of<LaneObjectMaterials>()).Shadow;
        RunnerAnimator = await runs;
        // Zip pairs by position, so meshes and animators have to come in roster order; it would
        // stop at the shortest list without an error.
        foreach (
            var ((type, gadget, look), (forRuns, forCinematics, forMenus, portrait, disappointed), menuAnimator) in AgentRoster.All.Zip(
                meshes,
                await poses
            )
        )
        {
            var runner = AgentBuilder.BuildRunner(RunnerOf(type), forRuns, Material, RunnerAnimator);
            // Reuses the bones and material of the body that BuildRunner has just added, so it
            // can't come earlier.
            AgentBuilder.AddCinematicBody(runner, forCinematics);
            AgentBuilder.Equip(runner, sounds, effects, shadow);
            // A look without standing hair gives null and gets no attachment. The attachment
            // starts inactive, so the hair stays hidden until a clip shows it.
            if (AgentFigure.MakeStandingHair(look) is { } hair)
            {
                var renderer = Attachment.StandingHair.AddTo(runner).Add<MeshRenderer>();
                (renderer.SharedMesh, renderer.SharedMaterial) = (hair, Material);
            }
            voices.AddTo(runner, type);
            gadgets.Equip(runner, gadget, look);
            Shadowmaps.AddSetter(runner, isMoving: true);
            Runners.Add(runner);
            content.Bundle("common").Add(runner);
            content.Bundle("gui").Add(Portrait.CreateSprite(PortraitOf(type), portrait));
            content.Bundle("gui").Add(Portrait.CreateSprite(DisappointedPortraitOf(type), disappointed));
            var figure = MenuFigureBuilder.Build(MenuFigureOf(type), forMenus, Material, menuAnimator, gadget, look);
            effects.AddTo(figure);
            // Needs the FxEventManager on the figure, so it comes after the effects.
            MenuAnimator.AddTriggers(figure);
            MenuFigures.Add(figure);
            content.Bundle("common").Add(figure);
        }
    }
}
