/*
 * Turns each EnvironmentDefinition into finished templates. For one environment the steps run in
 * order: paint the materials, build the roads with them, copy the tutorial roads, then make the
 * mood setter with the far set. The environments themselves are built concurrently, and All is
 * filled once they have all succeeded. Other providers wait for that through content.Of.
 */
using Talvo.Art.Painting;
using Talvo.Content.Building;
using Talvo.MoodSetting;
using Talvo.Props;
using Talvo.Track;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Environments;

/// <summary>Builds the road templates and the mood setter of every environment and adds them to its bundle.</summary>
internal sealed class EnvironmentAssets : IContentProvider
{
    /// <param name="MoodSetter">Holds the moods, and the far set as a child.</param>
    internal sealed record Templates(
        EnvironmentDefinition Environment,
        SceneObject[] Roads,
        SceneObject[] TutorialRoads,
        SceneObject MoodSetter
    );

    /// <summary>In the order of <see cref="EnvironmentDefinition.All"/>.</summary>
    public IReadOnlyList<Templates> All { get; private set; } = [];

    /// <summary>
    /// Task.WhenAll returns results in the order of its inputs, whichever build ends first, which
    /// keeps All in step with EnvironmentDefinition.All.
    /// </summary>
    public async Task AddTo(ContentBuilder content) =>
        All = await Task.WhenAll(EnvironmentDefinition.All.Select(environment => Build(environment, content)));

    private static async Task<Templates> Build(EnvironmentDefinition environment, ContentBuilder content)
    {
        var materials = await CreateMaterials(environment, content);
        var roads = await CreateRoads(environment, materials, content);
        // Runs after CreateRoads, so the copies start from roads that already have their mood
        // triggers. Single throws unless exactly one road has the name.
        SceneObject[] tutorialRoads =
        [
            .. environment.TutorialRoads.Select(name =>
                DerivedRoads.Copy(
                    roads.Single(road => road.Name == $"{environment.Name}_{name}"),
                    EnvironmentDefinition.TutorialRoadName(name),
                    RoadFamilies.Tutorial
                )
            ),
        ];
        var moodSetter = await CreateMoodSetter(environment, materials, content);
        foreach (var template in (SceneObject[])[.. roads, .. tutorialRoads, moodSetter])
            content.Bundle(environment.Bundle).Add(template);
        return new(environment, roads, tutorialRoads, moodSetter);
    }

    private static async Task<StreetMaterials> CreateMaterials(EnvironmentDefinition environment, ContentBuilder content)
    {
        // The results are read by position below: 0 is the atlas, 1 the ground and 2 the ripples.
        // Keep this list and those indices in step.
        var images = await content.Make(
            $"Painting the {environment.Bundle}",
            [environment.Atlas, environment.Ground, Ripples.GetPng],
            paint => paint()
        );
        // Walls are seen at a grazing angle, so they lose little at low quality. The road right below the camera would blur.
        var atlas = Textures.Surface($"{environment.Name} atlas", images[0]);
        atlas.FollowsMipLimit = true;
        return new(
            atlas,
            Textures.RepeatingSurface($"{environment.Name} ground", images[1]),
            Textures.RepeatingSurface($"{environment.Name} ripples", images[2])
        );
    }

    private static async Task<SceneObject[]> CreateRoads(
        EnvironmentDefinition environment,
        StreetMaterials materials,
        ContentBuilder content
    )
    {
        // One entry per model rather than per family, so that every model is a separate work item
        // and keeps its family beside it.
        var builds = environment.Roads.SelectMany(set => set.Models.Select(build => (set.Family, Build: build))).ToArray();
        var models = await content.Make($"Building the {environment.Bundle}", builds, road => road.Build());
        // Zip pairs by position, so the models must come back in the order of builds.
        SceneObject[] roads =
        [
            .. builds.Zip(models, (road, model) => StreetTemplate.Make($"{environment.Name}_{model.Name}", road.Family, model, materials)),
        ];
        // Only roads whose Road component is a RoadVehicleIntro get a platform. An environment
        // without one never asks for the lane object materials.
        foreach (var platform in roads.Select(road => road.Get<Road>()).OfType<RoadVehicleIntro>())
            VehiclePlatform.AddTo(platform, await content.Of<LaneObjectMaterials>());
        // Derived roads join the array before the loop below, so they get mood triggers as well.
        roads = [.. roads, .. DerivedRoads.Create(environment, roads)];
        foreach (var road in roads)
            Tunnels.AddMoodTrigger(road, environment);
        return roads;
    }

    private static async Task<SceneObject> CreateMoodSetter(
        EnvironmentDefinition environment,
        StreetMaterials materials,
        ContentBuilder content
    )
    {
        var template = SceneObject.Template(environment.MoodSetterName);
        var moods = await content.Make("Painting skies", environment.Moods, Moods.Make);
        // The tunnel mood goes last so that the indices by which levels and events select moods
        // stay valid: with three moods it gets index 3. It takes the first mood's skydome
        // material, so an environment needs at least one mood.
        template.Add<EnvironmentMoodSetter>().presets = [.. moods, Tunnels.CreateMood(environment, moods[0].Environment_SkydomeMaterial)];
        var farSet = await content.Make($"Building the {environment.Bundle}'s skyline", environment.FarSet);
        // The far set hangs below the mood setter as a child, and the component that follows the
        // camera sits on that child, not on the mood setter.
        AddMesh($"{environment.Name}_FarSet", template.Transform, farSet, materials.Scenery).SceneObject.Add<FollowCameraPosition>();
        return template;
    }
}
