/*
 * Gives environments their own look for shared obstacles without touching the shared templates.
 * For each entry in an environment's LocalObstacles, it clones the template of that name from
 * LaneObjects and swaps in the environment's mesh.
 */
using Talvo.Art.Modelling;
using Talvo.Content.Building;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Copies of shared obstacles with an environment's own model. They behave exactly like the originals.</summary>
internal sealed class LocalObstacles : IContentProvider
{
    public List<SceneObject> All { get; } = [];

    public async Task AddTo(ContentBuilder content)
    {
        var shared = await content.Of<LaneObjects>();
        foreach (var environment in EnvironmentDefinition.All)
        foreach (var (name, build) in environment.LocalObstacles)
        {
            // The key must be the name of a shared template, since the indexer throws on an
            // unknown one.
            var template = CopyWithModel(shared[name], environment.LocalName(name), build(), shared.Views);
            All.Add(template);
            content.Bundle("common").Add(template);
        }
    }

    private static SceneObject CopyWithModel(SceneObject original, string name, MeshBuilder model, ObstacleViews views)
    {
        var copy = Objects.Instantiate(original);
        copy.Name = name;
        copy.FindInChildren("Model", includeInactive: true)!.Get<MeshRenderer>()!.SharedMesh = model.ToMesh(name);
        var obstacle = copy.Get<LaneObjectObstacle>()!;
        // The clone's frozen and broken views still show the shared model, so each view the
        // obstacle can use is rebuilt from the new mesh.
        if (obstacle.IsFreezable)
            obstacle.ViewFrozen = views.MakeFrozen(name, model);
        if (obstacle.IsBreakable)
            obstacle.ViewBroken = views.MakeBroken(name, model);
        return copy;
    }
}
