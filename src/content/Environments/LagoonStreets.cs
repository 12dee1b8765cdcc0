/*
 * Builds the lagoon city's road templates, tutorial copies and far set in a single pass of AddTo.
 * It paints the images into materials, makes the road families from them, builds every family's
 * models and wraps each in a template. The tutorial copies come from the finished templates, and
 * everything goes into the bundle "lagoon" at the end. The public lists are filled along the way,
 * so they are complete only once AddTo has finished.
 */
using Talvo.Art.Lagoon;
using Talvo.Art.Lagoon.Roads;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using Talvo.Content.Building;
using Talvo.Definitions;
using Talvo.Props;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>The lagoon city's road templates and far set.</summary>
internal sealed class LagoonStreets : IContentProvider
{
    /// <summary>Roads that the tutorial run uses as copies with names of their own.</summary>
    private static readonly string[] TutorialRoads = ["Landing", "CanalSide", "Square", "Colonnade", "Boathouse", "Causeway"];

    /// <summary>
    /// Follows the order of Families, and of the models within each family.
    /// </summary>
    public List<SceneObject> Templates { get; } = [];
    public List<SceneObject> TutorialTemplates { get; } = [];

    /// <summary>Distant landmarks that follow the camera. Each run needs one instance.</summary>
    public SceneObject FarSet { get; } = SceneObject.Template("Lagoon_FarSet");

    /// <summary>Schemes are laid out on the first family of their road type.</summary>
    public IReadOnlyList<RoadFamily> Families { get; private set; } = [];

    /// <summary>
    /// Must run only once per instance: it appends to the lists and adds components to the FarSet
    /// created with the object.
    /// </summary>
    public async Task AddTo(ContentBuilder content)
    {
        var images = await content.Make(
            "Painting the lagoon city",
            [LagoonAtlas.Image, LagoonGround.Image, Ripples.GetPng],
            paint => paint()
        );
        // The indices follow the order of the paint list above: atlas, ground, ripples.
        var materials = new StreetMaterials(
            Textures.Surface("Lagoon atlas", images[0]),
            Textures.RepeatingSurface("Lagoon ground", images[1]),
            Textures.RepeatingSurface("Ripples", images[2])
        );
        // The families need the materials because the platform's Equip action captures them along
        // with the lane object materials.
        Families = MakeFamilies(materials, await content.Of<LaneObjectMaterials>());
        // A family without models, such as the tutorial one, yields no pair here and so no
        // template, yet it remains in Families.
        var builds = Families.SelectMany(family => family.Models.Select(build => (family, build))).ToArray();
        var models = await content.Make("Building the lagoon city", builds, road => road.build());
        // Pairs each model with its family by position, so both sequences must keep the same
        // order.
        foreach (var ((family, _), model) in builds.Zip(models))
            Templates.Add(StreetTemplate.Make($"Lagoon_{model.Name}", family, model, materials));

        var farSet = FarSet.Add<MeshRenderer>();
        farSet.SharedMesh = await content.Make("Building the lagoon's skyline", Art.Lagoon.FarSet.Build);
        farSet.SharedMaterial = materials.Scenery;
        FarSet.Add<FollowCameraPosition>();

        // Needs the full Templates list. Single throws if a tutorial name matches no template or
        // several, so renaming a model means changing TutorialRoads too.
        foreach (var name in TutorialRoads)
            TutorialTemplates.Add(CopyForTutorial(Templates.Single(template => template.Name == $"Lagoon_{name}"), $"Tutorial_{name}"));

        // The copies are added next to their sources, so the bundle holds both Lagoon_Square and
        // Tutorial_Square.
        foreach (var template in Templates.Concat(TutorialTemplates))
            content.Bundle("lagoon").Add(template);
        content.Bundle("lagoon").Add(FarSet);
    }

    /// <summary>
    /// Works on an instance, so the source template keeps its own road type and mirroring.
    /// </summary>
    private static SceneObject CopyForTutorial(SceneObject template, string name)
    {
        var copy = Objects.Instantiate(template);
        copy.Name = name;
        // Every copy becomes a plain tutorial road, whatever its source was. Clearing MirrorLanes
        // matters for Colonnade, whose family is mirrored.
        var road = copy.Get<Road>()!;
        (road.Type, road.MirrorLanes) = (RoadType.StraightNormal3LanesTutorial, false);
        return copy;
    }

    /// <summary>
    /// The order of the result matters where a road type occurs twice, because schemes use the
    /// first family of a type: the unmirrored straight family precedes the mirrored one, and the
    /// left bend precedes the right.
    /// </summary>
    private static RoadFamily[] MakeFamilies(StreetMaterials materials, LaneObjectMaterials laneObjects)
    {
        // These lane objects are shared: the straight one serves most families below, so a change
        // to it reaches all of them.
        var straight = StreetLanes.Make("Straight lanes", StreetCourse.Straight);
        var bridge = StreetLanes.Make("Bridge lanes", GreatBridge.Course);
        var left = StreetLanes.Make("Left bend lanes", QuayBend.Course);
        var right = StreetLanes.Make("Right bend lanes", QuayBend.MirroredCourse);
        // Each flood danger ends this far after its start. Range(-1, 3) yields lanes -1, 0 and 1,
        // so the first hole spans all three lanes, while the second has dangers only in lanes -1
        // and 1 and leaves the middle lane free.
        var hole = Flood.HoleLength;
        return
        [
            new(RoadType.StraightNormal3Lanes, straight, CanalSide.Build, Crossing.Build, Square.Build),
            new(RoadType.StraightNormal3Lanes, straight, Colonnade.Build) { MirrorsLanes = true },
            new(RoadType.StraightNormal3LanesTutorial, straight),
            new(RoadType.First, straight, Landing.Build),
            new(RoadType.Alley, straight, Backstreet.Build, GardenLane.Build) { Equip = RoadTriggers.FlyLow(from: 0) },
            new(RoadType.Wavy, left, QuayBend.BuildLeft),
            new(RoadType.Wavy, right, QuayBend.BuildRight) { MirrorsLanes = true },
            new(RoadType.StraightNormal3LanesStrairs, bridge, GreatBridge.Build, RoofWalk.Build)
            {
                Equip = RoadTriggers.FlyLow(from: 16, to: 42),
            },
            new(RoadType.Gap1, straight, Flood.BuildAtCanal, Flood.BuildAtArcade)
            {
                Equip = RoadTriggers.AddFlood,
                Dangers =
                [
                    .. Enumerable.Range(-1, 3).Select(lane => new RoadDanger(lane, Flood.Holes[0], Flood.Holes[0] + hole, Top: 0.15f)),
                    new(-1, Flood.Holes[1], Flood.Holes[1] + hole, Top: 0.15f),
                    new(1, Flood.Holes[1], Flood.Holes[1] + hole, Top: 0.15f),
                ],
            },
            new(RoadType.Split2WaysLong, StreetLanes.MakeFork("Fork lanes"), Fork.Build)
            {
                Equip = RoadTriggers.AddFork,
                Dangers = [new(0, Fork.HouseFrom - 0.5f, StreetDraft.Length, Top: 12, EscapeLane: -1)],
            },
            new(RoadType.SubwayEntrace, straight, Passage.BuildPortal) { Equip = RoadTriggers.FlyLow(from: 10) },
            new(RoadType.Subway, straight, Passage.BuildVaults, Passage.BuildCellars) { Equip = RoadTriggers.FlyLow(from: 0) },
            new(RoadType.Fly, straight, Regatta.Build),
            new(RoadType.VehicleTurn, StreetLanes.MakeWithPlatform("Platform lanes"), Boathouse.Build)
            {
                Equip = street => VehiclePlatform.AddTo(street, laneObjects, materials),
            },
            new(
                RoadType.CarRoad,
                StreetLanes.Make("Causeway lanes", StreetCourse.Straight, Causeway.LaneWidth),
                Causeway.BuildOpen,
                Causeway.BuildPlanted
            ),
            new(RoadType.CarTurn, StreetLanes.Make("Causeway bend lanes", Causeway.Bend, Causeway.LaneWidth), Causeway.BuildBend),
        ];
    }
}
